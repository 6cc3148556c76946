/*
 * Shows whether a goal is reached, by fading between an empty place and a full star. SetChecked
 * changes the state, Pulse swells the star and throws sparks, and AnimateCompletion does one after
 * the other. Settle cuts all of this short. The fields must be filled before any call, as AddStar
 * does.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>An empty place, and the star with which a goal fills it.</summary>
public sealed class GoalStar : Component
{
    public const float FadeTime = 0.33f;

    const int SparksPerPulse = 14;
    const float PulseTime = 0.16f, PulseSize = 1.5f;

    public SceneObject goalIncompleteParent = null!;
    public Group goalCompleteParent = null!;
    public Transform goalCompleteCheckmark = null!;
    public GlowBurst glow = null!;
    public Particles sparks = null!;

    public void SetChecked(bool achieved, float seconds = 0)
    {
        if (goalCompleteParent.Object.Active == achieved) return;

        // Both are active during the fade, and the callback leaves just one of them on.
        goalIncompleteParent.Active = goalCompleteParent.Object.Active = true;
        goalCompleteParent.Alpha = achieved ? 0 : 1;
        goalCompleteParent.FadeTo(achieved ? 1 : 0, seconds, Easing.IOSEaseInOut,
            then: () => (goalIncompleteParent.Active, goalCompleteParent.Object.Active) = (!achieved, achieved));
    }

    public void AnimateCompletion()
    {
        SetChecked(true, FadeTime);
        // Waits for the fade to end: 0.33 seconds, then 0.16 to swell and 0.16 to shrink, 0.65 in
        // all.
        Pulse(FadeTime);
    }

    public void Pulse(float delay) => goalCompleteCheckmark.ScaleTo(PulseSize, PulseTime, delay: delay, then: () =>
    {
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) sparks.Emit(SparksPerPulse);
        goalCompleteCheckmark.ScaleTo(1, PulseTime);
    });

    /// <summary>Ends at once what moves here.</summary>
    public void Settle()
    {
        // The callback has to run, or both the empty place and the star would stay active.
        KTRTweenManager.instance.RemoveTweenersForTarget(goalCompleteParent, tweenValueToEnd: true, callOnComplete: true);
        KTRTweenManager.instance.RemoveTweenersForTarget(goalCompleteCheckmark);
        // Set by hand, since a pulse stopped halfway may leave any size up to 1.5.
        goalCompleteCheckmark.LocalScale = Vector3.One;
        glow.Stop();
    }
}
