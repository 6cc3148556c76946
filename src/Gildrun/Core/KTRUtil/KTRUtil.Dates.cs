/*
 * Converts between dates and seconds, timestamps, texts and compact numbers, and answers questions
 * about months, weekdays and weeks. All timestamps pass through LocalDateAfter and come out in
 * local time. Week numbers follow the rule and first weekday that the caller passes, while
 * GetStartDateForWeekOfYear has a fixed rule of its own.
 */
using System.Globalization;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    public const int NUM_SECONDS_IN_DAY = 86400;

    static readonly DateTime referenceDate = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static int GetNumberOfDaysFromSeconds(int seconds, bool roundToNearestInt = true)
    {
        // Rounding takes halves to the even day: 43200 seconds give 0, 129600 give 2. Without it
        // the fraction is cut off, and 129600 give 1.
        var days = seconds / (float)NUM_SECONDS_IN_DAY;
        return (int)(roundToNearestInt ? MathF.Round(days) : days);
    }

    public static string GetUserFriendlyTimeString(int secondsCount) =>
        GetUserFriendlyTimeString(secondsCount, Language.Culture);

    /// <summary>Such as "1:05" or "12:00:07".</summary>
    public static string GetUserFriendlyTimeString(int secondsCount, CultureInfo culture)
    {
        var (minutes, seconds) = Math.DivRem(secondsCount, 60);
        // Widened to long first, as Math.Abs throws for the smallest int. 43207 seconds are 720
        // minutes and 7 seconds, hence "12:00:07".
        return Math.Abs((long)secondsCount) >= 3600
            ? string.Create(culture, $"{minutes / 60}:{minutes % 60:D2}:{seconds:D2}")
            : string.Create(culture, $"{minutes}:{seconds:D2}");
    }

    public static DateTime DateFromUnixTimestamp(double timestamp) => LocalDateAfter(DateTime.UnixEpoch, timestamp);
    public static DateTime DateFromJavaTimestamp(long millisTimestamp) => DateFromUnixTimestamp(millisTimestamp / 1000d);
    public static DateTime DateFromTimeIntervalSinceReferenceDate(double timestamp) => LocalDateAfter(referenceDate, timestamp);

    /// <summary>The zero date when the text is missing or no date.</summary>
    public static DateTime DateFromMonthDayYearString(string? text, char splitChar = '/')
    {
        if (string.IsNullOrEmpty(text)) return default;

        try
        {
            // Month, day, year: "3/5/2024" is March 5. Too few parts, or a day that the month
            // lacks, throw and end in the zero date below; parts after the third are ignored.
            var parts = text.Split(splitChar);
            return new(Part(2), Part(0), Part(1));

            int Part(int index) => int.Parse(parts[index], CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
        {
            KTRLogger.LogErrorFormat("Error parsing Date String: {0}", exception);
            return default;
        }
    }

    /// <summary>The short date of the player's language.</summary>
    public static string GetCultureAppropriateDateTimeString(DateTime date) =>
        Language.Culture is { Name: not "en-US" } culture ? date.ToString("d", culture) : date.ToShortDateStringNoLeadingZero();

    /// <summary>How many months the calendar shows between two dates, whatever their days.</summary>
    public static int GetMonthDifference(DateTime date1, DateTime date2) =>
        Math.Abs((date2.Year - date1.Year) * 12 + date2.Month - date1.Month);

    /// <summary>
    /// This and the next three build new dates, so the time of day is dropped.
    /// </summary>
    public static DateTime GetFirstDayOfMonth(DateTime date) => new(date.Year, date.Month, 1);
    public static DateTime GetFirstDayOfYear(DateTime date) => new(date.Year, 1, 1);
    public static DateTime GetLastDayOfMonth(DateTime date) => new(date.Year, date.Month, DateTime.DaysInMonth(date.Year, date.Month));
    public static DateTime GetLastDayOfYear(DateTime date) => new(date.Year, 12, 31);

    public static DateTime FindNextDayAfterToday(DayOfWeek targetDayOfWeek) => FindNextDayAfterDate(KTRDateTime.Today, targetDayOfWeek);

    /// <summary>One to seven days later.</summary>
    public static DateTime FindNextDayAfterDate(DateTime startingDate, DayOfWeek targetDayOfWeek)
    {
        // From a Wednesday (3), Friday (5) is 2 days away; Monday (1) gives -2 and so 5; Wednesday
        // gives 0 and so a full week. The time of day stays.
        var days = targetDayOfWeek - startingDate.DayOfWeek;
        return startingDate.AddDays(days > 0 ? days : days + 7);
    }

    /// <summary>
    /// Adding 6 instead of taking 1 away keeps the number from going negative: Sunday (0) gives 6,
    /// Saturday.
    /// </summary>
    public static DayOfWeek GetDayOfWeekBefore(DayOfWeek dayOfWeek) => (DayOfWeek)(((int)dayOfWeek + 6) % 7);

    /// <summary>
    /// The invariant calendar is Gregorian, so the player's language doesn't change the number.
    /// </summary>
    public static int GetWeekOfYear(DateTime date, CalendarWeekRule calendarWeekRule, DayOfWeek firstDayOfWeek) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(date, calendarWeekRule, firstDayOfWeek);

    /// <summary>
    /// The number of the week that holds December 31 serves as the count.
    /// </summary>
    public static int GetTotalNumberOfWeeksInYear(int year, CalendarWeekRule calendarWeekRule, DayOfWeek firstDayOfWeek) =>
        GetWeekOfYear(new(year, 12, 31), calendarWeekRule, firstDayOfWeek);

    /// <summary>A Sunday; week 1 begins with the first one after January 1.</summary>
    public static DateTime GetStartDateForWeekOfYear(int weekNumber, int year)
    {
        var firstDay = new DateTime(year, 1, 1);
        // January 1, 2024 is a Monday (1), so week 1 starts 6 days later, on January 7, and week 2
        // on January 14. If the year begins on a Sunday, week 1 starts on January 8. Numbers below
        // 1 count as 1, those above 54 as 54.
        return firstDay.AddDays(7 * Math.Clamp(weekNumber - 1, 0, 53) + 7 - (int)firstDay.DayOfWeek);
    }

    /// <summary>Such as 20240305.</summary>
    public static int ConvertDateToInt(DateTime date) => date.Year * 10000 + date.Month * 100 + date.Day;

    /// <summary>
    /// 20240305 splits into 2024, 3 and 5. A number that is no date, such as 20240230, throws.
    /// </summary>
    public static DateTime ConvertIntToDate(int compactDate) => new(compactDate / 10000, compactDate % 10000 / 100, compactDate % 100);

    /// <summary>
    /// Rounding to whole milliseconds removes the small errors of a double. Both start dates are
    /// UTC, and the shift to local time comes last, so the offset is that of the resulting date.
    /// </summary>
    static DateTime LocalDateAfter(DateTime start, double seconds) => start.AddMilliseconds(Math.Round(seconds * 1000)).ToLocalTime();
}
