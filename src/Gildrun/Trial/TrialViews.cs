/*
 * Shows two uses of cameras that draw for the interface: a burst of suits inside a message box,
 * and a fade between two views of the table. Both build their objects on each call and keep
 * nothing in fields, and callbacks carry the work on after the methods return.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Pictures that cameras take for the interface.</summary>
static class TrialViews
{
    const float EffectSize = 700;
    const float CardSize = 360;

    /// <summary>A window in which suits burst, as they do on the table.</summary>
    public static void ShowEffectInWindow()
    {
        var box = UIManager.instance.CreateMessageBox().SetTitle(LocKey.KTR.CONGRATULATIONS_HEADER).SetMainText(LocKey.KTR.CONGRATULATIONS_YOU_WON);
        var holder = new SceneObject("Effect") { Layer = Layers.Find(Cameras.Table) };
        var burst = SuitEffects.AddBurst(holder, Suit.Hearts);
        // Each layout of the box gets a renderer of its own, and all of them are given the same
        // holder, so one burst serves every layout.
        box.ForEachLayout(elements => elements.mainText.Object.Parent!
            .AddElement("Effect", static made => made.TakeSize(EffectSize, EffectSize)).Add<KTRUISpaceEffectRenderer>().Init(holder));
        box.Show();
        burst.SetScale(CardSize, glowDepth: 10);
        burst.SetParticleColor(Suit.Hearts, isOnDarkCards: false);
        burst.Object.Add<KTRParticleAudio>(audio => (audio.targetParticleSystem, audio.onBirthSoundsHooks) =
            (burst.suitParticles, [KTRCoreAudioHooks.instance.weeklyEventImportantCardRevealed]));
        // Emits again at each tick, and stops itself once the burst is gone, or the timer would
        // outlive the window.
        KTRTimerManager.instance.StartIntervalTimer(1, timer =>
        {
            if (burst.Exists()) burst.Emit();
            else timer.Stop();
        });
    }

    /// <summary>From the whole table to its middle, and back.</summary>
    public static void CrossFade()
    {
        var whole = GameManager.instance.gameCamera;
        var near = new SceneObject("Near camera").Add<Camera>(camera => camera.CopySettings(whole));
        near.Transform.Position = whole.Transform.Position;
        // Half the height around the same position: a camera that saw 10 up and down now sees 5,
        // so the middle appears twice as large.
        near.HalfHeight /= 2;
        near.Object.Active = false;
        var fader = UIManager.instance.UIBackgroundCanvas.Object.AddElement("Cross-fader", static made => made.Rect.Fill()).Add<RenderTextureCrossFader>();
        // The way back starts from the completion of the first fade, with the cameras swapped.
        // Delay 1, fade 2, delay 2 and fade 2 make 7 in all.
        fader.GetCameraCrossFadeTweener(near, whole, new(2, Delay: 1, OnComplete: () =>
            fader.GetCameraCrossFadeTweener(whole, near, new(2, Delay: 2)).Start())).Start();
    }
}
