/*
 * Plays an award on the bar while coins fly to its icon; the experience itself is not given here.
 * StartProgressionAnimation prepares the first cycle and starts the coins, whose callback
 * BeginAward lets the bar move. From then on DoUpdate drives everything: AdvanceAward fills the
 * bar, FinishCycle goes on to the next level or to the fading of the stripes, and
 * AnimationCompleted tidies up. A cycle is the part of the award that fits into one level.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

// Experience flies into the bar and fills it at one speed, level after level.
public sealed partial class KTRProgressionController
{
    /// <summary>Coins fly, the bar fills, and its stripes fade.</summary>
    enum AnimState { Done, Start, Award, Ending }

    const float progressBarFadeDurationSeconds = 0.3f;
    const float StripeAlpha = 0.35f;
    const int SparksPerCoin = 2;

    AnimState currentAnimationState;
    // The part of the award that goes into the present level, and what is left for the next ones.
    uint cycleLevel, cycleXpStart, cycleXpAward, remainingXpToAward;
    /// <summary>
    /// The length and elapsed time of the present cycle, and the time left for the cycles after it.
    /// </summary>
    float cycleDuration, cycleTime, remainingDuration;
    float stripeAlphaTime;
    Action? animationCompleteCallback;

    public bool isAnimating => currentAnimationState != AnimState.Done;

    public void StartProgressionAnimation(Transform particleOrigin, uint amount, Action? argAnimCompleteCallback = null) =>
        StartProgressionAnimation([particleOrigin], amount, argAnimCompleteCallback);

    /// <summary>Does nothing while another award is on its way.</summary>
    public void StartProgressionAnimation(IReadOnlyList<Transform> particleOrigins, uint amount, Action? argAnimCompleteCallback = null)
    {
        // A refused call also leaves its callback aside: it is neither stored nor run.
        if (isAnimating || particleOrigins.Count == 0) return;

        animationCompleteCallback = argAnimCompleteCallback;
        // Must precede StartUp, because BeginAward does nothing in any other state.
        currentAnimationState = AnimState.Start;
        (cycleLevel, cycleXpStart) = (Progress.GetDeltaCurrentLevel(), Progress.GetDeltaExpSinceLevel());
        (remainingXpToAward, remainingDuration) = (amount, Elements.experienceParticles.animationSpawnDuration);
        BeginCycle();
        Elements.experienceParticles.destinationTransform = GetCoinIconTransform();
        Elements.experienceParticles.destinationHitCallback = () => Elements.xpCoinSparks.Emit(SparksPerCoin);
        // Coins that never arrive must not keep the experience from being shown.
        Elements.experienceParticles.StartUp(particleOrigins, amount, BeginAward, BeginAward);
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(IsAnimating);
    }

    /// <summary>Ends the award at once.</summary>
    public void CancelAnimation(bool useOnCompleteCallback)
    {
        // This tells nobody by itself; the callback runs only if the next line asks for it.
        if (isAnimating) AnimationCompleted(cancelledEarly: true);
        if (useOnCompleteCallback) TellCompletion();
    }

    public void CancelProgressionAnimationCompleteCallback() => animationCompleteCallback = null;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        if (!isAnimating) return;

        // Comes before the switch, so that a BeginAward called from in here moves the bar in the
        // same frame. In the Start state there is no case, and the bar waits.
        Elements.experienceParticles.ParticleUpdate(timeVals);
        switch (currentAnimationState)
        {
            case AnimState.Award:
                FadeStripes(timeVals.deltaGameTime);
                AdvanceAward(timeVals.deltaGameTime);
                break;
            case AnimState.Ending:
                FadeStripes(-timeVals.deltaGameTime);
                if (stripeAlphaTime <= 0) AnimationCompleted(cancelledEarly: false);
                break;
        }
        if (!isAnimating) TellCompletion();
    }

    bool IsAnimating() => isAnimating;

    /// <summary>
    /// Time is shared out in proportion to experience. With 80 of 100 reached, 50 to award and 1
    /// second, the first cycle takes 20 in 0.4 seconds and leaves 30 and 0.6 for the next level.
    /// The start must not exceed the threshold, or the unsigned room would wrap around.
    /// </summary>
    void BeginCycle()
    {
        cycleTime = 0;
        var room = Progress.GetExpThresholdForLevel(cycleLevel + 1) - cycleXpStart;
        cycleXpAward = Math.Min(room, remainingXpToAward);
        // An award of 0 would divide 0 by 0, and a cycle of NaN length never ends.
        cycleDuration = remainingXpToAward == 0 ? 0 : remainingDuration * cycleXpAward / remainingXpToAward;
        remainingXpToAward -= cycleXpAward;
        remainingDuration -= cycleDuration;
    }

    void BeginAward()
    {
        // StartUp gets this method twice; the first call wins, and one after a cancellation finds
        // Done and is ignored.
        if (currentAnimationState != AnimState.Start) return;

        Elements.xpCoinAnimation.Play();
        currentAnimationState = AnimState.Award;
    }

    void AdvanceAward(float seconds)
    {
        cycleTime += seconds;
        if (cycleTime > cycleDuration) FinishCycle();
        // A length of 0 also ends up at 1, without a division. At 1 the cast below loses nothing,
        // so the full amount is shown.
        var progress = cycleTime < cycleDuration ? cycleTime / cycleDuration : 1;
        ShowExperience(cycleLevel, cycleXpStart + (uint)(progress * cycleXpAward));
    }

    void FinishCycle()
    {
        // Reaching the threshold exactly is enough. Experience left over means that the room was
        // filled, so a new cycle always follows a crossed level.
        if (cycleXpStart + cycleXpAward >= Progress.GetExpThresholdForLevel(cycleLevel + 1)) CrossLevel();
        if (remainingXpToAward > 0)
        {
            BeginCycle();
            return;
        }
        if (Elements.xpCoinAnimation.IsPlaying && !KTRCoreAudioHooks.instance.shouldProgressionBarXpAddedLoop)
            KTRCoreAudioHooks.instance.progressionBarXpAddDone.Play();
        RestCoin();
        // While the level-up animation plays, the state stays Award and this method runs again
        // each frame. The coin, stopped above, keeps the sound from repeating.
        if (!Elements.levelUpAnim.IsPlaying) currentAnimationState = AnimState.Ending;
    }

    /// <summary>
    /// Both amounts become 0 so that a finished award shows an empty new level and is not counted
    /// as crossing again.
    /// </summary>
    void CrossLevel()
    {
        cycleLevel++;
        (cycleXpStart, cycleXpAward) = (0, 0);
        ShowLevel(cycleLevel);
        Elements.barLvlLabel.Transform.Pulse(1.3f, 0.14f, Easing.QuadOut);
        // Shown anew, it begins anew.
        Elements.levelUpAnim.Object.Active = false;
        Elements.levelUpAnim.Object.Active = true;
        KTRCoreAudioHooks.instance.progressionBarLevelUp.Play();
    }

    void RestCoin()
    {
        Elements.xpCoinAnimation.Stop();
        Elements.xpProgressCoinIcon.Rect.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Positive seconds fade in, negative ones out. Halfway, at 0.15 of 0.3 seconds, the alpha is
    /// 0.175; a step of minus the whole duration clears the stripes at once.
    /// </summary>
    void FadeStripes(float seconds)
    {
        stripeAlphaTime = Math.Clamp(stripeAlphaTime + seconds, 0, progressBarFadeDurationSeconds);
        Elements.editableProgressMaterial.Set("_StripeAlpha", StripeAlpha * stripeAlphaTime / progressBarFadeDurationSeconds);
    }

    void AnimationCompleted(bool cancelledEarly)
    {
        currentAnimationState = AnimState.Done;
        RestCoin();
        Elements.levelUpAnim.Object.Active = false;
        Elements.experienceParticles.Shutdown(cancelledEarly);
        FadeStripes(-progressBarFadeDurationSeconds);
        // Works with the method given at the start, since delegates for the same method and object
        // are equal.
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(IsAnimating);
    }

    void TellCompletion()
    {
        var told = animationCompleteCallback;
        // Cleared before the call, so that a callback may start another award without losing the
        // new callback.
        animationCompleteCallback = null;
        told?.Invoke();
    }
}
