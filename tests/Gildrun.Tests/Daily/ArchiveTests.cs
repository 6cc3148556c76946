/*
 * Tests the record of daily challenges without a stage: wins are written straight into a
 * KTRDailyChallengesArchives, which is then read back, saved, loaded, merged or repaired. The
 * constructor makes a Loop whose host starts at noon on the fixed day, and this sets the clock
 * that Days reports. Dispose makes another Loop with a plain host, so that later tests do not
 * inherit that date.
 */
using Gildrun.Core;
using Gildrun.Daily;
using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Tests.Daily;

public sealed class ArchiveTests : IDisposable
{
    /// <summary>
    /// Midnight of the day; other days in the tests are counted from it.
    /// </summary>
    static readonly DateTime today = new(2026, 12, 23);

    readonly Days days = new();
    readonly KTRDailyChallengesArchives archives;

    public ArchiveTests()
    {
        _ = new Loop(new OffscreenHost { Start = today.AddHours(12) });
        archives = new(days);
    }

    public void Dispose() => _ = new Loop(new OffscreenHost());

    /// <summary>
    /// Bronze starts at 10 crowns and silver at 20, but gold takes the whole month: 28 days are
    /// enough in February 2025, while 30 in March are still silver.
    /// </summary>
    [Theory]
    [InlineData(2025, 2, 9, KTRDailyChallengeTrophyType.None)]
    [InlineData(2025, 2, 10, KTRDailyChallengeTrophyType.Bronze)]
    [InlineData(2025, 2, 20, KTRDailyChallengeTrophyType.Silver)]
    [InlineData(2025, 2, 28, KTRDailyChallengeTrophyType.Gold)]
    [InlineData(2025, 3, 30, KTRDailyChallengeTrophyType.Silver)]
    [InlineData(2025, 3, 31, KTRDailyChallengeTrophyType.Gold)]
    public void Crowns_of_a_month_bring_its_trophy(int year, int month, int crowns, KTRDailyChallengeTrophyType expected)
    {
        // Even days are won late and odd ones on time, so both kinds have to count towards the
        // trophy.
        for (var day = 1; day <= crowns; day++) Win(new(year, month, day), day % 2 == 0 ? CompletedLate : CompletedOnTime);

        Assert.Equal(expected, archives.GetCurrentTrophyForMonth(new(year, month, 15)));
    }

    [Fact]
    public void A_day_won_again_keeps_its_jewels_and_the_best_of_each_number()
    {
        archives.MarkChallengeViewed(today);
        archives.MarkChallengeAttempted(today);
        archives.SetDataForDay(today, CompletedOnTime, 500, 90, 40);
        archives.SetDataForDay(today, CompletedLate, 700, 120, 35);

        var day = archives.GetArchiveForDay(today, false)!;
        // Each value is judged by itself: the higher score 700 comes from the second win, the
        // shorter time 90 from the first, the fewer moves 35 from the second. The late status does
        // not replace the one on time.
        Assert.Equal((CompletedOnTime, 700, 90, 35), (day.status, day.score, day.time, day.moves));
        // The second win of the same day must not raise either total.
        Assert.Equal((1, 0), (archives.totalChallengesCompleted, archives.totalChallengesCompletedLate));
    }

    [Fact]
    public void What_was_saved_comes_back_once_however_often_it_is_loaded()
    {
        archives.MarkChallengeAttempted(today);
        archives.SetDataForDay(today.AddMonths(-14), CompletedLate, 500, 90, 40);
        using var storage = new KTRDictionaryStorage();
        archives.SaveMyData(storage);
        // The key is the year times twelve plus the month counted from zero: 2025 * 12 + 9 =
        // 24309. The value begins with the day, followed by status, score, time and moves.
        Assert.Equal("23,2,500,90,40,0", storage.GetString("24309Days", "")); // October 2025

        var loaded = new KTRDailyChallengesArchives(days);
        loaded.LoadMyData(storage);
        // Loading has to replace and not add, or the counts below would be 2.
        loaded.LoadMyData(storage);

        Assert.Equal((1, 1), (loaded.GetNumTimesDealAttempted(today, true), loaded.totalChallengesCompletedLate));
        Assert.Equal((new DateTime(2025, 10, 1), new DateTime(2026, 12, 1)), (loaded.oldestMonthOnRecord, loaded.newestMonthOnRecord));
    }

    [Fact]
    public void Saves_of_earlier_versions_have_a_key_for_each_number()
    {
        using var storage = new KTRDictionaryStorage();
        // The old keys join the month code, the day counted from zero and the name of the number,
        // so 24309 and 22 mean 23 October 2025.
        foreach (var (key, value) in new[]
        {
            ("OldestMonthArchiveCode", 24309), ("NewestMonthArchiveCode", 24309), ("24309NumDays", 31), ("2430922STATUS", (int)CompletedLate),
            ("2430922SCORE", 500), ("2430922TIME", 90), ("2430922MOVES", 40),
        }) storage.SetInt(key, value);
        archives.LoadMyData(storage);

        var date = new DateTime(2025, 10, 23);
        var day = archives.GetArchiveForDay(date, false)!;
        Assert.Equal((CompletedLate, 500, 90, 40), (day.status, day.score, day.time, day.moves));
        // The old keys hold no number of attempts; a day that was won counts as attempted once.
        Assert.Equal((1, 1), (archives.totalChallengesCompleted, archives.GetNumTimesDealAttempted(date, true)));
    }

    [Fact]
    public void Two_devices_add_up_to_the_best_of_both()
    {
        archives.MarkChallengeViewed(today);
        archives.SetDataForDay(today.AddDays(-1), CompletedLate, 500, 90, 40);
        var cloud = new KTRDailyChallengesArchives(days);
        cloud.SetDataForDay(today, CompletedOnTime, 300, 60, 30);
        // Here -1 stands for a number that is not known. It must not win as the shortest time, so
        // the local 500 and 90 stay, while 38 moves beat 40.
        cloud.SetDataForDay(today.AddDays(-1), CompletedOnTime, -1, -1, 38);

        archives.MarkChallengeAttempted(today);
        cloud.MarkChallengeAttempted(today);

        // The second argument is what was already known from the cloud. An empty record makes all
        // of it new; passing the cloud itself makes the difference zero, so the attempts stay at 1
        // + 1 = 2.
        archives.MergeNewDataFromCloud(cloud, new(days));
        // What is known already adds nothing.
        archives.MergeNewDataFromCloud(cloud, cloud);

        Assert.Equal(2, archives.GetNumTimesDealAttempted(today, true));
        Assert.Equal(CompletedOnTime, archives.GetStatusForDay(today));
        var yesterday = archives.GetArchiveForDay(today.AddDays(-1), false)!;
        Assert.Equal((CompletedOnTime, 500, 90, 38), (yesterday.status, yesterday.score, yesterday.time, yesterday.moves));
    }

    // All in days from today.
    [Theory]
    [InlineData(0, new int[0], 0)]
    [InlineData(0, new[] { 0 }, -1)]
    [InlineData(-3, new[] { -3, -2 }, -1)]
    [InlineData(-400, new[] { 0 }, -1)]
    [InlineData(5, new int[0], 0)]
    public void The_next_open_day_lies_ahead_or_else_behind(int from, int[] won, int expected)
    {
        // The search goes forward first: from -3, with -3 and -2 won, it finds -1. If today is won
        // and nothing is open ahead, it turns back to yesterday. A start in the future, such as 5,
        // comes back to today.
        foreach (var day in won) Win(today.AddDays(day));

        Assert.Equal(today.AddDays(expected), archives.GetNextAvailableDailyChallengeDate(today.AddDays(from), today));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Only_a_player_who_has_won_everything_may_go_ahead(bool goesAhead, int expected)
    {
        days.goAhead = goesAhead;
        // Fills November and December up to today, the two months that Days makes viewable, so no
        // open day is left behind. Then goAhead alone decides between tomorrow and today, even
        // though today is won.
        for (var day = new DateTime(2026, 11, 1); day <= today; day = day.AddDays(1)) Win(day);
        Assert.Equal(today.AddDays(expected), archives.GetNextAvailableDailyChallengeDate(today, today));
        Assert.Null(archives.GetNextAvailableDailyChallengeDateInMonth(today.AddMonths(-1)));
    }

    /// <summary>
    /// Of the four days in the second row only two count. An end far in the future stops at today,
    /// which leaves 23 days of December. A reversed range or a date that does not exist, like 30
    /// February, restores nothing.
    /// </summary>
    [Theory]
    [InlineData("2026-03-01", "2026-03-31", 31)]
    [InlineData("2014-06-29", "2014-07-02", 2)]
    [InlineData("2026-12-01", "9998-12-05", 23)]
    [InlineData("2026-03-02", "2026-03-01", 0)]
    [InlineData("2026-02-30", "2026-03-01", 0)]
    public void A_link_gives_back_lost_crowns(string start, string end, int expected)
    {
        // This day was won late. In the first row it has to gain its jewel to make 31, and yet
        // keep its time of 90.
        archives.SetDataForDay(new(2026, 3, 5), CompletedLate, 500, 90, 40);
        // The start fills the upper 32 bits and the end the lower ones.
        var code = (Pack(start) << 32 | Pack(end)).ToString();

        Assert.False(KTRDailyChallengesCrownRestore.RestoreCrowns(archives, code, ""));
        // The check value is the MD5 of the code followed by a fixed text; an empty one is refused
        // above. The result is true only if some crown was restored.
        Assert.Equal(expected > 0, KTRDailyChallengesCrownRestore.RestoreCrowns(archives, code, KTRUtil.CalcMD5(code + "4b8e07d19c3fa265e0d7")));

        Assert.Equal(expected, archives.GetNumberOfJeweledCrowns());
        Assert.Equal(90, archives.GetArchiveForDay(new(2026, 3, 5), false)!.time);

        // Year, month and day each get their own bits: 2026-03-01 becomes 2026 * 65536 + 3 * 256 +
        // 1 = 132776705. Numbers are packed without a check, so 30 February gets through to the
        // code under test.
        static long Pack(string date) => date.Split('-').Select(long.Parse).ToArray() is [var year, var month, var day] ? year << 16 | month << 8 | day : 0;
    }

    void Win(DateTime day, KTRDailyChallengeStatus status = CompletedOnTime) => archives.SetDataForDay(day, status, 500, 90, 40);

    /// <summary>
    /// Supplies the rules that the archives ask for; only goAhead is changed by a test.
    /// </summary>
    sealed class Days : KTRIDailyChallengeDays
    {
        public bool goAhead;

        public DateTime now => KTRDateTime.Now;
        public int numViewableMonths => 2;
        public bool CanPlayFutureDailyChallenges() => goAhead;
        public int GetDailyChallengeDealTypeIndex(bool useCurrentDeal) => 0;
    }
}
