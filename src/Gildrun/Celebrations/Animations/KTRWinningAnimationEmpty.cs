namespace Gildrun.Celebrations;

/// <summary>Nothing flies for a while, for players who don't want it.</summary>
public sealed class KTRWinningAnimationEmpty : KTRWinningAnimationBase
{
    public override float GetDuration() => timeLimit;

    public override void StartSequence(Action? onComplete)
    {
        base.StartSequence(onComplete);
        isRunning = true;
        SetAllCardsVisibility(false);
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);
}
