namespace Gildrun.Game;

// The score is never kept: it always follows from what has left the table.
public sealed partial class GameLogic
{
    public const int SCORE_PER_MATCH = 50;
    const int SCORE_PER_KING = 50;
    const int MAX_MOVE_BONUS = 50_000;
    const int MIN_BONUS_MOVES = 15;
    const int MIN_BONUS_MOVES_DOUBLE_DIAMOND = 16;
    const int MAX_BONUS_MOVES = 100;
    const int MAX_TIME_BONUS = 25_000;
    const int MIN_BONUS_TIME = 10;
    const int MAX_BONUS_TIME = 120;

    /// <summary>For the first cleared row, the second, and so on; further ones count like the last.</summary>
    static readonly int[] SCORE_PER_ROW = [500, 1000, 1500, 2000, 3000, 5000, 10_000];

    public int CalculateGameScore()
    {
        var kings = 0;
        foreach (var card in playfield.foundation.cards)
            if (card.rank == Rank.King) kings++;
        var pairs = (playfield.foundation.cards.Count - kings) / 2;
        return kings * SCORE_PER_KING + pairs * SCORE_PER_MATCH + CalcRowClearBonus(0, RowsCleared());
    }

    /// <summary>What a won game is worth: few moves and little time add to the score of the table.</summary>
    public static int CalcFinalScore(int currScore, int moves, int time, GildrunPlayfield.Layouts layout) =>
        currScore + CalcMoveBonus(moves, layout) + CalcTimeBonus(time);

    public static int CalcMoveBonus(int moves, GildrunPlayfield.Layouts layout) =>
        CalcBonus(MAX_MOVE_BONUS, moves, layout == GildrunPlayfield.Layouts.DoubleDiamond ? MIN_BONUS_MOVES_DOUBLE_DIAMOND : MIN_BONUS_MOVES, MAX_BONUS_MOVES);

    public static int CalcTimeBonus(int time) => CalcBonus(MAX_TIME_BONUS, time, MIN_BONUS_TIME, MAX_BONUS_TIME);

    /// <summary>What the rows between two counts of cleared ones are worth.</summary>
    public static int CalcRowClearBonus(int rowsClearedBefore, int rowsClearedAfter)
    {
        var bonus = 0;
        for (var i = Math.Min(rowsClearedBefore, rowsClearedAfter); i < Math.Max(rowsClearedBefore, rowsClearedAfter); i++)
            bonus += SCORE_PER_ROW[Math.Min(i, SCORE_PER_ROW.Length - 1)];
        return bonus;
    }

    public bool IsRowCleared(int argRowIndex) =>
        argRowIndex >= 0 && Array.TrueForAll(playfield.tableauRows[argRowIndex], static tableau => tableau.IsEmpty);

    public int RowsCleared()
    {
        var cleared = 0;
        for (var i = 0; i < playfield.tableauRows.Length; i++)
            if (IsRowCleared(i)) cleared++;
        return cleared;
    }

    /// <summary>All of it up to one value, nothing from another one on.</summary>
    static int CalcBonus(int most, int value, int wholeUpTo, int nothingFrom)
    {
        var share = (Math.Clamp(value, wholeUpTo, nothingFrom) - wholeUpTo) / (float)(nothingFrom - wholeUpTo);
        return (int)MathF.Round(most * (1 - share));
    }
}
