/*
 * Plays the arrival of a reward as one timed sequence over a screen. Start builds the veil, rays
 * and leaves, adds the reward, and then runs Fly, which goes through appearing, resting, flying
 * and fading. A click may cut this short. Clean-up and the call to completed sit in the finally
 * block of Fly, so they don't depend on reaching the last step.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A new badge appears over a screen, stays a moment and flies into the button of the shelf.</summary>
public sealed class BadgeFlight : Component, IPointerClick
{
    // In seconds, one after the other.
    const float Appearing = 0.6f, Rest = 1.35f, Flight = 0.6f, Fading = 0.3f;

    /// <summary>
    /// At the button the badge has shrunk to 720 * 0.12, about 86 units.
    /// </summary>
    const float Size = 720, SizeAtButton = 0.12f;
    const float RaysSize = 2.4f, Turn = 40;

    /// <summary>
    /// Build fills these while the component is being added; Start sets the badge afterwards, and
    /// before Fly first uses it.
    /// </summary>
    Picture veil = null!, rays = null!;
    Particles leaves = null!;
    Group badge = null!;
    FrameTask? steps;
    double startTime;

    /// <param name="screen">Takes no other input meanwhile.</param>
    /// <param name="completed">Told in any case, also when the screen turns or goes.</param>
    public static void Start(SceneObject screen, KTRIEventInstance owner, KTRTMPButton shelfButton, Action completed) => Start(screen, (stage, size) =>
    {
        // The owner must have a definition, since SetEvent reads its rewards at once.
        var badge = KTREventHubBadgeWidget.AddTo(stage, size);
        badge.SetEvent(owner.GetDefinition()!, owner.GetRewardsStatus());
        return badge.badgeCanvasGroup;
    }, owner.IsEventCompleted(), shelfButton, completed);

    /// <summary>The same for a reward that is no badge.</summary>
    /// <param name="addReward">Makes it in a size.</param>
    public static void Start(SceneObject screen, Func<SceneObject, float, Group> addReward, bool isLast, KTRTMPButton shelfButton, Action completed)
    {
        var flight = screen.AddElement("New badge", static stage =>
        {
            stage.Rect.Fill();
            stage.Add<BadgeFlight>(static made => made.Build());
        }).Get<BadgeFlight>()!;
        flight.badge = addReward(flight.Object, Size);
        // Scale zero, from which Fly lets it grow to full size.
        flight.badge.Transform.LocalScale = default;
        flight.startTime = Clock.Time;
        flight.steps = flight.Run(flight.Fly(shelfButton, isLast, completed));
    }

    /// <summary>For a player who has seen the badge.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        // The first 0.6 seconds can't be skipped, so a click meant for the screen before doesn't
        // end the show unseen.
        if (Clock.Time - startTime < Appearing) return;

        UIManager.instance.SoftenCut();
        steps?.Stop();
    }

    void Build()
    {
        // Clear at first, but it takes hits from the start, so the screen below is blocked even
        // before it darkens.
        veil = Object.AddCover("Dark", null);
        (veil.Color, veil.TakesHits) = (Color.Clear, true);
        rays = Object.AddPicture(Occasions.Rays, Size * RaysSize, Size * RaysSize);
        rays.Color = Color.White.WithAlpha(0);
        leaves = Object.AddLeaves(static made =>
        {
            (made.Burst, made.Radius) = (40, Size / 4);
            (made.StartSize, made.StartSpeed, made.Lifetime) = (new(40, 90), new(500, 1500), new(1.2f, 2));
        });
    }

    /// <summary>
    /// Confetti starts at 0.3 seconds, the flight at 0.3 + (0.6 - 0.3 + 1.35) = 1.95, the landing
    /// is at 2.55 and the end at 2.85. The rays are given 2.55 seconds to turn, and so turn until
    /// the landing.
    /// </summary>
    IEnumerator<Wait> Fly(KTRTMPButton shelfButton, bool isLast, Action completed)
    {
        var sounds = KTRCoreAudioHooks.instance;
        try
        {
            (isLast ? sounds.weeklyEventCompleteBadgeAppear : sounds.weeklyEventMilestoneBadgeAppear).Play();
            veil.ColorTo(Style.Dim, Fading);
            rays.FadeTo(1, Appearing);
            rays.Transform.TurnTo(new(0, 0, Turn), Appearing + Rest + Flight);
            badge.Transform.ScaleTo(1, Appearing, Easing.BackOut);
            yield return Wait.Seconds(Fading);

            sounds.weeklyEventFinalConfettiFlutter.Play();
            // Only the leaves are left out for reduced animations; the timing stays the same.
            if (!KTRUserSettings.Current.isReducedAnimationsEnabled) leaves.Play();
            yield return Wait.Seconds(Appearing - Fading + Rest);

            sounds.weeklyEventBadgeMove.Play();
            veil.ColorTo(Color.Clear, Flight);
            rays.FadeTo(0, Fading);
            // The button's position is read only now, when the flight begins, and converted to the
            // coordinates of this object, to which the badge was added.
            badge.Transform.MoveTo(Transform.ToLocal(shelfButton.Transform.Position), Flight, Easing.CubeIn);
            badge.Transform.ScaleTo(SizeAtButton, Flight, Easing.CubeIn);
            yield return Wait.Seconds(Flight);

            (isLast ? sounds.weeklyEventCompleteBadgeLand : sounds.weeklyEventMilestoneBadgeLand).Play();
            badge.FadeTo(0, Fading);
            yield return Wait.Seconds(Fading);
        }
        finally
        {
            // Removed before completed is told, so the callback may start something new on the
            // screen.
            Object.Destroy();
            completed.InvokeNullCheck();
        }
    }
}
