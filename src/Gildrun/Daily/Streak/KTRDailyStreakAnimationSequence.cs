using Engine.Input;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Daily;

/// <summary>The step after a win that shows how the streak has grown.</summary>
public sealed class KTRDailyStreakAnimationSequence : KTRIWinningSequence
{
    double startTime;

    /// <summary>Not by the second half of a double click, which was meant for what came before.</summary>
    public bool canBeSkipped => Clock.Time - startTime > Pointer.DoubleClickTime;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        startTime = Clock.Time;
        UIManager.instance.ShowDailyStreakEndGameController(() =>
        {
            UIManager.instance.DismissDailyStreakEndGameController();
            onComplete?.Invoke();
        });
    }

    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.DismissDailyStreakEndGameController();
    public void SkipSequence() { }

    /// <summary>It ends by itself.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
