using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The first step after a won deal with a task: that comes forward once more, and is done.</summary>
public sealed class KTRObjectiveAchievedSequence : KTRIWinningSequence
{
    // A task may be done in the middle of a game, while the player still clicks on cards.
    const double LeastSight = 0.5;

    double startTime;

    public bool canBeSkipped => Clock.Time - startTime > LeastSight;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        startTime = Clock.Time;
        UIManager.instance.inGameHeader.PlayObjectiveCompleteAnimation(() => onComplete?.Invoke());
    }

    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.inGameHeader.CleanUpObjectiveAnimations();
    public void SkipSequence() { }
    public float GetDuration() => 0;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
