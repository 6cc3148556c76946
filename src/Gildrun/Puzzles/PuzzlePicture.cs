using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Puzzles;

/// <summary>Draws the player's pictures as far as they have come. What is drawn belongs to the caller.</summary>
static class PuzzlePicture
{
    // The places of the pieces that are missing can just be seen.
    const float TraceOfMissing = 0.4f;

    static readonly Color ground = Color.FromHex("#123038");

    /// <summary>The background that a picture shows, and that the player gets for it.</summary>
    public static KTRBackgroundDefinition? BackgroundOf(KTRPuzzleDescriptor puzzle) =>
        GameManager.instance.gameLogic.playCustomizationOptions.GetBackgroundForId(puzzle.imageCustomizationId);

    /// <param name="bevels">How strongly one sees the edges of the pieces, up to 1.</param>
    /// <param name="without">A piece that is left out though the player has it.</param>
    public static Texture DrawBoard(KTRPuzzleProgress progress, Vector2 size, float bevels = 1, int? without = null)
    {
        var shape = progress.puzzleShape;
        var pieces = progress.completedPieceList.Where(piece => piece != without).ToArray();
        return Draw(progress.puzzleDescriptor, size, art =>
        {
            var board = new RenderTexture((int)size.X, (int)size.Y);
            if (pieces.Length == shape.numPieces && bevels <= 0)
            {
                board.Draw(art, new(Vector2.Zero, size), part: progress.puzzleDescriptor.Crop);
                return board;
            }
            board.Clear(ground);
            PieceCutter.DrawEdges(board, shape, Enumerable.Range(0, shape.numPieces).Except(pieces), TraceOfMissing);
            var held = PieceCutter.Draw(shape, pieces, art, progress.puzzleDescriptor.Crop, size, bevels);
            board.Draw(held, new(Vector2.Zero, size));
            held.DestroyNow();
            return board;
        });
    }

    /// <summary>The whole picture, not cut.</summary>
    public static Texture DrawWhole(KTRPuzzleDescriptor puzzle, Vector2 size)
    {
        var finished = new KTRPuzzleProgress();
        finished.InitWithPuzzleDescriptor(puzzle, setAllPiecesCompleted: true);
        return DrawBoard(finished, size, bevels: 0);
    }

    /// <summary>One piece of the picture that has this size, with room for its tabs.</summary>
    public static Texture DrawPiece(KTRPuzzleDescriptor puzzle, int piece, Vector2 size) => Draw(puzzle, size, art =>
        PieceCutter.DrawPiece(puzzle.puzzleShape, piece, art, puzzle.Crop, MathF.Round(PieceCutter.AreaOf(puzzle.puzzleShape, piece, size).Width)));

    static Texture Draw(KTRPuzzleDescriptor puzzle, Vector2 size, Func<Texture, Texture> use)
    {
        var side = (int)MathF.Round(size.Y / puzzle.cropSize);
        var art = BackgroundOf(puzzle) is { } background ? background.DrawAsset(background.resourceName, side, side) : null;
        try
        {
            return use(art ?? Texture.White);
        }
        finally
        {
            art?.DestroyNow();
        }
    }
}
