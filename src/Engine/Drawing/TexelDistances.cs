using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>How far each texel is from the nearest of a shape.</summary>
static class TexelDistances
{
    // Far away, and its square is still a number.
    const float Nowhere = 1e9f;

    /// <summary>Exact up to the given distance; beyond it only known to be farther.</summary>
    public static float[] To(ReadOnlySpan<bool> shape, int width, float farthest)
    {
        var (rows, reach) = (shape.Length / width, (int)MathF.Ceiling(farthest) + 1);
        var alongRow = new float[shape.Length];
        for (var y = 0; y < rows; y++) MeasureRow(shape.Slice(y * width, width), alongRow.AsSpan(y * width, width));

        var distances = new float[shape.Length];
        for (var y = 0; y < rows; y++)
        {
            var row = distances.AsSpan(y * width, width);
            row.Fill(Nowhere);
            for (var other = Math.Max(0, y - reach); other <= Math.Min(rows - 1, y + reach); other++)
                TakeNearer(row, alongRow.AsSpan(other * width, width), (other - y) * (other - y));
            for (var x = 0; x < width; x++) row[x] = MathF.Sqrt(row[x]);
        }
        return distances;
    }

    /// <summary>The squares of the distances to what the shape has in the same row.</summary>
    static void MeasureRow(ReadOnlySpan<bool> shape, Span<float> squares)
    {
        var steps = Nowhere;
        for (var x = 0; x < shape.Length; x++) squares[x] = steps = shape[x] ? 0 : steps + 1;
        for (var x = shape.Length - 1; x >= 0; x--)
        {
            steps = MathF.Min(squares[x], steps + 1);
            squares[x] = steps * steps;
        }
    }

    static void TakeNearer(Span<float> nearest, ReadOnlySpan<float> squares, float rise)
    {
        var several = MemoryMarshal.Cast<float, Vector<float>>(nearest);
        var others = MemoryMarshal.Cast<float, Vector<float>>(squares);
        for (var i = 0; i < several.Length; i++) several[i] = Vector.Min(several[i], others[i] + new Vector<float>(rise));
        for (var i = several.Length * Vector<float>.Count; i < nearest.Length; i++) nearest[i] = MathF.Min(nearest[i], squares[i] + rise);
    }
}
