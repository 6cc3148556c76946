/*
 * Fills a dictionary with flat report keys that begin with "stat". Two tables pair the end of a
 * key with the name of a record, and the local Add in AddPlayerStatsToDictionary appends the
 * suffix of a mode to both. A record named in modeData must therefore exist with either mode
 * suffix; the two currency records exist only without one, so they belong in playerData alone.
 */
namespace Gildrun.Game;

public sealed partial class GildrunStatistics
{
    /// <summary>The records that reports name for all games.</summary>
    static readonly (string Key, string Record)[] playerData =
    [
        ("currency_spent", CurrencySpent), ("currency_earned", CurrencyEarned), ("totaltime", "totalTime"), ("totalwins", Wins),
        ("winnoundos", WinsNoUndo), ("shortestwintime", BestTime), ("currwinstreak", CurrentStreak), ("highestwinstreak", BestStreak),
        ("highestscore", BestScore), ("winsnohints", "winsNoHints"), ("bestmoves", BestMoves), ("longestwintime", "worstTime"),
        ("averagescore", AverageScore), ("averagetime", AverageTime), ("averagemoves", AverageMoves),
    ];

    /// <summary>And those for each mode.</summary>
    static readonly (string Key, string Record)[] modeData =
    [
        ("wins", Wins), ("losses", Losses), ("winsnoundos", WinsNoUndo), ("winsnohints", "winsNoHints"), ("besttime", BestTime),
        ("averagetime", AverageTime), ("shortestwintime", BestTime), ("longestwintime", "worstTime"), ("totaltime", "totalTime"),
        ("totalwintime", "totalWinTime"), ("currwinstreak", CurrentStreak), ("highestwinstreak", BestStreak), ("highestscore", BestScore),
        ("averagescore", AverageScore), ("bestscore", BestScore), ("totalwinscore", "totalWinScore"), ("bestmoves", BestMoves),
        ("averagemoves", AverageMoves), ("totalmoves", "totalMoves"), ("totalwinmoves", "totalWinMoves"),
    ];

    public override void AddPlayerStatsToDictionary(IDictionary<string, object> data)
    {
        base.AddPlayerStatsToDictionary(data);
        data["stat_totalgamesdealt"] = numGamesEverStarted;
        data["stat_totalgameslost"] = numGamesEverLost;
        // No record holds this sum, so it is added up from the records that cover both modes.
        data["stat_totalwinsandlosses"] = ValueOf(Wins, "") + ValueOf(Losses, "");
        data["stat_totalwintime"] = GetRecord<AverageRecord>(AverageTime)!.sum;
        Add(playerData, "");
        Add(modeData, StandardMode);
        Add(modeData, HardMode);

        // With "_standard" the entry "wins" becomes "stat_standard_wins"; with an empty mode
        // "totalwins" becomes "stat_totalwins".
        void Add((string Key, string Record)[] entries, string mode)
        {
            var prefix = "stat" + mode;
            // An average is tried first, and what is not one must be a single int. The cast to
            // object keeps the two branches from being converted to a common number type, so ints
            // are boxed as ints.
            foreach (var (key, record) in entries)
                data[$"{prefix}_{key}"] = GetRecord<AverageRecord>(record + mode) is { } average ? (object)average.value : ValueOf(record, mode);
        }
    }
}
