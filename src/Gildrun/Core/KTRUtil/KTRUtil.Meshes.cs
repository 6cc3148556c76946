namespace Gildrun.Core;

public static partial class KTRUtil
{
    /// <summary>An upright rectangle round the origin that shows a part of its texture, given in fractions.</summary>
    public static Mesh CreateSimpleQuadMesh(float width, float height, Rect coordinates)
    {
        float right = width / 2, top = height / 2;
        return new()
        {
            Vertices = [new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
            Coordinates = [coordinates.Min, new(coordinates.Left, coordinates.Top), coordinates.Max, new(coordinates.Right, coordinates.Bottom)],
        };
    }
}
