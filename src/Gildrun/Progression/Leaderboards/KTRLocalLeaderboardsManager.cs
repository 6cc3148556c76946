using Gildrun.CardGame;
using Gildrun.Core;
using static Gildrun.Progression.KTRLocalLeaderboard;

namespace Gildrun.Progression;

/// <summary>
/// The player's best games of the week, of the month and of all time. A game has as many kinds of them as it registers; this one has none.
/// </summary>
public sealed class KTRLocalLeaderboardsManager : KTRISaveable
{
    const string WEEKLY_LEADERBOARD_PREFIX_FORMAT = "WeeklyLeaderboard_{0}_";
    const string MONTHLY_LEADERBOARD_PREFIX_FORMAT = "MonthlyLeaderboard_{0}_";
    const string ALL_TIME_LEADERBOARD_PREFIX_FORMAT = "AllTimeLeaderboard_{0}_";
    const string HAS_UNVIEWED_ENTRIES_KEY = "HasUnviewedLocalLeaderboardEntries";

    readonly Dictionary<(int Type, TimeScope Scope), KTRLocalLeaderboard> leaderboards = [];

    /// <summary>A game has made it among the ten best, and the player has not looked there yet.</summary>
    public bool hasUnviewedEntries { get; private set; }

    /// <summary>When the last game was entered.</summary>
    public DateTime lastWin { get; private set; }

    public void RegisterLeaderboard(int type)
    {
        foreach (var scope in Enum.GetValues<TimeScope>()) leaderboards.TryAdd((type, scope), new(scope));
    }

    public KTRLocalLeaderboard? GetLeaderboard(int type, TimeScope scope) => leaderboards.GetValueOrDefault((type, scope));

    /// <summary>Enters a won game, and returns where it has thrown out another one.</summary>
    public List<KTRLocalLeaderboardResult> UpdateLeaderboardsForGameWonResult(int type, KTRGameWonResult result)
    {
        var places = new List<KTRLocalLeaderboardResult>();
        lastWin = KTRDateTime.Now;
        foreach (var scope in Enum.GetValues<TimeScope>())
        {
            if (GetLeaderboard(type, scope) is not { } leaderboard) continue;

            var wasFull = leaderboard.entries.Count >= NUM_LEADERBOARD_RANKS;
            var rank = leaderboard.OnGameWon(new(lastWin, result.score, result.time, result.moves));
            if (wasFull && rank != INVALID_RANK) places.Add(new(rank, type, scope));
        }
        hasUnviewedEntries |= places.Count > 0;
        return places;
    }

    public void MarkAllEntriesAsViewed() => hasUnviewedEntries = false;

    public void ClearAllEntries()
    {
        foreach (var leaderboard in leaderboards.Values) leaderboard.entries.Clear();
    }

    /// <summary>A game is a best one wherever it was won.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud)
    {
        foreach (var (key, leaderboard) in leaderboards) newDataFromCloud.LoadMyDataWithPrefix(leaderboard, PrefixOf(key));
        hasUnviewedEntries |= newDataFromCloud.GetBool(HAS_UNVIEWED_ENTRIES_KEY, false);
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        foreach (var (key, leaderboard) in leaderboards) kept.Keep(leaderboard, PrefixOf(key));
        hasUnviewedEntries = kept.Keep(HAS_UNVIEWED_ENTRIES_KEY, hasUnviewedEntries);
    }

    static string PrefixOf((int Type, TimeScope Scope) key) => string.Format(key.Scope switch
    {
        TimeScope.Week => WEEKLY_LEADERBOARD_PREFIX_FORMAT,
        TimeScope.Month => MONTHLY_LEADERBOARD_PREFIX_FORMAT,
        _ => ALL_TIME_LEADERBOARD_PREFIX_FORMAT,
    }, key.Type);
}
