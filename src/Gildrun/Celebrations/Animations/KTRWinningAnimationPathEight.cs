namespace Gildrun.Celebrations;

/// <summary>Walks along an eight that crosses itself in the middle.</summary>
public sealed class KTRWinningAnimationPathEight : KTRWinningAnimationPath
{
    // The points to the left and the right are only left, by the cards that begin there.
    static readonly int[] customPathSkip = [1, 4, 1, 4, -1, -1, 1, 1];

    protected override Vector2[] MakePath() => GenerateCirclePath(8, 90);
    protected override int GetStep(int point) => customPathSkip[point];
}
