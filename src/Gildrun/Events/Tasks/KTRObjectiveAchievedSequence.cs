using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The first step after a won deal with a task: that comes forward once more, and is done.</summary>
public sealed class KTRObjectiveAchievedSequence : KTRIWinningSequence
{
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete) => UIManager.instance.inGameHeader.PlayObjectiveCompleteAnimation(() => onComplete?.Invoke());
    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.inGameHeader.CleanUpObjectiveAnimations();
    public void SkipSequence() { }
    public float GetDuration() => 0;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
