using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Shines around a card, from behind it.</summary>
public sealed class KTRHintCardGlow : Component
{
    const string GLOW_NAME = "HintGlow";

    public MeshRenderer glowRenderer { get; private set; } = null!;

    public static KTRHintCardGlow CreateHintCardGlow(Material glowMaterial, SceneObject? parent = null)
    {
        var glow = new SceneObject(GLOW_NAME, parent);
        return glow.Add<KTRHintCardGlow>(made => made.glowRenderer = glow.Add<MeshRenderer>(renderer =>
            (renderer.Material, renderer.Mesh) = (glowMaterial, KTRUtil.CreateSimpleQuadMesh(1, 1, new(0, 0, 1, 1)))));
    }
}
