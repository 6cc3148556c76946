/*
 * Draws a tinted light that is hidden until Show(true), which starts the pulse along with it.
 * Show(false) ends both, and disabling the component does the same.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Maps;

/// <summary>Light around the level where the player is. It comes and goes for a while, then it stays.</summary>
sealed class MapGlow : Component
{
    const float Size = 430, PulseTime = 0.9f;

    SpriteRenderer light = null!;
    KTRTweenerBase? pulse;

    public void Show(bool isShown)
    {
        // Asking again for the same state must not restart a pulse that is running.
        if (light.Enabled == isShown) return;

        light.Enabled = isShown;
        pulse?.Remove();
        if (!isShown) return;

        pulse = new KTRGenericTweener(SetStrength, new(PulseTime, Easing: Easing.IOSEaseInOut, Style: PlayStyle.PingPong))
        {
            blockFrameRateLimiter = false,
            runtimeLimit = KTRTweenerBase.TimeToRest,
        };
        pulse.Start();
    }

    protected override void OnCreated()
    {
        light = Object.AddPicture("Light", Occasions.Glow, MapOrder.Path);
        light.Size = new(Size);
        light.Enabled = false;
    }

    protected override void OnDisabled() => Show(false);

    void SetStrength(float part)
    {
        // The strength swings between 0.45 and 0.95, and a light already destroyed is left alone.
        if (light.Exists()) light.Color = Style.LightGold.WithAlpha(0.45f + 0.5f * part);
    }
}
