namespace Gildrun.Events;

/// <summary>One garden: what grows in it, and which of its cells were watered.</summary>
public sealed partial class KTRRoyalGardenMiniGameData
{
    /// <summary>The longest side for which the screen has room.</summary>
    public const int MaxSide = 8;

    public int gridWidth { get; private set; }
    public int gridHeight { get; private set; }
    public List<KTRRoyalGardenMiniGamePiece> boardPieces { get; } = [];
    public List<KTRRoyalGardenMiniGameDecoration> boardDecorations { get; } = [];
    public KTR2DArray<bool> revealedSpots { get; private set; } = new(0, 0);
    public bool rewardCollected { get; set; }

    /// <summary>Column by column, each from the top.</summary>
    public IEnumerable<GridPosition> AllCells
    {
        get
        {
            for (var x = 0; x < gridWidth; x++)
                for (var y = 0; y < gridHeight; y++) yield return new(x, y);
        }
    }

    /// <summary>Whether anything grows here: a garden that nobody has planted yet counts as finished.</summary>
    public bool IsValid() => boardPieces.Count > 0;

    /// <summary>A garden of this size in which nothing grows and nothing is watered.</summary>
    public void Begin(int width, int height)
    {
        boardPieces.Clear();
        boardDecorations.Clear();
        (gridWidth, gridHeight, revealedSpots, rewardCollected) = (width, height, new(width, height), false);
    }

    /// <summary>The flowers themselves are shared: they never change.</summary>
    public KTRRoyalGardenMiniGameData Clone()
    {
        var copy = new KTRRoyalGardenMiniGameData
        {
            gridWidth = gridWidth, gridHeight = gridHeight, revealedSpots = new(revealedSpots), rewardCollected = rewardCollected,
        };
        copy.boardPieces.AddRange(boardPieces);
        copy.boardDecorations.AddRange(boardDecorations);
        return copy;
    }

    public KTRRoyalGardenMiniGamePiece? GetPieceAtPosition(GridPosition place) => boardPieces.Find(piece => piece.positions.Contains(place));

    public KTRRoyalGardenMiniGameDecoration? GetDecorationAtPosition(GridPosition place) =>
        boardDecorations.Find(decoration => decoration.topLeftPosition == place);

    public IEnumerable<KTRRoyalGardenMiniGamePiece> GetAllGamePiecesForShapeIndex(int shape) => boardPieces.Where(piece => piece.shapeIndex == shape);

    /// <summary>The kinds of flowers that grow here, each once.</summary>
    public IEnumerable<int> GetAllGamePieceShapeIndicesForCurrentBoard() => boardPieces.Select(static piece => piece.shapeIndex).Distinct();

    public bool IsPieceFullyRevealed(KTRRoyalGardenMiniGamePiece piece) => piece.positions.TrueForAll(place => revealedSpots[place]);

    public bool AreAllPiecesRevealed() => boardPieces.TrueForAll(IsPieceFullyRevealed);

    public bool AreAllPiecesForShapeIndexRevealed(int shape) => GetAllGamePiecesForShapeIndex(shape).All(IsPieceFullyRevealed);

    /// <summary>The cans that are needed at least.</summary>
    public int GetTotalNumBoardPiecePositions() => boardPieces.Sum(static piece => piece.positions.Count);

    /// <summary>All cells that are still covered, with a flower or without.</summary>
    public int GetNumberOfIncompleteCells() => revealedSpots.GetValueCount(false);
}
