using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>A step after a won day: movements that follow one another, until the last one or until the player has seen enough.</summary>
public abstract class KTRDailyChallengeVictoryAnimationSequence(KTRDailyChallengeVictoryAnimation victoryUI) : KTRIWinningSequence
{
    const float LeastSight = 0.5f;

    readonly List<KTRTweenerBase> sequenceTweeners = [];
    Action? onSequenceComplete;
    double startTime;

    /// <summary>Not yet by the second half of a double click, which was meant for the step before.</summary>
    public bool canBeSkipped => Clock.Time - startTime > LeastSight;

    // Whoever skips the cards still wants the crown.
    public bool canBeAutoSkipped => false;

    protected KTRDailyChallengeVictoryAnimation Victory => victoryUI;

    public void StartSequence(Action? onComplete)
    {
        (onSequenceComplete, startTime) = (onComplete, Clock.Time);
        victoryUI.Show();
        var hud = UIManager.instance;
        if (hud.IsTapToSkipWinAnimEnabled()) hud.SetTapToSkipVisibility(true, forceTopLayer: true);
        Play();
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        foreach (var tweener in sequenceTweeners) tweener.Remove();
        if (performCallback) Finish();
        else victoryUI.Leave();
    }

    public void SkipSequence() { }
    public abstract float GetDuration();
    public void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }

    protected abstract void Play();

    protected void Run(KTRTweenerBase tweener)
    {
        sequenceTweeners.Add(tweener);
        tweener.Start();
    }

    protected void Wait(float seconds, Action then) => Run(new KTRGenericTweener(seconds, then));

    protected void Finish()
    {
        victoryUI.Leave();
        onSequenceComplete?.Invoke();
    }
}
