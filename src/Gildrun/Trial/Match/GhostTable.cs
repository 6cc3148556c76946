using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>The table of a recorded game without its cards: which places are empty after each move, and what that is worth.</summary>
/// <param name="rows">The places of each row, as moves name them.</param>
sealed class GhostTable(GildrunPlayfield.Layouts layout, IReadOnlyList<int[]> rows)
{
    const int LoneCards = 4;

    readonly Stack<KTRMoveData> standing = new();
    int moves;

    public int Score { get; private set; }

    /// <summary>What is on the table when all cards have left it, before few moves and little time add to it.</summary>
    public int FullScore => GameLogic.SCORE_PER_MATCH * (KTRCard.allRanks.Length * GildrunPlayfield.supportedSuits.Length + LoneCards) / 2
        + GameLogic.CalcRowClearBonus(0, rows.Count);

    public void Play(KTRMoveData move)
    {
        moves++;
        if (move.isUndo) standing.TryPop(out _);
        else standing.Push(move);

        var matches = standing.Where(static made => made.type == (int)GameLogic.MoveType.Match).ToArray();
        var empty = matches.SelectMany(static match => (int[])[match.fromStackIdx, match.toStackIdx]).ToHashSet();
        var cleared = rows.Count(row => Array.TrueForAll(row, empty.Contains));
        Score = matches.Length * GameLogic.SCORE_PER_MATCH + GameLogic.CalcRowClearBonus(0, cleared);
        if (cleared == rows.Count) Score = GameLogic.CalcFinalScore(Score, moves, (int)move.gameplayTimestamp, layout);
    }
}
