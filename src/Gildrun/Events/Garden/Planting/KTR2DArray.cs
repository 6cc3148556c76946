/*
 * Keeps the grid in one flat array, which both indexers reach through the bounds check in IndexOf.
 */
namespace Gildrun.Events;

/// <summary>A value for each cell of a grid, row by row.</summary>
public sealed class KTR2DArray<T>(int width, int height)
{
    T[] data = new T[width * height];

    public int width { get; } = width;
    public int height { get; } = height;

    public KTR2DArray(KTR2DArray<T> copy) : this(copy.width, copy.height) => copy.data.CopyTo(data, 0);

    public T this[int x, int y]
    {
        get => data[IndexOf(x, y)];
        set => data[IndexOf(x, y)] = value;
    }

    public T this[GridPosition place]
    {
        get => this[place.x, place.y];
        set => this[place.x, place.y] = value;
    }

    public bool Contains(GridPosition place) => place is { x: >= 0, y: >= 0 } && place.x < width && place.y < height;

    public void FillArrayWithValue(T value) => Array.Fill(data, value);

    public int GetValueCount(T value) => data.Count(other => EqualityComparer<T>.Default.Equals(other, value));

    /// <summary>
    /// This is the live array and not a copy, so later changes show through it.
    /// </summary>
    public IReadOnlyList<T> GetData() => data;

    /// <summary>Takes over values for all cells; any other number of them is ignored.</summary>
    public void SetData(T[] newData)
    {
        // The array itself is kept, so the caller shares it from then on.
        if (newData.Length == data.Length) data = newData;
    }

    /// <summary>
    /// In a width of 6, (2, 1) lies at 2 + 1 * 6 = 8. Without the check, (6, 0) would silently give
    /// the cell (0, 1).
    /// </summary>
    int IndexOf(int x, int y) => Contains(new(x, y)) ? x + y * width : throw new IndexOutOfRangeException($"({x}, {y}) lies outside of {width} x {height}");
}
