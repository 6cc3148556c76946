using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>
/// The triangles of a mesh that face one way, taken as upright rectangles where they form such: a picture cut out of
/// an atlas, the four strips of a frame. Skia draws those as pictures, which takes a CPU a tenth of the time of triangles.
/// </summary>
sealed class MeshSide(bool front)
{
    public readonly record struct Tile(Rect Area, Rect Coordinates);

    const int MostCorners = 48;
    const float Tolerance = 1e-4f;

    readonly List<Tile> tiles = [];
    // The texture coordinate of a point is the point times the stretch plus the offset.
    Vector2 stretch, offset;

    public bool IsEmpty { get; private set; }

    /// <summary>None when the triangles form no rectangles, or show their texture in another way than plainly stretched.</summary>
    public List<Tile> Tiles => tiles;

    /// <summary>The z that all tiles share.</summary>
    public float Depth { get; private set; }

    /// <summary>Looks at the mesh anew. Makes no garbage, because some meshes change in every frame.</summary>
    public void Follow(Mesh mesh)
    {
        tiles.Clear();
        Span<int> corners = stackalloc int[MostCorners];
        var count = FindCorners(mesh, corners);
        IsEmpty = count == 0;
        if (IsEmpty || count > MostCorners || mesh.Coordinates is null) return;

        corners = corners[..count];
        Depth = mesh.Vertices[corners[0]].Z;
        if (!IsPlainlyStretched(mesh.Vertices, mesh.Coordinates, corners)) return;

        Span<Vector2> points = stackalloc Vector2[count];
        for (var i = 0; i < count; i++) points[i] = Flat(mesh.Vertices[corners[i]]);
        Cut(points);
    }

    /// <summary>Three corners for each triangle; counts on when there is no more room.</summary>
    int FindCorners(Mesh mesh, Span<int> corners)
    {
        var count = 0;
        for (var i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            int a = mesh.Triangles[i], b = mesh.Triangles[i + 1], c = mesh.Triangles[i + 2];
            var area = Area(Flat(mesh.Vertices[a]), Flat(mesh.Vertices[b]), Flat(mesh.Vertices[c]));
            if (area == 0 || area < 0 != front) continue;

            if (count + 3 <= corners.Length) (corners[count], corners[count + 1], corners[count + 2]) = (a, b, c);
            count += 3;
        }
        return count;
    }

    bool IsPlainlyStretched(Vector3[] vertices, Vector2[] coordinates, ReadOnlySpan<int> corners)
    {
        int low = corners[0], high = low;
        foreach (var corner in corners)
        {
            if (Sum(vertices[corner]) < Sum(vertices[low])) low = corner;
            if (Sum(vertices[corner]) > Sum(vertices[high])) high = corner;
        }
        stretch = (coordinates[high] - coordinates[low]) / (Flat(vertices[high]) - Flat(vertices[low]));
        offset = coordinates[low] - Flat(vertices[low]) * stretch;
        foreach (var corner in corners)
        {
            var expected = Flat(vertices[corner]) * stretch + offset;
            if (vertices[corner].Z != Depth || !(Vector2.Distance(expected, coordinates[corner]) < Tolerance)) return false;
        }
        return true;
    }

    // Lays a grid through all corners and joins the covered cells of each row.
    void Cut(ReadOnlySpan<Vector2> points)
    {
        Span<float> columns = stackalloc float[points.Length], rows = stackalloc float[points.Length];
        int columnCount = 0, rowCount = 0;
        foreach (var point in points)
        {
            Insert(columns, ref columnCount, point.X);
            Insert(rows, ref rowCount, point.Y);
        }
        for (var y = 0; y + 1 < rowCount; y++)
        {
            var start = -1;
            for (var x = 0; x < columnCount; x++)
            {
                var isCovered = x + 1 < columnCount && Covers(points, new((columns[x] + columns[x + 1]) / 2, (rows[y] + rows[y + 1]) / 2));
                if (isCovered && start < 0) start = x;
                if (isCovered || start < 0) continue;

                var area = Rect.FromEdges(columns[start], rows[y], columns[x], rows[y + 1]);
                tiles.Add(new(area, new(area.Min * stretch + offset, area.Size * stretch)));
                start = -1;
            }
        }
        if (!IsWhole(points)) tiles.Clear();
    }

    // Slanted edges leave cells that are covered in part, which no rectangle can show.
    bool IsWhole(ReadOnlySpan<Vector2> points)
    {
        float whole = 0, covered = 0;
        for (var i = 0; i < points.Length; i += 3) whole += MathF.Abs(Area(points[i], points[i + 1], points[i + 2]));
        foreach (var tile in tiles) covered += tile.Area.Width * tile.Area.Height;
        return MathF.Abs(covered - whole) < whole * Tolerance;
    }

    static bool Covers(ReadOnlySpan<Vector2> points, Vector2 point)
    {
        for (var i = 0; i < points.Length; i += 3)
        {
            Vector2 a = points[i], b = points[i + 1], c = points[i + 2];
            var whole = Area(a, b, c);
            // A point on the edge between two triangles counts as covered.
            if (Area(a, b, point) / whole >= -Tolerance && Area(b, c, point) / whole >= -Tolerance && Area(c, a, point) / whole >= -Tolerance) return true;
        }
        return false;
    }

    static void Insert(Span<float> sorted, ref int count, float value)
    {
        var at = count;
        while (at > 0 && sorted[at - 1] > value) at--;
        if (at > 0 && sorted[at - 1] == value) return;

        sorted[at..count].CopyTo(sorted[(at + 1)..]);
        sorted[at] = value;
        count++;
    }

    // Negative for clockwise triangles.
    static float Area(Vector2 a, Vector2 b, Vector2 c) => ((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;

    static float Sum(Vector3 point) => point.X + point.Y;

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
