/*
 * Holds one slot for each day of a month, null while there is no record, and counts crowns, merges
 * and saves over these slots. Callers number days from 1, the array from 0. A save is one text
 * with a group for each recorded day, parted by spaces: the day of the month, then the day's own
 * numbers. Loading sends each group through Load, which decides whether the day is kept.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>The days of a month that the player has touched.</summary>
public sealed class KTRDailyChallengesMonthArchive(int numDays) : KTRISaveable
{
    const string DaysKey = "Days";

    readonly KTRDailyChallengesDayArchive?[] days = new KTRDailyChallengesDayArchive?[numDays];

    public int numDays => days.Length;
    public bool IsEmpty => Array.TrueForAll(days, static day => day is null);

    /// <summary>Days count from 1.</summary>
    public bool IsValidDay(int dayOfMonth) => dayOfMonth >= 1 && dayOfMonth <= numDays;

    public KTRDailyChallengesDayArchive? GetArchiveForDay(int dayOfMonth, bool createIfDoesntExist)
    {
        if (!IsValidDay(dayOfMonth))
            throw new ArgumentOutOfRangeException(null, $"Tried to fetch data for an invalid day ({dayOfMonth}) in a month with {numDays} days.");

        // A reference to the slot itself, so that the assignment below puts the new day into the
        // array and not just into a local variable.
        ref var day = ref days[dayOfMonth - 1];
        if (createIfDoesntExist) day ??= new();
        return day;
    }

    public int GetNumCrownsEarned(bool jeweledOnly)
    {
        var crowns = 0;
        foreach (var day in days)
            if (day is not null && (jeweledOnly ? day.status.IsJeweled() : day.hasBeenCompleted)) crowns++;
        return crowns;
    }

    /// <summary>Takes the same month of another device.</summary>
    public KTRDailyChallengesMonthArchive Merge(KTRDailyChallengesMonthArchive otherMonth, KTRDailyChallengesMonthArchive? before)
    {
        // Neither month is changed, but a day that only one side has is shared with the result,
        // not copied.
        var merged = new KTRDailyChallengesMonthArchive(numDays);
        for (var i = 0; i < numDays; i++)
        {
            // The earlier state keeps attempts from counting twice: 5 here and 4 there, with 3 at
            // the last merge, make 6. Without it both counts are added in full.
            merged.days[i] = days[i] is { } day && otherMonth.days[i] is { } other
                ? KTRDailyChallengesDayArchive.Merge(day, other, before?.days.ElementAtOrDefault(i))
                : days[i] ?? otherMonth.days[i];
        }
        return merged;
    }

    /// <summary>All in one text: with a key for each number, the days of some years would be half of each save.</summary>
    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(DaysKey, string.Join(' ',
        from day in days.Index() where day.Item is not null select KTRUtil.JoinWithCommas([day.Index + 1, .. day.Item.Numbers])));

    public void LoadMyData(KTRIStorageReader reader)
    {
        // Days that the save doesn't name must not survive from before.
        Array.Clear(days);
        if (reader.GetString(DaysKey, null) is not { } text)
        {
            // Earlier versions had such keys.
            for (var i = 0; i < numDays; i++) Load(i + 1, KTRDailyChallengesDayArchive.ReadNumbers(reader, i.ToString()));
            return;
        }
        // A group of 3,2,500,90,70,1 is day 3, won late with a score of 500, in 90 seconds and 70
        // moves, after one attempt. Groups with a day outside the month are skipped.
        foreach (var part in text.Split(' '))
            if (KTRUtil.SplitAtCommas(part) is [var day, .. var numbers] && IsValidDay(day)) Load(day, numbers);
    }

    void Load(int dayOfMonth, List<int> numbers)
    {
        // Too few numbers or an unknown status leave the new day at NeverAttempted, so the one
        // test below drops broken days together with untouched ones. A day that was only viewed is
        // kept.
        var day = new KTRDailyChallengesDayArchive(numbers);
        if (day.status != KTRDailyChallengeStatus.NeverAttempted) days[dayOfMonth - 1] = day;
    }
}
