namespace Gildrun.Events;

/// <summary>A kind of flower: the cells that it covers, and its picture, a part of which lies in each of them.</summary>
public sealed class KTRRoyalGardenShape
{
    readonly string picture;
    readonly Dictionary<GridPosition, Sprite> parts = [];

    /// <param name="cells">The rows of its smallest rectangle: a letter where it grows, a dot where it leaves room.</param>
    public KTRRoyalGardenShape(char letter, string picture, params string[] cells)
    {
        (this.letter, this.picture) = (letter, picture);
        size = new(cells[0].Length, cells.Length);
        this.cells = [.. from x in Enumerable.Range(0, size.x) from y in Enumerable.Range(0, size.y) where cells[y][x] != '.' select new GridPosition(x, y)];
    }

    /// <summary>Stands for it in the drawing of a garden.</summary>
    public char letter { get; }

    /// <summary>Its cells, column by column, within the rectangle of this size.</summary>
    public IReadOnlyList<GridPosition> cells { get; }
    public GridPosition size { get; }

    /// <summary>Others go round a corner.</summary>
    public bool IsRectangle => cells.Count == size.x * size.y;

    // One that goes round a corner would be another flower in the mirror.
    public GardenSymmetryTypes mirrorDirections => IsRectangle ? GardenSymmetryTypes.Any : GardenSymmetryTypes.None;

    public Sprite progressViewSprite => GardenPictures.Load(picture);

    /// <summary>What grows in one of its cells. The point by which it is placed is the middle of the whole flower.</summary>
    public Sprite PartAt(GridPosition cell)
    {
        if (parts.TryGetValue(cell, out var known) && known.Exists()) return known;

        var area = new Rect(cell.x * GardenPictures.PixelsPerCell, (size.y - 1 - cell.y) * GardenPictures.PixelsPerCell, GardenPictures.PixelsPerCell, GardenPictures.PixelsPerCell);
        var middle = new Vector2(size.x, size.y) * GardenPictures.PixelsPerCell / 2;
        return parts[cell] = new(progressViewSprite.Texture, area, (middle - area.Min) / GardenPictures.PixelsPerCell, pixelsPerUnit: GardenPictures.PixelsPerCell);
    }
}
