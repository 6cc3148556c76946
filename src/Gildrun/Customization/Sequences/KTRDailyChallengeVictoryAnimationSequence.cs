/*
 * Runs a chain of tweeners over the daily victory view and tells the caller when it is over.
 * StartSequence shows the view and calls Play, in which a subclass starts its first movement; the
 * last one must lead to Finish.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>A step after a won day: movements that follow one another, until the last one or until the player has seen enough.</summary>
public abstract class KTRDailyChallengeVictoryAnimationSequence(KTRDailyChallengeVictoryAnimation victoryUI) : KTRIWinningSequence
{
    /// <summary>
    /// Finished tweeners stay in it too, so cancelling goes through these as well.
    /// </summary>
    readonly List<KTRTweenerBase> sequenceTweeners = [];
    Action? onSequenceComplete;

    public bool canBeSkipped => true;

    // Who skips the cards still wants the crown.
    public bool canBeAutoSkipped => false;

    protected KTRDailyChallengeVictoryAnimation Victory => victoryUI;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        victoryUI.Show();
        var ui = UIManager.instance;
        if (ui.IsTapToSkipWinAnimEnabled()) ui.SetTapToSkipVisibility(true, forceTopLayer: true);
        Play();
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        // Stopped before the view is hidden, lest a running movement start the next step
        // afterwards.
        foreach (var tweener in sequenceTweeners) tweener.Remove();
        // Both ways hide the view, but only Finish calls back.
        if (performCallback) Finish();
        else victoryUI.Hide();
    }

    public void SkipSequence() { }
    public abstract float GetDuration();
    public void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }

    protected abstract void Play();

    protected void Run(KTRTweenerBase tweener)
    {
        // Noted before it starts, so that cancelling can find it from the first moment.
        sequenceTweeners.Add(tweener);
        tweener.Start();
    }

    protected void Wait(float seconds, Action then) => Run(new KTRGenericTweener(seconds, then));

    protected void Finish()
    {
        victoryUI.Hide();
        onSequenceComplete?.Invoke();
    }
}
