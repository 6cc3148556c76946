/*
 * Makes the glowing quad of a hint: CreateHintCardGlow builds it under an optional parent without
 * setting a depth, and AttachTo later hangs it on a card and sets one.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Shines around a card and leaves its face free.</summary>
public sealed class KTRHintCardGlow : Component
{
    const string GLOW_NAME = "HintGlow";
    const float HINT_GLOW_Y_SCALE = 1.185f;
    const float Width = KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO * 1.063f * HINT_GLOW_Y_SCALE;

    // Before the neighbours of the card, behind dragged ones.
    const float Depth = 5;

    public MeshRenderer glowRenderer { get; private set; } = null!;

    public static KTRHintCardGlow CreateHintCardGlow(Material glowMaterial, SceneObject? parent = null)
    {
        var glow = new SceneObject(GLOW_NAME, parent);
        return glow.Add<KTRHintCardGlow>(made => made.glowRenderer = glow.Add<MeshRenderer>(renderer =>
            (renderer.Material, renderer.Mesh) = (glowMaterial, KTRUtil.CreateSimpleQuadMesh(Width, HINT_GLOW_Y_SCALE, new(0, 0, 1, 1)))));
    }

    /// <summary>
    /// The card's own depth is taken off, so the glow ends at Depth wherever an unturned, unscaled
    /// card lies: at 30 the offset is -25.
    /// </summary>
    public void AttachTo(KTRCard card)
    {
        Object.SetParent(card.Object, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (new(0, 0, Depth - card.Transform.Position.Z), Quaternion.Identity, Vector3.One);
    }
}
