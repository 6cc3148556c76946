using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Motion;

/// <summary>Shows the particles of its object in the world. Their size follows the object's own scale, not its parents'.</summary>
public sealed class ParticleRenderer : Renderer
{
    Particles? particles;

    public Material? Material { get; set => Show(out field, value); }

    public override void Draw(Painter painter)
    {
        particles ??= Get<Particles>();
        if (particles is null || particles.Count == 0) return;

        var place = Matrix4x4.CreateScale(Transform.LocalScale) * Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        place.Translation = Transform.Position;
        particles.Draw(painter, place, null, Material, Color);
    }
}
