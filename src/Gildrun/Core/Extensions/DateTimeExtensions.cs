using System.Globalization;

namespace Gildrun.Core;

/// <summary>Dates as whole units since 1970, and as a short text.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTime EPOCH_TIME = DateTime.UnixEpoch;

    // Whole units are cut off towards the epoch, and the kind of the date is not asked.
    public static long MillisecondsSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerMillisecond;
    public static long SecondsSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerSecond;
    public static long MinutesSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerMinute;
    public static long HoursSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerHour;
    public static long DaysSinceEpoch(this DateTime date) => (date - EPOCH_TIME).Ticks / TimeSpan.TicksPerDay;

    /// <summary>
    /// The day by the calendar, for whatever is kept by day. The midnight at which it begins would be read as another day after
    /// a flight.
    /// </summary>
    public static DateTime CalendarDay(this DateTime date) => DateTime.SpecifyKind(date.Date, DateTimeKind.Unspecified);

    /// <summary>Such as "3/9/26".</summary>
    public static string ToShortDateStringNoLeadingZero(this DateTime date) => date.ToString("M/d/yy", CultureInfo.CurrentCulture);
}
