namespace Gildrun.Events;

/// <summary>What a garden is like that is planted at random.</summary>
public sealed class KTRRoyalGardenGridSizeConfig
{
    public int width, height;

    /// <summary>From the garden definition's shapes.</summary>
    public int[] shapeIndicesAllowed = [];

    /// <summary>Counted from 1.</summary>
    public int[] tiersAllowed = [];

    /// <summary>When there are so many flowers, no more are planted; the last ones may be up to four at once.</summary>
    public int maxNumPieces;

    public int maxUniquePieces = 4;

    /// <summary>The most cells with flowers; below 1 there is no limit.</summary>
    public int totalNumFlowerSpots = -1;
}
