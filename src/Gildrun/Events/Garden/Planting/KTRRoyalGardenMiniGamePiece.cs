namespace Gildrun.Events;

/// <summary>A flower that grows over one cell or several.</summary>
public sealed class KTRRoyalGardenMiniGamePiece
{
    public List<GridPosition> positions = [];
    public int shapeIndex = -1;

    /// <summary>The upper left corner of the smallest rectangle around it.</summary>
    public GridPosition Corner => new(positions.Min(static place => place.x), positions.Min(static place => place.y));
}
