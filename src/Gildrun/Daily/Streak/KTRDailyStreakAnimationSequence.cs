using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Daily;

/// <summary>The step after a win that shows how the streak has grown.</summary>
public sealed class KTRDailyStreakAnimationSequence : KTRIWinningSequence
{
    public bool canBeSkipped => true;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete) => UIManager.instance.ShowDailyStreakEndGameController(() =>
    {
        UIManager.instance.DismissDailyStreakEndGameController();
        onComplete?.Invoke();
    });

    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.DismissDailyStreakEndGameController();
    public void SkipSequence() { }

    /// <summary>It ends by itself.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
