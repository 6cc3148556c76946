namespace Gildrun.Events;

/// <summary>A cell of a garden: the column from the left and the row from the top.</summary>
public record struct GridPosition(int x, int y)
{
    // Fields, so that saved flowers hold them.
    public int x = x, y = y;

    public static GridPosition operator +(GridPosition a, GridPosition b) => new(a.x + b.x, a.y + b.y);
    public static GridPosition operator -(GridPosition a, GridPosition b) => new(a.x - b.x, a.y - b.y);
}
