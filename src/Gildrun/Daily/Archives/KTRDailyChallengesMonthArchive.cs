using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>The days of a month that the player has touched.</summary>
public sealed class KTRDailyChallengesMonthArchive(int numDays = 0) : KTRISaveable
{
    const string NUM_DAYS_KEY = "NumDays";

    KTRDailyChallengesDayArchive?[] days = new KTRDailyChallengesDayArchive?[numDays];

    public int numDays => days.Length;

    /// <summary>Days count from 1.</summary>
    public bool IsValidDay(int dayOfMonth) => dayOfMonth >= 1 && dayOfMonth <= numDays;

    public KTRDailyChallengesDayArchive? GetArchiveForDay(int dayOfMonth, bool createIfDoesntExist)
    {
        if (!IsValidDay(dayOfMonth))
            throw new ArgumentOutOfRangeException(null, $"Tried to fetch data for an invalid day ({dayOfMonth}) in a month with {numDays} days.");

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

    /// <summary>Null when the two can't be the same month.</summary>
    public KTRDailyChallengesMonthArchive? Merge(KTRDailyChallengesMonthArchive otherMonth, KTRDailyChallengesMonthArchive? before)
    {
        if (numDays != otherMonth.numDays)
        {
            KTRLogger.LogError($"Tried to merge two instances of {nameof(KTRDailyChallengesMonthArchive)}, but they do not have the same number of days.");
            return null;
        }
        var merged = new KTRDailyChallengesMonthArchive(numDays);
        for (var i = 0; i < numDays; i++)
        {
            merged.days[i] = days[i] is { } day && otherMonth.days[i] is { } other
                ? KTRDailyChallengesDayArchive.Merge(day, other, before?.days.ElementAtOrDefault(i))
                : days[i] ?? otherMonth.days[i];
        }
        return merged;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NUM_DAYS_KEY, numDays);
        for (var i = 0; i < numDays; i++)
            if (days[i] is { } day) writer.SaveMyDataWithPrefix(day, i.ToString());
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        days = new KTRDailyChallengesDayArchive?[reader.GetInt(NUM_DAYS_KEY, 0)];
        for (var i = 0; i < numDays; i++)
        {
            var day = new KTRDailyChallengesDayArchive();
            reader.LoadMyDataWithPrefix(day, i.ToString());
            if (day.status != KTRDailyChallengeStatus.NeverAttempted) days[i] = day;
        }
    }
}
