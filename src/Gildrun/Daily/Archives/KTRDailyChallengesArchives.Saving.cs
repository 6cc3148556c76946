/*
 * Saves and loads the months, and merges in those of a cloud save. Each month is saved under a
 * prefix made from its month code, with the oldest and newest codes beside them, so that loading
 * knows which prefixes to try.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

public sealed partial class KTRDailyChallengesArchives
{
    const string OLDEST_MONTH_ARCHIVE_CODE_KEY = "OldestMonthArchiveCode";
    const string NEWEST_MONTH_ARCHIVE_CODE_KEY = "NewestMonthArchiveCode";
    /// <summary>
    /// Stands for no month at all: saved for an empty record, and read back when the key is
    /// missing.
    /// </summary>
    const int INVALID_MONTH_CODE = int.MinValue;

    // Days of the next month may have been played ahead.
    const int MAX_NUM_FUTURE_MONTH_ARCHIVES = 1;

    // However wrong a clock was. What a server sends may name any number, and each month is looked for.
    static readonly int earliestMonth = GetMonthCode(1970, 1), latestMonth = GetMonthCode(2200, 12);

    /// <summary>
    /// December 2023 gives 2023 * 12 + 11 = 24287 and January 2024 gives 24288, so a loop over
    /// codes crosses the year without a gap.
    /// </summary>
    public static int GetMonthCode(int year, int month) => year * 12 + month - 1;
    public static int GetMonthCode(DateTime? date) => date is { } day ? GetMonthCode(day.Year, day.Month) : INVALID_MONTH_CODE;
    public static DateTime GetDateFromMonthCode(int code) => new(code / 12, code % 12 + 1, 1);

    public void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var (month, archive) in archivedMonths) writer.SaveMyDataWithPrefix(archive, GetMonthCode(month).ToString());
        writer.SetInt(OLDEST_MONTH_ARCHIVE_CODE_KEY, GetMonthCode(oldestMonthOnRecord));
        writer.SetInt(NEWEST_MONTH_ARCHIVE_CODE_KEY, GetMonthCode(newestMonthOnRecord));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        // Loading is repeated when the game's start had to be.
        ClearAllData();
        var oldest = reader.GetInt(OLDEST_MONTH_ARCHIVE_CODE_KEY, INVALID_MONTH_CODE);
        if (oldest == INVALID_MONTH_CODE) return;

        var newest = reader.GetInt(NEWEST_MONTH_ARCHIVE_CODE_KEY, INVALID_MONTH_CODE);
        // Without a saved newest month, the search runs one month past the current one.
        if (newest == INVALID_MONTH_CODE) newest = GetMonthCode(KTRDateTime.Today) + MAX_NUM_FUTURE_MONTH_ARCHIVES;
        for (var code = Math.Max(oldest, earliestMonth); code <= Math.Min(newest, latestMonth); code++)
        {
            var firstDay = GetDateFromMonthCode(code);
            var month = new KTRDailyChallengesMonthArchive(DateTime.DaysInMonth(firstDay.Year, firstDay.Month));
            reader.LoadMyDataWithPrefix(month, code.ToString());
            // Months without a loaded day are left out, or they would shift the oldest and newest
            // month on record.
            if (!month.IsEmpty) archivedMonths.Add(firstDay, month);
        }
    }

    /// <param name="before">What both had at the last merge.</param>
    public void MergeNewDataFromCloud(KTRDailyChallengesArchives cloudArchives, KTRDailyChallengesArchives before)
    {
        // A month that only the cloud has is first created empty here, so its days are taken over
        // as they are. Months that only this device has stay untouched.
        foreach (var (month, cloudMonth) in cloudArchives.archivedMonths)
            archivedMonths[month] = GetArchiveForMonth(month, true)!.Merge(cloudMonth, before.GetArchiveForMonth(month, false));
    }
}
