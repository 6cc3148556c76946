namespace Gildrun.Celebrations;

/// <summary>Walks around a polygon, or draws a star when points are passed over.</summary>
public sealed class KTRWinningAnimationPathShape(int sideCount, int skipCount) : KTRWinningAnimationPath
{
    protected override Vector2[] MakePath() => GenerateCirclePath(sideCount, 90);
    protected override int GetStep(int point) => skipCount;
}
