using Gildrun.Core;

namespace Gildrun.Ui;

public sealed partial class KTRMessageBoxController
{
    (DateTime End, Func<TimeSpan, string> Describe)? countdown;
    long secondsLeft;

    /// <summary>A line below the text that says how long something still takes.</summary>
    public KTRMessageBoxController SetCountdown(DateTime end, Func<TimeSpan, string> describe)
    {
        (countdown, secondsLeft) = ((end, describe), long.MaxValue);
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

        var left = end - KTRDateTime.Now;
        var seconds = (long)Math.Floor(left.TotalSeconds);
        if (seconds == secondsLeft) return;

        secondsLeft = seconds;
        SetSecondaryGreyText(describe(left));
    }
}
