/*
 * Lists two of the four corners twice, since a point has just one step and the way passes these
 * corners in two directions.
 */
namespace Gildrun.Celebrations;

/// <summary>Writes a Z, and the same way back.</summary>
public sealed class KTRWinningAnimationPathZ : KTRWinningAnimationPath
{
    /// <summary>
    /// Added to the index of a point, these lead through 0, 2, 1, 4, 5, 3 and back to 0.
    /// </summary>
    static readonly int[] customPathSkip = [2, 3, -1, -3, 1, -2];

    protected override Vector2[] MakePath()
    {
        var corners = GenerateCirclePath(4, 45);
        var (upperRight, upperLeft, lowerLeft, lowerRight) = (corners[0], corners[1], corners[2], corners[3]);
        return [upperRight, lowerRight, lowerLeft, upperLeft, lowerLeft, upperRight];
    }

    protected override int GetStep(int point) => customPathSkip[point];
}
