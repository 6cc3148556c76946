namespace Gildrun.Customization;

/// <summary>Walks around a polygon, or draws a star when points are passed over.</summary>
public sealed class KTRWinningAnimationPathShape(int sideCount, int skipCount) : KTRWinningAnimationPath
{
    // The edges of a star lie close together, and the more so the more there are.
    protected override float HighestCard => sideCount > 5 ? 0.1f : 0.16f;

    protected override Vector2[] MakePath() => GenerateCirclePath(sideCount, 90);
    protected override int GetStep(int point) => skipCount;
}
