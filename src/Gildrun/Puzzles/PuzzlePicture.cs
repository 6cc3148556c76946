using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Puzzles;

/// <summary>Draws a picture of the player's in one size, whole or in pieces. What is drawn belongs to the caller.</summary>
sealed class PuzzlePicture : IDisposable
{
    // The places of the pieces that are missing can just be seen.
    const float TraceOfMissing = 0.4f;

    static readonly Color ground = Color.FromHex("#123038");

    readonly KTRPuzzleDescriptor puzzle;
    readonly Vector2 size;
    readonly Texture? art;

    public PuzzlePicture(KTRPuzzleDescriptor puzzle, Vector2 size)
    {
        (this.puzzle, this.size) = (puzzle, size);
        var side = (int)MathF.Round(size.Y / puzzle.cropSize);
        art = BackgroundOf(puzzle) is { } background ? background.DrawAsset(background.resourceName, side, side) : null;
    }

    /// <summary>The background that a picture shows, and that the player gets for it.</summary>
    public static KTRBackgroundDefinition? BackgroundOf(KTRPuzzleDescriptor puzzle) =>
        GameManager.instance.gameLogic.playCustomizationOptions.GetBackgroundForId(puzzle.imageCustomizationId);

    public Texture DrawWhole()
    {
        var whole = new RenderTexture((int)size.X, (int)size.Y);
        whole.Draw(Art, new(Vector2.Zero, size), part: puzzle.Crop);
        return whole;
    }

    /// <summary>What the player has of it.</summary>
    public Texture DrawPieces(IEnumerable<int> pieces)
    {
        var (shape, held) = (puzzle.puzzleShape, pieces.ToArray());
        var board = new RenderTexture((int)size.X, (int)size.Y);
        board.Clear(ground);
        PieceCutter.DrawEdges(board, shape, Enumerable.Range(0, shape.numPieces).Except(held), TraceOfMissing);
        var cut = PieceCutter.Draw(shape, held, Art, puzzle.Crop, size);
        board.Draw(cut, new(Vector2.Zero, size));
        cut.DestroyNow();
        return board;
    }

    /// <summary>One piece alone, with room for its tabs.</summary>
    public Texture DrawPiece(int piece) =>
        PieceCutter.DrawPiece(puzzle.puzzleShape, piece, Art, puzzle.Crop, MathF.Round(PieceCutter.AreaOf(puzzle.puzzleShape, piece, size).Width));

    public void Dispose() => art.OrNull()?.DestroyNow();

    Texture Art => art.OrNull() ?? Texture.White;
}
