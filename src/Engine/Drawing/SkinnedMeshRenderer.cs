using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// Draws a mesh that bends with its bones, for cameras with an angle of view. It consists of flat pieces, two triangles each that
/// follow one another, and nearer pieces cover farther ones.
/// </summary>
public sealed class SkinnedMeshRenderer : MeshRenderer
{
    Matrix4x4[] poses = [];
    Vector3[] bent = [];

    /// <summary>In the order in which the mesh numbers them.</summary>
    public Transform[] Bones { get; set; } = [];

    /// <summary>Where the light comes from; pieces that face another way are darker. Without it all are equally bright.</summary>
    public Vector3 Light { get; set; }

    public override void Draw(Painter painter)
    {
        if (Mesh.Exists() && Material.Exists()) painter.DrawPieces(Bend(), Mesh, Material, Color, Light);
    }

    /// <summary>The vertices in the world, as the bones lie now.</summary>
    ReadOnlySpan<Vector3> Bend()
    {
        var (vertices, weights, bindPoses) = (Mesh!.Vertices, Mesh.Weights!, Mesh.BindPoses!);
        if (bent.Length != vertices.Length) bent = new Vector3[vertices.Length];
        if (poses.Length != Bones.Length) poses = new Matrix4x4[Bones.Length];
        for (var i = 0; i < poses.Length; i++) poses[i] = bindPoses[i] * Bones[i].Matrix;
        for (var i = 0; i < bent.Length; i++)
        {
            var (first, second, share) = weights[i];
            bent[i] = Vector3.Transform(vertices[i], poses[first]);
            if (share > 0) bent[i] = Vector3.Lerp(bent[i], Vector3.Transform(vertices[i], poses[second]), share);
        }
        return bent;
    }
}
