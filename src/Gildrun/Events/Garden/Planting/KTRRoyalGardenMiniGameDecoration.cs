namespace Gildrun.Events;

/// <summary>A path or an ornament that appears when all flowers are found.</summary>
public sealed class KTRRoyalGardenMiniGameDecoration
{
    public GridPosition topLeftPosition;
    public int decorationIndex = -1;
}
