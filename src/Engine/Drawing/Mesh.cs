using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>
/// Triangles with what lies at their corners. Clockwise ones face the viewer. Arrays are used as they are, so a value
/// can be changed in place; setting the array again shows the change.
/// </summary>
public sealed class Mesh : EngineObject
{
    Bounds? bounds;
    readonly MeshSide front = new(front: true), back = new(front: false);
    bool isReshaped = true;

    public Vector3[] Vertices
    {
        get;
        set
        {
            field = value;
            bounds = null;
            Reshape();
        }
    } = [];

    /// <summary>Three vertices for each triangle.</summary>
    public ushort[] Triangles
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = [];

    /// <summary>One for each vertex, or none: white then.</summary>
    public Color[]? Colors
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    }

    /// <summary>Places in the texture, as fractions from its lower left.</summary>
    public Vector2[]? Coordinates
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    public Vector2[]? Coordinates2 { get; set; }
    public Vector2[]? Coordinates3 { get; set; }
    public Vector2[]? Coordinates4 { get; set; }
    public Vector3[]? Normals { get; set; }
    public Vector4[]? Tangents { get; set; }

    /// <summary>For a <see cref="SkinnedMeshRenderer"/>: how each vertex hangs on the bones.</summary>
    public BoneWeight[]? Weights { get; set; }

    /// <summary>For a <see cref="SkinnedMeshRenderer"/>: takes the vertices as they are into each bone.</summary>
    public Matrix4x4[]? BindPoses { get; set; }

    /// <summary>The box around all vertices, or the one that was set.</summary>
    public Bounds Bounds
    {
        get => bounds ??= Measure();
        set => bounds = value;
    }

    public Mesh Copy() => new()
    {
        Name = Name,
        Vertices = [.. Vertices],
        Triangles = [.. Triangles],
        Colors = (Color[]?)Colors?.Clone(),
        Coordinates = (Vector2[]?)Coordinates?.Clone(),
        Coordinates2 = (Vector2[]?)Coordinates2?.Clone(),
        Coordinates3 = (Vector2[]?)Coordinates3?.Clone(),
        Coordinates4 = (Vector2[]?)Coordinates4?.Clone(),
        Normals = (Vector3[]?)Normals?.Clone(),
        Tangents = (Vector4[]?)Tangents?.Clone(),
        Weights = (BoneWeight[]?)Weights?.Clone(),
        BindPoses = (Matrix4x4[]?)BindPoses?.Clone(),
        bounds = bounds,
    };

    internal bool HasOneColor => Colors is null || !Colors.AsSpan().ContainsAnyExcept(Colors[0]);

    /// <summary>The triangles that face one way.</summary>
    internal MeshSide Side(bool isFront)
    {
        if (isReshaped)
        {
            front.Follow(this);
            back.Follow(this);
            isReshaped = false;
        }
        return isFront ? front : back;
    }

    void Reshape()
    {
        isReshaped = true;
        Redraw.Request();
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
}
