using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>Light behind something that was won: a soft disc and rays, which spread and fade.</summary>
public sealed class GlowBurst : Component
{
    public Picture disc = null!, rays = null!;

    /// <param name="length">Half of the seconds that it would take if it did not fade before.</param>
    public void Play(float length, float delay)
    {
        Spread(disc, 1, 6, 0.33f, 0.16f);
        Spread(rays, 0, 4, 0.5f, 0.33f);

        void Spread(Picture light, float from, float to, float growth, float fading)
        {
            var seconds = 2 * length;
            light.Object.Active = true;
            (light.Color, light.Transform.LocalScale) = (Color.White, new(from, from, 1));
            light.Transform.ScaleTo(to, growth * seconds, Easing.IOSEaseInOut, delay);
            light.FadeTo(0, fading * seconds, Easing.IOSEaseInOut, delay + 0.16f * seconds, then: () => light.Object.Active = false);
        }
    }

    public void Stop()
    {
        foreach (var light in (ReadOnlySpan<Picture>)[disc, rays])
        {
            KTRTweenManager.instance.RemoveTweenersForTarget(light.Transform);
            KTRTweenManager.instance.RemoveTweenersForTarget(light);
            light.Object.Active = false;
        }
    }
}
