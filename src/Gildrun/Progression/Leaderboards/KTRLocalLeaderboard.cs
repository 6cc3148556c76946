using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>The player's best games of the last days, or of all time.</summary>
public sealed class KTRLocalLeaderboard(KTRLocalLeaderboard.TimeScope timeScope) : KTRISaveable
{
    public enum TimeScope { Week = 0, Month = 1, AllTime = 2 }

    public const int NUM_LEADERBOARD_RANKS = 10;
    public const int INVALID_RANK = -1;

    // Of equal scores the later one comes first.
    static readonly Comparer<KTRLocalLeaderboardEntry> order =
        Comparer<KTRLocalLeaderboardEntry>.Create(static (a, b) => (b.score, b.date).CompareTo((a.score, a.date)));

    /// <summary>The best first. Those beyond the ranks rise when older ones leave.</summary>
    public List<KTRLocalLeaderboardEntry> entries { get; } = [];

    /// <summary>Returns the place, from 1 on.</summary>
    public int OnGameWon(KTRLocalLeaderboardEntry won)
    {
        var index = entries.BinarySearch(won, order);
        if (index < 0) index = ~index;
        entries.Insert(index, won);
        return index < NUM_LEADERBOARD_RANKS ? index + 1 : INVALID_RANK;
    }

    /// <summary>Lets go what is too old, and what can't rise any more.</summary>
    public void ClearExtraEntries()
    {
        if (timeScope != TimeScope.AllTime)
        {
            var (now, days) = (KTRDateTime.Now, timeScope == TimeScope.Week ? 7 : 30);
            entries.RemoveAll(entry => (now - entry.date).TotalDays >= days);
        }
        if (entries.Count <= NUM_LEADERBOARD_RANKS) return;

        var oldest = timeScope == TimeScope.AllTime ? DateTime.MaxValue : entries.Take(NUM_LEADERBOARD_RANKS).Min(static entry => entry.date);
        for (var i = entries.Count - 1; i >= NUM_LEADERBOARD_RANKS; i--)
            if (entries[i].date < oldest) entries.RemoveAt(i);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        ClearExtraEntries();
        Keep(new(writer), entries);
    }

    /// <summary>Adds what is not there yet.</summary>
    public void LoadMyData(KTRIStorageReader reader)
    {
        var saved = new List<KTRLocalLeaderboardEntry>();
        Keep(new(reader), saved);
        foreach (var entry in saved)
            if (entries.BinarySearch(entry, order) is < 0 and var place) entries.Insert(~place, entry);
    }

    static void Keep(KeptValues kept, List<KTRLocalLeaderboardEntry> entries) =>
        kept.Keep("NumEntries", entries, static i => $"{i}.", "Score", static () => new KTRLocalLeaderboardEntry());
}
