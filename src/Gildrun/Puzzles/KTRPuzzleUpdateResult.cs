namespace Gildrun.Puzzles;

/// <summary>What a win has done for the player's picture.</summary>
public sealed class KTRPuzzleUpdateResult
{
    public bool pieceAdded { get; init; }
    public int pieceAddedIndex { get; init; }

    /// <summary>The picture that got the piece. If that was its last one, the player has begun another by now.</summary>
    public KTRPuzzleProgress? puzzleProgress { get; init; }
}
