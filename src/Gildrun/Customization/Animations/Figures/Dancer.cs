namespace Gildrun.Customization;

/// <summary>A figure and what it dances.</summary>
/// <param name="loopAnimationForTime">For how long, in seconds; 0 for the whole clip.</param>
/// <param name="modelYRotation">How it is turned, in degrees.</param>
public sealed record Dancer(
    Template<KTRWinningAnimationRigged3DModelController> template, Clip animationToPlay, float loopAnimationForTime = 0, float modelYRotation = 0);
