/*
 * Throws suit signs out of the four edges of a card while a glow swells and fades behind them.
 * EmitSuitParticleCloud starts one glow and several signs for each edge; from then on tweeners
 * drive them. Glow and signs are quads from one pool, and the end of a quad's last fade returns
 * it, so nothing may hold on to it after that.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

/// <summary>Suit signs that burst out of all edges of a card, over a glow.</summary>
public sealed class KTRSuitParticleCloud : Component
{
    static readonly Color RED_GLOW_COLOR = new(1, 0, 0, 0.9f);
    static readonly Color BLACK_GLOW_COLOR = new(0, 0, 0, 0.9f);

    const float GlowDepth = 175;
    const float GlowShare = 0.4f;
    const float CountGrowth = 0.7f;

    /// <summary>By the number of the suit.</summary>
    public Texture[] suitIcons = [];
    public Texture glow = null!;

    /// <summary>The height of the glow in that of the card, and what its width has more.</summary>
    public Vector2 glowScale = Vector2.One;

    readonly KTRPool<MeshRenderer> particlePool;

    public KTRSuitParticleCloud() => particlePool = new(AddQuad,
        fetch: static quad => quad.Object.Active = true, release: static quad => quad.Object.Active = false);

    /// <param name="size">Of the card.</param>
    /// <param name="seconds">How long a sign flies.</param>
    /// <param name="scale">Larger clouds have more signs, and reach farther.</param>
    public void EmitSuitParticleCloud(Suit suit, Vector2 size, float seconds, float scale)
    {
        // The glow needs this time twice, to come and to go: for 1 second 0.44 + 0.44 = 0.88,
        // while signs last 0.8 to 1.1.
        ShowGlow(suit, size, seconds * 1.1f * GlowShare);
        var growth = (scale - 1) * CountGrowth + 1;
        foreach (var side in (Vector2[])[Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX])
        {
            var fewest = side.X == 0 ? 3 : 5;
            // The bounds are cut to whole numbers after growing: scale 2 gives growth 1.7, so 5
            // and 6 above and below, 8 and 10 at the sides.
            var count = Dice.Next((int)(growth * fewest), (int)(growth * (fewest + 1)));
            for (var i = 0; i < count; i++) EmitSign(suit, side, size, Dice.Next(seconds * 0.8f, seconds * 1.1f), growth, scale);
        }
    }

    void ShowGlow(Suit suit, Vector2 size, float seconds)
    {
        // The width is multiplied by both parts: a card of 2 by 3 with a glowScale of (1.1, 1.5)
        // gets a glow of 3.3 by 4.5.
        var light = Fetch(glow, new(0, 0, GlowDepth), new(size.X * glowScale.X * glowScale.Y, size.Y * glowScale.Y));
        var color = KTRCard.GetStandardColorForSuit(suit) == KTRCard.SuitColor.Red ? RED_GLOW_COLOR : BLACK_GLOW_COLOR;
        new KTRVertexColorTweener(color.WithAlpha(0), color, light.Mesh, new(seconds, 0, Easing.IOSEaseOut, () =>
            new KTRVertexColorTweener(color, color.WithAlpha(0), light.Mesh, new(seconds, 0, Easing.IOSEaseOut, () => particlePool.Return(light))).Start())).Start();
    }

    // Along its side it begins and ends anywhere; outwards it flies to a distance.
    void EmitSign(Suit suit, Vector2 side, Vector2 card, float seconds, float growth, float scale)
    {
        var longest = MathF.Max(card.X, card.Y);
        var size = longest * Dice.Next(0.15f, 0.24f) * growth;
        var outwards = longest * Dice.Next(0.17f, 0.24f) * scale;
        var along = Vector2.Abs(new(side.Y, side.X));
        // Half a sign inside the edge, and shortened along it by a whole sign, so that the sign
        // starts fully within the card.
        var start = side * (card - new Vector2(size)) / 2 + PlaceAlong(-size);
        var end = side * (card / 2 + new Vector2(outwards)) + PlaceAlong(0);
        // As far out as the end, so the sign slows down outwards; its own random place along the
        // edge bends the path.
        var control = side * (card / 2 + new Vector2(outwards)) + PlaceAlong(size);

        // Suits count from 1 here and icons from 0, so a suit numbered 0 has no icon and would
        // throw.
        var sign = Fetch(suitIcons[(int)suit - 1], new(start, 0), new(size));
        new KTRBezierCurvePositionTweener(new(new(start, 0), new(control, 0), new(end, 0)), sign.Transform, new(seconds)).Start();
        new KTRVertexColorTweener(Color.White, Color.White.WithAlpha(0), sign.Mesh,
            new(seconds, 0, Easing.IOSEaseInOut, () => particlePool.Return(sign))).Start();

        Vector2 PlaceAlong(float wider) => along * (card + new Vector2(wider)) * Dice.Next(-0.5f, 0.5f);
    }

    MeshRenderer Fetch(Texture texture, Vector3 place, Vector2 size)
    {
        var quad = particlePool.Fetch();
        quad.Material!.Texture = texture;
        (quad.Transform.LocalPosition, quad.Transform.LocalScale) = (place, new(size, 1));
        return quad;
    }

    /// <summary>
    /// Each quad needs a mesh and material of its own, since colours and textures are changed for
    /// one quad at a time.
    /// </summary>
    MeshRenderer AddQuad() => new SceneObject("particle", Object).Add<MeshRenderer>(static quad =>
        (quad.Mesh, quad.Material) = (KTRUtil.CreateSimpleQuadMesh(1, 1, new(0, 0, 1, 1)), new(ShaderProgram.Particle)));
}
