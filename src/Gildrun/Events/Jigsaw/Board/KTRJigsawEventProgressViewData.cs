using Gildrun.Puzzles;

namespace Gildrun.Events;

/// <summary>The pieces of one picture. Each is cut when it is first seen, and anew for another size of the window.</summary>
sealed class KTRJigsawEventProgressViewData(KTRJigsawPuzzleData puzzleData, KTRJigsawPuzzleAssets assets, SceneObject container, Action<int> pressed)
{
    const float holdingAreaSpacingRatio = 1.05f;

    readonly KTRJigsawWorldSpaceButton2D?[] pieceObjects = new KTRJigsawWorldSpaceButton2D[puzzleData.GetNumberOfPieces()];

    PuzzlePicture? cutter;
    Rect board;

    public KTRJigsawPuzzleData puzzleData { get; } = puzzleData;

    /// <summary>That of a piece that lies loose.</summary>
    public float HoldingSize { get; private set; }

    float PieceSize => board.Width / puzzleData.shape.numPuzzlePieceCols;

    /// <param name="slot">The room of a piece that lies loose.</param>
    public void Fit(Rect area, Vector2 slot)
    {
        board = area;
        HoldingSize = MathF.Min(MathF.Min(slot.X, slot.Y) / (holdingAreaSpacingRatio * PieceCutter.PIECE_OVERLAP_RATIO), PieceSize);
    }

    /// <summary>Cuts all that is seen in another size.</summary>
    /// <param name="scale">Pixels of a unit.</param>
    public void Draw(float scale)
    {
        Free();
        cutter = assets.Draw(puzzleData.shape, board.Width * scale);
        for (var piece = 0; piece < pieceObjects.Length; piece++) pieceObjects[piece].OrNull()?.Show(cutter.DrawPiece(piece));
    }

    /// <summary>The places of all pieces; belongs to whoever asks.</summary>
    public Texture DrawGround() => cutter!.DrawPieces([]);

    public KTRJigsawWorldSpaceButton2D GetPieceObject(int piece)
    {
        if (pieceObjects[piece] is { } known) return known;

        var made = pieceObjects[piece] = new SceneObject($"Piece {piece}", container).Add<KTRJigsawWorldSpaceButton2D>();
        made.onPointerDownEvent.Add(_ => pressed(piece));
        made.Show(cutter!.DrawPiece(piece));
        return made;
    }

    public PiecePose GetPuzzleTargetPose(int piece)
    {
        var (row, column) = puzzleData.shape.PlaceOf(piece);
        return new(new(board.Left + (column + 0.5f) * PieceSize, board.Top - (row + 0.5f) * PieceSize), PieceSize, 0);
    }

    /// <summary>Shows the pieces that have found their places, or none.</summary>
    public void ShowPlacedPieces(bool areShown)
    {
        for (var piece = 0; piece < pieceObjects.Length; piece++)
        {
            var isShown = areShown && puzzleData.completedPieceList.Contains(piece);
            if (!isShown)
            {
                pieceObjects[piece].OrNull()?.Object.Active = false;
                continue;
            }
            var shown = GetPieceObject(piece);
            shown.Object.Active = true;
            shown.SetInteractable(false);
            shown.Lift(false);
            GetPuzzleTargetPose(piece).Apply(shown.Transform);
        }
    }

    public void Free() => cutter?.Dispose();
}
