/*
 * Defines two rains of particles, card suits and coloured paper, as templates that are built once
 * and copied for each showing. Make gives the effect one child system for each picture and colour,
 * and the children split the rate evenly. Sizes, speeds and places are shares of the playfield,
 * which KTRWinningAnimationParticles turns into world units when it fits the children.
 */
namespace Gildrun.Celebrations;

/// <summary>What sails down over the whole window.</summary>
static class Rain
{
    public const float Duration = 5;

    // The last ones are out of the window when the time is up.
    const float FallTime = 2;

    // Above the window, which is a little higher than the playfield.
    const float Height = 0.72f;

    public static readonly Template<Particles> Suits = Make("Falling suits", new(0.04f, 0.085f), 84,
        ("Cards/suits/spade_gold", Color.White), ("Cards/suits/heart_gold", Color.White),
        ("Cards/suits/club_gold", Color.White), ("Cards/suits/diamond_gold", Color.White));

    public static readonly Template<Particles> Confetti = Make("Confetti", new(0.03f, 0.05f), 160,
        ("Occasions/paper", Color.FromHex("#F6C65B")), ("Occasions/paper", Color.FromHex("#E4573D")),
        ("Occasions/paper", Color.FromHex("#7FB8E6")), ("Occasions/paper", Color.FromHex("#F7F0E0")));

    static Template<Particles> Make(string name, Vector2 size, float inSecond, params (string Picture, Color Color)[] drops) =>
        Template.ForWorld<Particles>(name, effect =>
        {
            foreach (var (picture, color) in drops)
            {
                var made = new SceneObject(picture, effect.Object);
                // The height of a direct child counts in playfield heights from the middle, so
                // 0.72 lies 0.22 above the upper edge.
                made.Transform.LocalPosition = new(0, Height, 0);
                made.Add<ParticleRenderer>(renderer =>
                    renderer.Material = new(ShaderProgram.Particle) { Texture = Resources.Load<Texture>($"Images/{picture}") });
                // Drops appear for 5 - 2 = 3 seconds. Of the 84 suits in a second, each of the
                // four systems makes 21.
                made.Add<Particles>(rain =>
                {
                    (rain.Rate, rain.Duration) = (inSecond / drops.Length, Duration - FallTime);
                    (rain.Shape, rain.BoxSize) = (ParticleShape.Box, new(2, 0.2f));
                    (rain.StartSize, rain.StartSpeed, rain.Lifetime) = (size, new(0, 0.15f), new(2.2f, 2.7f));
                    (rain.MostSpin, rain.Gravity, rain.Drag) = (200, 1.1f, 1.2f);
                    // Five equal entries keep the colour steady, so it fades only towards the
                    // sixth.
                    rain.ColorOverLife = [color, color, color, color, color, color.WithAlpha(0)];
                });
            }
        });
}
