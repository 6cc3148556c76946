namespace Gildrun.Celebrations;

/// <summary>A figure and what it dances.</summary>
/// <param name="loopAnimationForTime">For how long, in seconds; 0 for the whole clip, unless that is very long.</param>
/// <param name="modelYRotation">How it is turned, in degrees.</param>
public sealed record Dancer(
    Template<KTRWinningAnimationRigged3DModelController> template, Clip animationToPlay, float loopAnimationForTime = 0, float modelYRotation = 0)
{
    const float LongestDance = 9;

    public float animationDuration => loopAnimationForTime > 0 ? loopAnimationForTime : MathF.Min(animationToPlay.Length, LongestDance);
}
