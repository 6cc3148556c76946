/*
 * Gives the four corners of the playfield with the clock from the upper left, drawn in by half a
 * card so that no card crosses the edge.
 */
namespace Gildrun.Celebrations;

/// <summary>Walks along the edges of the playfield.</summary>
public sealed class KTRWinningAnimationPathSquare : KTRWinningAnimationPath
{
    protected override Vector2[] MakePath()
    {
        var inset = cardRect.Size / 2;
        var (lowest, highest) = (playfieldRect.Min + inset, playfieldRect.Max - inset);
        return [new(lowest.X, highest.Y), highest, new(highest.X, lowest.Y), lowest];
    }

    protected override int GetStep(int point) => 1;
}
