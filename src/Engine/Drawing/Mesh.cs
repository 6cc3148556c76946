using System.Numerics;
using Engine.Hosting;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// Triangles with what lies at their corners. Clockwise ones face the viewer. Arrays are used as they are, so a value
/// can be changed in place; setting the array again shows the change.
/// </summary>
public sealed class Mesh : EngineObject
{
    Bounds? bounds;

    public Vector3[] Vertices
    {
        get;
        set
        {
            field = value;
            bounds = null;
            Redraw.Request();
        }
    } = [];

    /// <summary>Three vertices for each triangle.</summary>
    public ushort[] Triangles { get; set => Show(out field, value); } = [];

    /// <summary>One for each vertex, or none: white then.</summary>
    public Color[]? Colors { get; set => Show(out field, value); }

    /// <summary>Places in the texture, as fractions from its lower left.</summary>
    public Vector2[]? Coordinates { get; set => Show(out field, value); }

    public Vector2[]? Coordinates2 { get; set; }
    public Vector2[]? Coordinates3 { get; set; }
    public Vector2[]? Coordinates4 { get; set; }
    public Vector3[]? Normals { get; set; }
    public Vector4[]? Tangents { get; set; }

    /// <summary>The box around all vertices, or the one that was set.</summary>
    public Bounds Bounds
    {
        get => bounds ??= Measure();
        set => bounds = value;
    }

    public Mesh Copy()
    {
        var copy = (Mesh)MemberwiseClone();
        copy.Vertices = [.. Vertices];
        copy.bounds = bounds;
        copy.Triangles = [.. Triangles];
        copy.Colors = (Color[]?)Colors?.Clone();
        copy.Coordinates = (Vector2[]?)Coordinates?.Clone();
        copy.Coordinates2 = (Vector2[]?)Coordinates2?.Clone();
        copy.Coordinates3 = (Vector2[]?)Coordinates3?.Clone();
        copy.Coordinates4 = (Vector2[]?)Coordinates4?.Clone();
        copy.Normals = (Vector3[]?)Normals?.Clone();
        copy.Tangents = (Vector4[]?)Tangents?.Clone();
        return copy;
    }

    Bounds Measure()
    {
        if (Vertices.Length == 0) return default;

        Vector3 min = Vertices[0], max = min;
        foreach (var vertex in Vertices)
        {
            min = Vector3.Min(min, vertex);
            max = Vector3.Max(max, vertex);
        }
        return Bounds.FromCorners(min, max);
    }

    static void Show<T>(out T field, T value)
    {
        field = value;
        Redraw.Request();
    }
}
