/*
 * Keeps a countdown in the box's grey secondary line, written as soon as it is set and checked
 * again on every update.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

public sealed partial class KTRMessageBoxController
{
    (DateTime End, Func<TimeSpan, string> Describe)? countdown;
    ShownTime shownTime;

    /// <summary>A line below the text that says how long something still takes.</summary>
    public KTRMessageBoxController SetCountdown(DateTime end, Func<TimeSpan, string> describe)
    {
        (countdown, shownTime) = ((end, describe), default);
        ShowTimeLeft();
        return this;
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        if (countdown is not var (end, describe)) return;

        // Not clamped: five seconds past the end, describe gets minus five seconds.
        var left = end - KTRDateTime.Now;
        // An empty description leaves the former line standing.
        if (shownTime.IsNew(left)) SetSecondaryGreyText(describe(left));
    }
}
