using Engine.Objects;

namespace Engine.Drawing;

/// <summary>Draws a mesh with a material, or with several, one for each pass over it.</summary>
public sealed class MeshRenderer : Renderer
{
    bool ownsMesh, ownsMaterial;

    /// <summary>Shared with all other users of the same mesh, until <see cref="OwnMesh"/> is asked for.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            Show(out field, value);
            ownsMesh = false;
        }
    }

    /// <summary>Shared with all other users of the same material, until <see cref="OwnMaterial"/> is asked for.</summary>
    public Material? Material
    {
        get;
        set
        {
            Show(out field, value);
            ownsMaterial = false;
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

    /// <summary>A copy that belongs to this renderer alone, made when first asked for.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (!ownsMaterial) Material = Material?.Copy() ?? new Material(ShaderProgram.CardArt);
            ownsMaterial = true;
            return Material!;
        }
    }

    public override void Draw(Painter painter)
    {
        if (Mesh.Exists() && Material.Exists()) painter.Draw(Mesh, Material, Transform.Matrix, Color);
    }

    protected internal override void OnDestroyed()
    {
        if (ownsMesh) Mesh!.DestroyNow();
        if (ownsMaterial) Material!.DestroyNow();
    }
}
