using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The step after a win in which what it has brought flies into the event's button.</summary>
/// <param name="make">Makes its view, which is told what to do when all has landed.</param>
public sealed class EarningsSequence(Func<Action, EarningsUI> make) : KTRIWinningSequence
{
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete) => UIManager.instance.ShowEarnings(make(() =>
    {
        UIManager.instance.DismissEarnings();
        onComplete?.Invoke();
    }));

    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.DismissEarnings();
    public void SkipSequence() { }

    /// <summary>It ends by itself.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
