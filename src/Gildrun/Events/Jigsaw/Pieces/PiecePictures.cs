/*
 * Draws the given pieces as sprites of their own and owns their textures, so whoever makes it must
 * dispose of it once the sprites are no longer shown.
 */
using Gildrun.Puzzles;

namespace Gildrun.Events;

/// <summary>Pieces of the present week, each drawn alone.</summary>
sealed class PiecePictures : IDisposable
{
    const float Resolution = 256;

    public PiecePictures(IReadOnlyList<(int Puzzle, int Piece)> pieces)
    {
        var week = KTRJigsawEventsManager.instance.activeEvent!;
        // Grouping cuts each picture only once, but changes the order: (0, 4), (1, 2), (0, 7)
        // comes out as (0, 4), (0, 7), (1, 2).
        Sprites = [.. pieces.GroupBy(static piece => piece.Puzzle).SelectMany(group =>
        {
            var shape = week.puzzleData[group.Key].shape;
            using var picture = week.GetPuzzleAssetsForIndex(group.Key).Draw(shape, Resolution / PieceCutter.PIECE_OVERLAP_RATIO * shape.numPuzzlePieceCols);
            // ToArray draws at once; a lazy query would run after the picture has been disposed
            // of.
            return group.Select(piece => new Sprite(picture.DrawPiece(piece.Piece))).ToArray();
        })];
    }

    public IReadOnlyList<Sprite> Sprites { get; }

    public void Dispose()
    {
        foreach (var sprite in Sprites) sprite.Texture.Destroy();
    }
}
