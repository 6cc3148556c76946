using System.Numerics;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>Draws a mesh, once with each of its materials.</summary>
public class MeshRenderer : Renderer
{
    bool ownsMesh, ownsMaterial;
    Matrix4x4 lastPlace;

    /// <summary>Shared with all other users of the same mesh, until <see cref="OwnMesh"/> is asked for.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            if (value == field) return;
            if (ownsMesh) field!.DestroyNow();
            ownsMesh = false;
            Show(out field, value);
        }
    }

    /// <summary>A copy that belongs to this renderer alone, made when first asked for.</summary>
    public Mesh OwnMesh
    {
        get
        {
            if (!ownsMesh) Mesh = Mesh?.Copy() ?? new Mesh();
            ownsMesh = true;
            return Mesh!;
        }
    }

    /// <summary>Shared with all other users of the same materials.</summary>
    public Material[] Materials
    {
        get;
        set
        {
            if (ownsMaterial && !value.Contains(field[0])) field[0].DestroyNow();
            ownsMaterial = false;
            Show(out field, value);
        }
    } = [];

    /// <summary>The first material.</summary>
    public Material? Material
    {
        get => Materials is [var first, ..] ? first : null;
        set => Materials = value is null ? [] : [value, .. Materials.Skip(1)];
    }

    /// <summary>A copy of the first material that belongs to this renderer alone, made when first asked for.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (!ownsMaterial) Material = Material?.Copy() ?? new Material(ShaderProgram.CutOut);
            ownsMaterial = true;
            return Materials[0];
        }
    }

    public override void Draw(Painter painter)
    {
        if (!Mesh.Exists()) return;

        ref readonly var place = ref Transform.Matrix;
        var isAtRest = place == lastPlace;
        // What has just come to a halt is drawn once more, at rest.
        if (!isAtRest) Redraw.Request();
        lastPlace = place;
        foreach (var material in Materials)
            if (material.Exists()) painter.Draw(Mesh, material, place, Color, isAtRest);
    }

    protected internal override void OnDestroyed()
    {
        if (ownsMesh) Mesh!.DestroyNow();
        if (ownsMaterial) Materials[0].DestroyNow();
    }
}
