using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>The results of all players in one deal, the best first.</summary>
public sealed class KTRWinDealLeaderboard(KTRWinDealLeaderboard.LeaderboardType type) : KTRISaveable
{
    public enum SortedValue { Score = 0, Time = 1, Moves = 2 }
    public enum SortedDir { Descending = 0, Ascending = 1 }
    public enum LeaderboardType { BestScore = 0, BestMoves = 1, FirstPlay = 2 }

    public const int INVALID_RANK = -1;

    public LeaderboardType leaderboardType { get; private set; } = type;
    public SortedValue sortedValue { get; private set; } = type == LeaderboardType.BestMoves ? SortedValue.Moves : SortedValue.Score;

    /// <summary>Descending when more is better.</summary>
    public SortedDir sortedDir { get; private set; } = type == LeaderboardType.BestMoves ? SortedDir.Ascending : SortedDir.Descending;

    /// <summary>How many places count. Those below are kept, and can rise again.</summary>
    public int numSlots { get; set; } = 10;
    public List<KTRWinDealLeaderboardEntry> entries { get; } = [];

    /// <summary>
    /// Enters what the player has won, unless an earlier result is as good, and returns the place, from 1 on. The names are all by
    /// which the board may know the player, the present one first.
    /// </summary>
    public int UpdateWithResults(KTRGameWonResult result, IReadOnlyList<string> playerAliases)
    {
        if (playerAliases is [] or [""]) return INVALID_RANK;

        var entry = new KTRWinDealLeaderboardEntry(playerAliases[0], result.score, result.time, result.moves);
        var (place, own) = FindPlace(entry, playerAliases);
        if (own >= 0)
        {
            if (place > own) return INVALID_RANK;

            entries.RemoveAt(own);
        }
        entries.Insert(place, entry);
        return place < numSlots ? place + 1 : INVALID_RANK;
    }

    /// <summary>The player's place if time decided, from 1 on.</summary>
    public int GetTimeRank(IReadOnlyList<string> playerAliases)
    {
        var index = entries.OrderBy(static entry => entry.time).ToList().FindIndex(entry => playerAliases.Contains(entry.name));
        return index < 0 ? INVALID_RANK : index + 1;
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        numSlots = kept.Keep("NumSlots", numSlots, usual: numSlots);
        sortedValue = kept.Keep("SortedValue", sortedValue, usual: sortedValue);
        sortedDir = kept.Keep("SortedDir", sortedDir, usual: sortedDir);
        leaderboardType = kept.Keep("LeaderboardType", leaderboardType, usual: leaderboardType);
        kept.Keep("NumEntries", entries, static i => $"{i}.", "Score", static () => new KTRWinDealLeaderboardEntry());
    }

    /// <summary>Where a new result belongs, above equal ones of others; and where the player's old one stands, or -1.</summary>
    (int Place, int Own) FindPlace(KTRWinDealLeaderboardEntry entry, IReadOnlyList<string> playerAliases)
    {
        var (place, own) = (-1, -1);
        for (var i = 0; i < entries.Count && (place < 0 || own < 0); i++)
        {
            if (playerAliases.Contains(entries[i].name)) own = i;
            var better = Worth(entry).CompareTo(Worth(entries[i]));
            if (place < 0 && (better > 0 || better == 0 && i != own)) place = i;
        }
        return (place < 0 ? entries.Count : place, own);
    }

    long Worth(KTRLeaderboardEntry entry)
    {
        long value = sortedValue switch { SortedValue.Time => entry.time, SortedValue.Moves => entry.moves, _ => entry.score };
        return sortedDir == SortedDir.Descending ? value : -value;
    }
}
