/*
 * Builds the suit effects that hang on a parent object: a burst of one suit's signs with a glow
 * behind it, and a cloud of all suits. Measures are in card heights, so the caller has to scale a
 * burst to the table's cards, as GameLogic does before each one.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>Makes what suits do around a card. Sizes and speeds are card heights.</summary>
static class SuitEffects
{
    // In the order of the cards' suits.
    static readonly string[] suits = ["spade", "diamond", "club", "heart"];

    static Texture Glow => Resources.Load<Texture>("Images/Occasions/glow")!;

    public static KTRSuitParticleSystem AddBurst(SceneObject parent, Suit suit) => new SceneObject($"Burst of {suit}", parent).Add<KTRSuitParticleSystem>(burst =>
    {
        // Suits count from 1 and the array from 0, so Suit.Hearts, the fourth, takes index 3,
        // "heart". A suit of 0 would fall outside the array.
        burst.suitParticles = burst.Object.AddWorldParticles(LoadSuit(suits[(int)suit - 1]), static particles =>
        {
            (particles.Shape, particles.Radius) = (ParticleShape.Circle, 0.3f);
            (particles.StartSize, particles.StartSpeed, particles.Lifetime) = (new(0.12f, 0.24f), new(0.3f, 0.9f), new(0.6f, 1.1f));
        });
        (burst.particleEmitCountMin, burst.particleEmitCountMax) = (14, 20);
        (burst.bgFinalGlowColor, burst.bgGrowVal, burst.bgDecayVal) = (Color.White.WithAlpha(0.7f), 5, 1.5f);
        burst.bgGlowMesh = new SceneObject("Glow", burst.Object).Add<MeshRenderer>(static glow =>
            (glow.Mesh, glow.Material) = (KTRUtil.CreateSimpleQuadMesh(2.4f, 2.4f, new(0, 0, 1, 1)), new(ShaderProgram.Particle) { Texture = Glow }));
        // Comes last, when both the particles and the glow are in place.
        burst.Clear();
    });

    /// <summary>
    /// The cloud takes the coloured pictures, whereas a burst takes the plain ones and gets its
    /// colour from the caller.
    /// </summary>
    public static KTRSuitParticleCloud AddCloud(SceneObject parent) => new SceneObject("Cloud of suits", parent).Add<KTRSuitParticleCloud>(static cloud =>
        (cloud.suitIcons, cloud.glow, cloud.glowScale) = ([.. suits.Select(static suit => LoadSuit(suit + "_coloured"))], Glow, new(1.1f, 1.6f)));

    static Texture LoadSuit(string name) => Resources.Load<Texture>($"Images/Cards/suits/{name}")!;
}
