/*
 * Checks that drawn puzzle pieces fit together: the full set leaves no hole, and leaving out any
 * one piece opens a hole of about its own size.
 */
using Gildrun.Puzzles;

namespace Gildrun.Tests.Puzzles;

public sealed class PieceCutterTests
{
    // Neighbours share one edge, in whatever grid they lie.
    [Theory]
    [InlineData(3, 3)]
    [InlineData(4, 6)]
    [InlineData(9, 9)]
    public void All_pieces_together_cover_the_picture_and_each_one_is_needed(int rows, int columns)
    {
        var shape = new KTRPuzzleShape(rows, columns);
        var all = Enumerable.Range(0, shape.numPieces).ToArray();
        var size = new Vector2(columns, rows) * 40;
        Assert.Equal(0, CountHoles(all));
        // A cell has 40 x 40 = 1600 pixels; the range leaves room for the curved edges.
        Assert.All(all, piece => Assert.InRange(CountHoles([.. all.Where(other => other != piece)]), 1100, 2200));

        int CountHoles(int[] pieces)
        {
            var drawn = new Texture(1, 1);
            drawn.CopyFrom(PieceCutter.Draw(shape, pieces, Texture.White, new(0, 0, 1, 1), size));
            var holes = 0;
            // Reads the fourth byte of each pixel, its alpha.
            for (var i = 3; i < drawn.Pixels.Length; i += 4)
                if (drawn.Pixels[i] < 160) holes++;
            return holes;
        }
    }
}
