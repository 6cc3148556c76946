using System.Text;
using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>How long something still takes, in words.</summary>
public static class EventTimes
{
    /// <summary>Such as "2d 5h" or "3m 12s".</summary>
    public static string Describe(TimeSpan left) =>
        left < TimeSpan.Zero ? KTRLocalization.Get(EVENT_TIMER_OUT_OF_TIME)
        : left.TotalMinutes < 1 ? KTRLocalization.Get(EVENT_TIMER_FORMAT_SECONDS, left.Seconds)
        : left.TotalHours < 1 ? KTRLocalization.Get(EVENT_TIMER_FORMAT_MINUTES_SECONDS, left.Minutes, left.Seconds)
        : DescribeHours(left);

    /// <summary>Such as "2d 5h" or "5h 3m".</summary>
    public static string DescribeHours(TimeSpan left) =>
        left.TotalDays < 1 ? KTRLocalization.Get(EVENT_TIMER_FORMAT_HOURS_MINUTES, left.Hours, left.Minutes)
        : KTRLocalization.Get(EVENT_TIMER_FORMAT_DAYS_HOURS, left.Days, left.Hours);

    /// <summary>Such as "Time left: 2d 5h 3m 12s".</summary>
    public static string DescribeExactly(TimeSpan left) =>
        left < TimeSpan.Zero ? KTRLocalization.Get(EVENT_TIMER_OUT_OF_TIME)
        : $"{KTRLocalization.Get(TIME_LEFT)} {KTRLocalization.Get(EVENT_TIMER_FORMAT_DAYS_HOURS, left.Days, left.Hours)} "
            + KTRLocalization.Get(EVENT_TIMER_FORMAT_MINUTES_SECONDS, left.Minutes, left.Seconds);

    /// <summary>Such as "05:10:22", or "3 days" where it is more than one; days that have begun count.</summary>
    public static void SetTimeLeftText(string prefixText, StringBuilder timeLeft, double approxSecondsLeft)
    {
        timeLeft.Clear().Append(prefixText);
        var seconds = (int)approxSecondsLeft;
        if (seconds <= KTRUtil.NUM_SECONDS_IN_DAY) KTRLocalization.AppendTimeStringHours(Math.Max(0, seconds), timeLeft);
        else timeLeft.Append(KTRLocalization.Get(SPECIAL_EVENTS_TIME_DAYS_LEFT, (int)MathF.Ceiling((float)seconds / KTRUtil.NUM_SECONDS_IN_DAY)));
    }
}
