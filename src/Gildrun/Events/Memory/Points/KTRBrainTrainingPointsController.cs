using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A point pops up where it was earned, and flies to where it is counted.</summary>
public sealed class KTRBrainTrainingPointsController : Component
{
    const float Size = 130, LargeSize = 1.5f;

    // In seconds, one after the other.
    const float Growing = 0.2f, Shrinking = 0.15f, Flight = 0.5f;

    // The last part of the flight.
    const float Vanishing = 0.12f;

    const float playfieldButtonScaleUpScale = 1.3f, PulseTime = 0.12f;
    const int playfieldButtonShakeNumTimes = 2;
    const float playfieldButtonShakeDistance = 60, ShakeTime = 0.3f;

    readonly List<FrameTask> flights = [];

    /// <param name="place">From the middle of the canvas.</param>
    /// <param name="target">Pulses when the point arrives, or shakes when there was no room for it.</param>
    /// <param name="done">Also when the window changes on the way.</param>
    public void Fly(Vector2 place, UIRect target, bool isAwarded, KTRAudioHook? landing, Action? done)
    {
        flights.RemoveAll(static flight => !flight.IsRunning);
        flights.Add(Run(FlyTo(place, target, isAwarded, landing, done)));
    }

    /// <summary>Nothing would arrive where its target was.</summary>
    public void CancelAllAnimations()
    {
        foreach (var flight in flights.ToArray()) flight.Stop();
    }

    protected override void OnCreated() => KTRUIManager.instance.onScreenSizeChanged.Subscribe(_ => CancelAllAnimations());

    static IEnumerator<Wait> FlyTo(Vector2 place, UIRect target, bool isAwarded, KTRAudioHook? landing, Action? done)
    {
        var point = KTRUIManager.instance.uiRoot.Object.AddPicture(Occasions.Star, Size, Size);
        try
        {
            point.Rect.SetAnchor(AnchorPreset.MiddleCenter);
            point.Rect.AnchoredPosition = place;
            point.Transform.LocalScale = default;
            point.Transform.ScaleTo(LargeSize, Growing, Easing.QuadOut);
            yield return Wait.Seconds(Growing);

            KTRCoreAudioHooks.instance.brainPointAnimatingToBrain.Play();
            point.Transform.ScaleTo(1, Shrinking);
            yield return Wait.Seconds(Shrinking);
            if (!target.Exists()) yield break;

            // Sideways first.
            var (from, to) = (point.Transform.Position, target.Position);
            new KTRBezierCurvePositionTweener(new(from, to with { Y = from.Y }, to), point.Transform, new(Flight, Easing: Easing.QuadIn), tweenInWorldSpace: true).Start();
            point.Transform.ScaleTo(0, Vanishing, delay: Flight - Vanishing);
            point.FadeTo(0, Vanishing, delay: Flight - Vanishing);
            yield return Wait.Seconds(Flight);

            if (isAwarded) target.Pulse(playfieldButtonScaleUpScale, PulseTime);
            else target.Shake(new Vector2(playfieldButtonShakeDistance, 0), playfieldButtonShakeNumTimes, ShakeTime);
            landing?.Play();
        }
        finally
        {
            point.Object.Destroy();
            done.InvokeNullCheck();
        }
    }
}
