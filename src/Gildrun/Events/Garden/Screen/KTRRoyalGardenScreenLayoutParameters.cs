namespace Gildrun.Events;

/// <summary>How much room the garden leaves for what stands around it. Heights and widths are units of the canvas.</summary>
public sealed record KTRRoyalGardenScreenLayoutParameters(
    float minHeaderAreaHeight, float maxHeaderAreaHeight, float minFooterAreaHeight, float maxFooterAreaHeight, float minSidePanelAreaWidth, float maxSidePanelAreaWidth)
{
    /// <summary>For the hedge, in cells on either side.</summary>
    public const float boardMargin = 0.4f;

    /// <summary>Above the hedge, in cells.</summary>
    public const float moveCounterWorldSpaceHeight = 1;
}
