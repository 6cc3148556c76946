using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>Gives back lost crowns with a link from support.</summary>
public static class KTRDailyChallengesCrownRestore
{
    // Shared with whoever writes the links.
    const string MD5_SALT = "4b8e07d19c3fa265e0d7";

    // There were no daily challenges before.
    static readonly DateTime minDate = new(2014, 7, 1);

    /// <summary>The code packs the first and the last day. False when nothing was given back.</summary>
    public static bool RestoreCrowns(KTRDailyChallengesArchives archives, string restoreCode, string restoreHash)
    {
        if (restoreHash != KTRUtil.CalcMD5(restoreCode + MD5_SALT)) return false;
        if (!long.TryParse(restoreCode, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var days)) return false;

        if (UnpackDate(days, 32) is not { } start || UnpackDate(days, 0) is not { } end)
        {
            KTRLogger.LogErrorFormat("Attempted to restore crowns for days that don't exist ({0}).", restoreCode);
            return false;
        }
        if (start > end)
        {
            KTRLogger.LogErrorFormat("Attempted to restore crowns for an invalid date range ({0} - {1}).", start, end);
            return false;
        }
        RestoreCrownsBetweenDates(archives, start, end);
        return true;
    }

    public static void RestoreCrownsBetweenDates(KTRDailyChallengesArchives archives, DateTime startDate, DateTime endDate)
    {
        // A mistyped year would crown each day of the next centuries.
        var today = KTRDateTime.Today;
        if (endDate > today) endDate = today;
        // The crowns come back, but nobody knows the scores.
        for (var day = startDate < minDate ? minDate : startDate; day <= endDate; day = day.AddDays(1))
            archives.SetDataForDay(day, KTRDailyChallengeStatus.CompletedOnTime, -1, -1, -1);
    }

    /// <summary>The year in 16 bits, the month and the day in 8 bits each.</summary>
    static DateTime? UnpackDate(long value, int position)
    {
        var (year, month, day) = (Bits(16, 16), Bits(8, 8), Bits(0, 8));
        return year is >= 1 and <= 9998 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month) ? new(year, month, day) : null;

        int Bits(int shift, int count) => (int)(value >> position + shift) & (1 << count) - 1;
    }
}
