/*
 * Keeps the months in a sorted table, each with its days, and derives crowns, trophies and totals
 * from them. Questions about a day or month look it up without creating it, so asking leaves no
 * trace in the record. The methods that set or mark a day create what is missing and leave the
 * change to the day's own archive. Counts are not stored, so they also hold after loading or a
 * merge.
 */
using Gildrun.Core;
using static Gildrun.Daily.KTRDailyChallengeTrophyType;

namespace Gildrun.Daily;

/// <summary>The player's record of all daily challenges. Crowns, trophies and the next day to play come from it.</summary>
public sealed partial class KTRDailyChallengesArchives(KTRIDailyChallengeDays playableDays) : KTRISaveable
{
    const int NUM_CROWNS_FOR_BRONZE_TROPHY = 10;
    const int NUM_CROWNS_FOR_SILVER_TROPHY = 20;

    /// <summary>By the first day of each.</summary>
    readonly SortedDictionary<DateTime, KTRDailyChallengesMonthArchive> archivedMonths = [];

    /// <summary>
    /// The keys are sorted by date, so the first is the oldest. Null when nothing is recorded,
    /// which a save turns into INVALID_MONTH_CODE.
    /// </summary>
    public DateTime? oldestMonthOnRecord => archivedMonths.Count == 0 ? null : archivedMonths.Keys.First();
    public DateTime? newestMonthOnRecord => archivedMonths.Count == 0 ? null : archivedMonths.Keys.Last();

    /// <summary>
    /// A day that was only viewed counts here too, since marking it creates its month.
    /// </summary>
    public bool hasPlayedAnyChallenges => oldestMonthOnRecord is not null;
    public bool hasCompletedAnyChallenges => totalChallengesCompleted > 0;

    // Counted anew each time, so that no way of recording a day can make them wrong.
    public int totalChallengesCompleted => GetTotalNumberOfCrownsEarned();
    public int totalChallengesCompletedOnTime => GetNumberOfJeweledCrowns();
    /// <summary>
    /// Jeweled crowns are a subset of all crowns, so this can't fall below zero: 12 crowns with 5
    /// jeweled leave 7 late ones.
    /// </summary>
    public int totalChallengesCompletedLate => totalChallengesCompleted - totalChallengesCompletedOnTime;

    /// <summary>
    /// The date is reduced to the first day of its month, which is the key. Null comes back only
    /// when the month is missing and may not be created, so callers that pass true can rely on a
    /// result.
    /// </summary>
    public KTRDailyChallengesMonthArchive? GetArchiveForMonth(DateTime date, bool createIfDoesntExist)
    {
        var month = KTRUtil.GetFirstDayOfMonth(date);
        if (archivedMonths.TryGetValue(month, out var archive) || !createIfDoesntExist) return archive;

        // The length must be that of the real month, since days beyond it are refused: February
        // gets 29 in 2024 and 28 in 2023.
        archive = new(DateTime.DaysInMonth(month.Year, month.Month));
        archivedMonths.Add(month, archive);
        return archive;
    }

    public KTRDailyChallengesDayArchive? GetArchiveForDay(DateTime date, bool createIfDoesntExist) =>
        GetArchiveForMonth(date, createIfDoesntExist)?.GetArchiveForDay(date.Day, createIfDoesntExist);

    /// <summary>
    /// A missing month and a missing day both read as NeverAttempted.
    /// </summary>
    public KTRDailyChallengeStatus GetStatusForDay(DateTime date) => GetArchiveForDay(date, false)?.status ?? KTRDailyChallengeStatus.NeverAttempted;
    public bool HasChallengeBeenCompleted(DateTime date) => GetStatusForDay(date).IsCompleted();

    public int GetNumTimesDealAttempted(DateTime date, bool useDealTypeFromCurrentDeal) =>
        GetArchiveForDay(date, false)?.GetNumAttempts(playableDays.GetDailyChallengeDealTypeIndex(useDealTypeFromCurrentDeal)) ?? 0;

    /// <summary>Keeps the best of all wins. Numbers that are -1 aren't known.</summary>
    public void SetDataForDay(DateTime date, KTRDailyChallengeStatus status, int score, int time, int moves) =>
        GetArchiveForDay(date, true)!.Record(status, score, time, moves);

    /// <summary>
    /// Changes the status only of a day that was never attempted, so looking at a day again can't
    /// take its crown.
    /// </summary>
    public void MarkChallengeViewed(DateTime date) => GetArchiveForDay(date, true)!.MarkViewed();

    public void MarkChallengeAttempted(DateTime date) =>
        GetArchiveForDay(date, true)!.MarkAttempted(playableDays.GetDailyChallengeDealTypeIndex(true));

    public void ClearAllData() => archivedMonths.Clear();

    public int GetNumEarnedCrownsForMonth(DateTime month, bool jeweledOnly) => GetArchiveForMonth(month, false)?.GetNumCrownsEarned(jeweledOnly) ?? 0;
    public int GetMaxNumCrownsForMonth(DateTime month) => DateTime.DaysInMonth(month.Year, month.Month);

    /// <summary>
    /// Bronze and silver cost the same in each month, gold costs every day of it: 28 to 31 crowns.
    /// None gives -1.
    /// </summary>
    public int GetNumCrownsNeededForTrophy(KTRDailyChallengeTrophyType trophyType, DateTime month) => trophyType switch
    {
        Bronze => NUM_CROWNS_FOR_BRONZE_TROPHY,
        Silver => NUM_CROWNS_FOR_SILVER_TROPHY,
        Gold => GetMaxNumCrownsForMonth(month),
        _ => -1,
    };

    /// <param name="progressModifier">-1 for the trophy as it was one crown ago.</param>
    public KTRDailyChallengeTrophyType GetCurrentTrophyForMonth(DateTime month, int progressModifier = 0)
    {
        // Tested from the highest down. In a month of 30 days, 20 crowns give Silver, and with a
        // modifier of -1 they count as 19 and give Bronze; the difference shows that the last
        // crown brought a trophy.
        var crowns = GetNumEarnedCrownsForMonth(month, false) + progressModifier;
        return crowns >= GetMaxNumCrownsForMonth(month) ? Gold
            : crowns >= NUM_CROWNS_FOR_SILVER_TROPHY ? Silver
            : crowns >= NUM_CROWNS_FOR_BRONZE_TROPHY ? Bronze
            : None;
    }

    /// <summary>None after gold.</summary>
    public KTRDailyChallengeTrophyType GetNextTrophyForMonth(DateTime month) =>
        GetCurrentTrophyForMonth(month) is var current and not Gold ? current + 1 : None;

    /// <summary>Each month counts once, with its highest.</summary>
    public int GetTotalNumberOfTrophiesEarned() => archivedMonths.Keys.Count(month => GetCurrentTrophyForMonth(month) != None);

    public int GetTotalNumberOfCrownsEarned() => archivedMonths.Values.Sum(static month => month.GetNumCrownsEarned(false));
    public int GetNumberOfJeweledCrowns() => archivedMonths.Values.Sum(static month => month.GetNumCrownsEarned(true));
}
