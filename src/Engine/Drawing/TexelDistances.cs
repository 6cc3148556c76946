namespace Engine.Drawing;

/// <summary>
/// How far each texel is from the nearest of a shape. Each of them asks others at ever smaller steps which one is the nearest they know.
/// </summary>
static class TexelDistances
{
    const int None = -1;
    const float LeastDistance = 2;

    /// <summary>Exact enough up to the given distance.</summary>
    public static float[] To(ReadOnlySpan<bool> shape, int width, float farthest)
    {
        var (nearest, next) = (new int[shape.Length], new int[shape.Length]);
        for (var i = 0; i < nearest.Length; i++) nearest[i] = shape[i] ? Pack(i % width, i / width) : None;

        var rounds = (int)MathF.Ceiling(MathF.Log2(MathF.Max(farthest, LeastDistance) + 1));
        for (var step = 1 << rounds - 1; step > 0; step /= 2)
        {
            Ask(nearest, next, width, step, 0);
            Ask(next, nearest, width, 0, step);
        }
        var distances = new float[nearest.Length];
        for (var i = 0; i < distances.Length; i++) distances[i] = MathF.Sqrt(Square(i % width, i / width, nearest[i]));
        return distances;
    }

    static void Ask(int[] known, int[] result, int width, int stepX, int stepY)
    {
        var (height, way) = (known.Length / width, stepY * width + stepX);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var at = y * width + x;
                var best = known[at];
                if (x >= stepX && y >= stepY) best = Nearer(x, y, best, known[at - way]);
                if (x + stepX < width && y + stepY < height) best = Nearer(x, y, best, known[at + way]);
                result[at] = best;
            }
        }
    }

    static int Nearer(int x, int y, int one, int other) => Square(x, y, other) < Square(x, y, one) ? other : one;

    static float Square(int x, int y, int texel)
    {
        if (texel == None) return float.PositiveInfinity;

        var (right, up) = (x - (texel & 0xFFFF), y - (texel >> 16));
        return right * right + up * up;
    }

    static int Pack(int x, int y) => y << 16 | x;
}
