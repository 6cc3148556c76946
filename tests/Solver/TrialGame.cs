namespace Solver;

/// <summary>What one play of a deal has reached.</summary>
sealed class TrialGame(int rows)
{
    /// <summary>By the number of cleared rows: after how many moves, and in which pass through the stock. 0 moves: never.</summary>
    public readonly (int Moves, int Pass)[] Rows = new (int, int)[rows + 1];

    /// <summary>The two cards that were kept for each other have left together.</summary>
    public bool HasPaired;

    /// <summary>Pairs without a draw between them, and pairs of both piles.</summary>
    public int LongestRun, PileTopPairs;

    public bool IsWon => HasCleared(rows);
    public int Moves => Rows[^1].Moves;

    public bool HasCleared(int rows, int moves = int.MaxValue, int passes = int.MaxValue) =>
        Rows[rows].Moves > 0 && Rows[rows].Moves <= moves && Rows[rows].Pass <= passes;
}
