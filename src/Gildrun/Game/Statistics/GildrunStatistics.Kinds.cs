/*
 * Lists the records that are kept of finished games. A row in kinds joins a name with a function
 * that creates the record and, where there is one, a function that draws its value from a
 * FinishedGame. The row also decides how the values are gathered, for example as a sum, an average
 * or the lowest.
 */
namespace Gildrun.Game;

public sealed partial class GildrunStatistics
{
    /// <summary>
    /// These names lack the mode: the menu adds it to get the key of a record, as in AverageScore +
    /// HardMode.
    /// </summary>
    public const string AverageScore = "avgScore";
    public const string AverageTime = "avgTime";
    public const string AverageMoves = "avgMoves";

    const string Wins = "wins";
    const string Losses = "losses";
    const string WinsNoUndo = "winsNoUndo";
    const string BestScore = "bestScore";
    const string BestTime = "bestTime";
    const string BestMoves = "bestMoves";
    const string CurrentStreak = "currWinStreak";
    const string BestStreak = "bestWinStreak";

    /// <summary>Saves know the names. What has no value is not fed by every won game.</summary>
    static readonly Kind[] kinds =
    [
        new(Wins, Sum, static _ => 1),
        new(Losses, Sum),
        new(WinsNoUndo, Sum, static game => game.Undos == 0 ? 1 : 0),
        new("winsNoHints", Sum, static game => game.Hints == 0 ? 1 : 0),
        new(BestTime, static key => new MinimumTimeRecord(key), static game => game.Time),
        new(AverageTime, static key => new AverageTimeRecord(key), static game => game.Time),
        new("worstTime", static key => new MaximumTimeRecord(key), static game => game.Time),
        new("totalTime", SumOfTimes, static game => game.Time, CountsLostGames: true),
        new("totalWinTime", SumOfTimes, static game => game.Time),
        new(BestMoves, Lowest, static game => game.Moves),
        new(AverageMoves, Average, static game => game.Moves),
        new("totalMoves", Sum, static game => game.Moves, CountsLostGames: true),
        new("totalWinMoves", Sum, static game => game.Moves),
        new(BestScore, Highest, static game => game.Score),
        new(AverageScore, Average, static game => game.Score),
        new("worstScore", Lowest, static game => game.Score),
        new("totalWinScore", Sum, static game => game.Score),
        new(CurrentStreak, static key => new IntRecord(key)),
        new(BestStreak, Highest),
        // Once meant for cards; it has always held moves.
        new("worstCardsLeft", Lowest, static game => game.Moves),
        new("averageHints", Average, static game => game.Hints),
        new("totalHints", Sum, static game => game.Hints, CountsLostGames: true),
        new("totalWinHints", Sum, static game => game.Hints),
        new("averageUndos", Average, static game => game.Undos),
        new("totalUndos", Sum, static game => game.Undos, CountsLostGames: true),
        new("totalWinUndos", Sum, static game => game.Undos),
    ];

    /// <summary>
    /// Counts are sums, too: a game adds 1 to the wins, and 1 or 0 to those without undo.
    /// </summary>
    static Record Sum(string key) => new CumulativeRecord(key);
    static Record SumOfTimes(string key) => new CumulativeTimeRecord(key);
    static Record Average(string key) => new AverageRecord(key);
    static Record Lowest(string key) => new MinimumRecord(key);
    static Record Highest(string key) => new MaximumRecord(key);

    /// <summary>
    /// Create gets a key, so that each mode can have a record of its own. CountsLostGames marks the
    /// totals of time, moves, hints and undos; their twins for won games use the same value and
    /// leave it false.
    /// </summary>
    sealed record Kind(string Name, Func<string, Record> Create, Func<FinishedGame, int>? Value = null, bool CountsLostGames = false);

    readonly record struct FinishedGame(int Score, int Time, int Moves, int Undos, int Hints)
    {
        /// <summary>
        /// The time is cut to a whole number, so 59.9 counts as 59. The score is not taken from the
        /// state, so the caller has to bring it.
        /// </summary>
        public FinishedGame(GildrunGameLogicState state, int score)
            : this(score, (int)state.gameplayTimer.time, state.movesMade, state.undosUsed, state.hintsUsed) { }
    }
}
