using Engine.Drawing;
using Engine.Interface;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Motion;

/// <summary>Shows the particles of its object at its place on a canvas.</summary>
public sealed class ParticlePicture : Graphic
{
    Particles? particles;

    public ParticlePicture() => TakesHits = false;

    public Texture? Texture { get; set => Show(ref field, value); }

    protected internal override void Draw(Painter painter, Color color)
    {
        particles ??= Get<Particles>();
        particles?.Draw(painter, Transform.Matrix, Texture, Material, color);
    }
}
