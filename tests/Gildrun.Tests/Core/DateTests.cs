/*
 * Checks how KTRUtil turns seconds, written dates, timestamps and whole numbers into dates, and
 * where it sees the bounds of months, weeks and years. The tests work on fixed inputs and share
 * nothing, apart from the one about a flight. That one changes the TZ variable of the whole
 * process and makes a Loop for each place, so it must put the zone back even when it fails.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using static System.DayOfWeek;

namespace Gildrun.Tests.Core;

public sealed class DateTests
{
    [Theory]
    [InlineData(0, "0:00")]
    [InlineData(65, "1:05")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "1:00:00")]
    public void Countdowns(int seconds, string text) =>
        Assert.Equal(text, KTRUtil.GetUserFriendlyTimeString(seconds, CultureInfo.InvariantCulture));

    /// <summary>
    /// 129600 seconds are 1.5 days and 216000 are 2.5, yet both round to 2, so a half goes to the
    /// even number. Without rounding the fraction is cut off.
    /// </summary>
    [Theory]
    [InlineData(129600, false, 1)]
    [InlineData(129600, true, 2)]
    [InlineData(216000, true, 2)]
    public void Seconds_as_days(int seconds, bool round, int days) => Assert.Equal(days, KTRUtil.GetNumberOfDaysFromSeconds(seconds, round));

    /// <summary>
    /// An empty text gives the default date silently; a text that can't be read gives the same date
    /// and one line in the log.
    /// </summary>
    [Theory]
    [InlineData("12/25/2023", "2023-12-25", 0)]
    [InlineData("", "0001-01-01", 0)]
    [InlineData("13/1/2023", "0001-01-01", 1)]
    [InlineData("12/25", "0001-01-01", 1)]
    public void Written_dates(string text, string date, int errors)
    {
        using var log = new LogLines();
        Assert.Equal(DateTime.Parse(date, CultureInfo.InvariantCulture), KTRUtil.DateFromMonthDayYearString(text));
        Assert.Equal(errors, log.Count);
    }

    [Fact]
    public void Timestamps_become_local_time()
    {
        var moment = new DateTime(2024, 2, 29, 12, 0, 0, 250, DateTimeKind.Utc).ToLocalTime();
        Assert.Equal(moment, KTRUtil.DateFromUnixTimestamp(1709208000.25));
        Assert.Equal(moment, KTRUtil.DateFromJavaTimestamp(1709208000250));
        Assert.Equal(moment, KTRUtil.DateFromTimeIntervalSinceReferenceDate(730900800.25));
    }

    [Fact]
    public void A_day_that_was_kept_is_the_same_after_a_flight()
    {
        try
        {
            FlyTo("Asia/Tokyo");
            var today = KTRDateTime.Today;
            using var store = new KTRDictionaryStorage();
            // Midnight in Tokyo is still the day before in Los Angeles, so a day kept as a moment
            // in time would come back one day early.
            store.SetDateTime("today", today);
            store.SetDateTime("deal", new Deal(KTRDealBase.Type.Daily, date: KTRDateTime.Now).date);

            FlyTo("America/Los_Angeles");
            Assert.Equal((today, today), (store.GetDateTime("today", default), store.GetDateTime("deal", default)));
        }
        finally
        {
            // Null deletes the variable, which gives later tests the machine's own zone again.
            FlyTo(null);
        }

        static void FlyTo(string? place)
        {
            Environment.SetEnvironmentVariable("TZ", place);
            TimeZoneInfo.ClearCachedData();
            _ = new Loop(new OffscreenHost { TimeZone = TimeZoneInfo.Local });
        }
    }

    [Fact]
    public void Boundaries_of_the_calendar()
    {
        var date = new DateTime(2024, 2, 7, 15, 0, 0); // a Wednesday
        Assert.Equal(new(2024, 2, 29), KTRUtil.GetLastDayOfMonth(date));
        // The search starts on the following day, so a Wednesday finds the next Wednesday and not
        // itself. The time of day is kept.
        Assert.Equal(date.AddDays(7), KTRUtil.FindNextDayAfterDate(date, Wednesday));
        Assert.Equal(date.AddDays(5), KTRUtil.FindNextDayAfterDate(date, Monday));
        Assert.Equal(Saturday, KTRUtil.GetDayOfWeekBefore(Sunday));
        Assert.Equal(1, KTRUtil.GetMonthDifference(new(2024, 2, 1), new(2024, 1, 31)));
        Assert.Equal(new(2023, 1, 8), KTRUtil.GetStartDateForWeekOfYear(-3, 2023));
        Assert.Equal(new(2024, 1, 14), KTRUtil.GetStartDateForWeekOfYear(2, 2024));
        // 2023 begins on a Sunday and has 52 weeks and one day, so December 31 opens week 53.
        Assert.Equal(53, KTRUtil.GetTotalNumberOfWeeksInYear(2023, CalendarWeekRule.FirstDay, Sunday));
        Assert.Equal(20240207, KTRUtil.ConvertDateToInt(date));
        Assert.Equal(date.Date, KTRUtil.ConvertIntToDate(20240207));
    }
}
