/*
 * Builds one particle effect out of a row of timed bursts, each with a rocket that rises to it.
 * The template goes through shells: AddShell makes the burst at its place, and AddRocket hangs a
 * rocket below it as a child, timed to arrive as it goes off. A figure is a list of directions
 * whose lengths set how far sparks fly, so a burst grows into the shape of its figure. Suits get
 * theirs from SVG outlines through Outline, stars from computed rays.
 */
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>Rockets that burst into golden suits and coloured stars.</summary>
static class Fireworks
{
    /// <summary>
    /// Long enough for the last shell: the eleventh bursts at 0.5 + 10 * 0.3 = 3.5 seconds and its
    /// sparks live up to 1.5. More shells or longer lives need a higher value.
    /// </summary>
    public const float Duration = 5;

    /// <summary>
    /// Must not be less than RiseTime, or the first rocket would get a negative delay; now it
    /// starts at 0.05 seconds.
    /// </summary>
    const float FirstBurst = 0.5f, BetweenBursts = 0.3f;
    const float RiseTime = 0.45f, RiseHeight = 0.5f;
    /// <summary>
    /// A star has 20 * 6 = 120 sparks, and the innermost of a ray flies 1 - 5 * 0.09 = 0.55 of its
    /// length.
    /// </summary>
    const int SparksOfSuit = 44, Rays = 20, SparksOfRay = 6;

    // What a spark flies in the end is its speed divided by this.
    const float Drag = 3.2f;

    /// <summary>
    /// Static fields are set in the order they are written, so the colours and figures have to
    /// stand above shells, which copies them.
    /// </summary>
    static readonly Color gold = Color.FromHex("#F6C65B"), red = Color.FromHex("#E4573D");
    static readonly Color blue = Color.FromHex("#7FB8E6"), green = Color.FromHex("#7CCB8F");

    static readonly Vector2[] spade = Outline("M0,-50C11,-29 46,-12 46,14C46,29 35,38 23,38C15,38 8,34 4.5,27C5.5,38 10,46 19,50H-19"
        + "C-10,46 -5.5,38 -4.5,27C-8,34 -15,38 -23,38C-35,38 -46,29 -46,14C-46,-12 -11,-29 0,-50Z");
    static readonly Vector2[] diamond = Outline("M0,-53C11,-34 26,-15 43,0C26,15 11,34 0,53C-11,34 -26,15 -43,0C-26,-15 -11,-34 0,-53Z");
    static readonly Vector2[] club = Outline("M4.5,19C8,29 15,35.5 24,35.5C36.4,35.5 46.5,25.4 46.5,13C46.5,0.6 36.4,-9.5 24,-9.5C21,-9.5 18,-9.5 15,-9"
        + "C20,-14 22.5,-20 22.5,-27C22.5,-39.4 12.4,-49.5 0,-49.5C-12.4,-49.5 -22.5,-39.4 -22.5,-27C-22.5,-20 -20,-14 -15,-9"
        + "C-18,-9.5 -21,-9.5 -24,-9.5C-36.4,-9.5 -46.5,0.6 -46.5,13C-46.5,25.4 -36.4,35.5 -24,35.5C-15,35.5 -8,29 -4.5,19"
        + "C-5.5,36 -10,45 -19,50H19C10,45 5.5,36 4.5,19Z");
    static readonly Vector2[] heart = Outline("M0,47C-12,29 -47,10 -47,-18C-47,-35 -36,-45 -23,-45C-12,-45 -4,-39 0,-29"
        + "C4,-39 12,-45 23,-45C36,-45 47,-35 47,-18C47,10 12,29 0,47Z");

    /// <summary>Long and short rays, whose last sparks stay behind.</summary>
    static readonly Vector2[] star =
    [
        .. from ray in Enumerable.Range(0, Rays)
           from spark in Enumerable.Range(0, SparksOfRay)
           let direction = new Vector2(MathF.Cos(MathF.Tau * ray / Rays), MathF.Sin(MathF.Tau * ray / Rays))
           select direction * (ray % 2 == 0 ? 1 : 0.7f) * (1 - 0.09f * spark),
    ];

    /// <summary>Where they burst, counted from the middle, and into what.</summary>
    static readonly (Vector2 At, Color Color, Vector2[] Figure)[] shells =
    [
        (new(-0.28f, 0.1f), gold, spade), (new(0.3f, 0.24f), blue, star), (new(0.2f, -0.06f), red, heart), (new(-0.12f, 0.3f), green, star),
        (new(-0.32f, -0.12f), gold, club), (new(0.02f, 0.14f), red, star), (new(0.3f, 0.12f), red, diamond), (new(-0.3f, 0.26f), blue, star),
        (new(0, 0.05f), gold, heart), (new(0.32f, -0.1f), gold, star), (new(-0.25f, 0), gold, star),
    ];

    public static readonly Template<Particles> Effect = Template.ForWorld<Particles>("Fireworks", static effect =>
    {
        var spark = PictureOf("Occasions/spark-1");
        // White, so that it takes any colour.
        var star = PictureOf("Cards/suits/diamond");
        for (var i = 0; i < shells.Length; i++)
        {
            var (at, color, figure) = shells[i];
            var burstsAfter = FirstBurst + BetweenBursts * i;
            // Gold shells get the spark picture, whether suit or star; the coloured ones get the
            // white diamond. Here star is the local material, not the figure of that name.
            var shell = AddShell(effect.Object, color == gold ? spark : star, at, burstsAfter, color, figure);
            AddRocket(shell.Object, spark, burstsAfter);
        }
    });

    /// <summary>A short tail of sparks that comes to rest where the shell bursts.</summary>
    static void AddRocket(SceneObject shell, Material spark, float burstsAfter) => Add(shell, spark, new(0, -RiseHeight), rocket =>
    {
        (rocket.Delay, rocket.Burst, rocket.Lifetime) = (burstsAfter - RiseTime, 16, new(RiseTime));
        (rocket.Figure, rocket.StartSpeed, rocket.StartSize) = ([Vector2.UnitY], new Vector2(0.85f, 1) * 2 * RiseHeight / RiseTime, new(0.012f, 0.03f));
        // Start speed and gravity belong together: at 2 * 0.5 / 0.45, about 2.2, a spark slowed by
        // about 4.9 stops after 0.45 seconds, 0.5 higher. Sparks with 0.85 of that speed end lower
        // and form the tail. Change the height or time only through the constants.
        rocket.Gravity = 2 * RiseHeight / (RiseTime * RiseTime);
        rocket.ColorOverLife = [gold.WithAlpha(0), gold, gold, gold.WithAlpha(0)];
    });

    static Particles AddShell(SceneObject effect, Material spark, Vector2 at, float delay, Color color, Vector2[] figure) => Add(effect, spark, at, shell =>
    {
        // Compares references, not points, which works because shells holds the very array of the
        // star field. A copy of it would count as a suit.
        var isSuit = figure != star;
        (shell.Delay, shell.Figure, shell.Burst) = (delay, figure, figure.Length);
        (shell.Drag, shell.Gravity) = (Drag, isSuit ? 0.05f : 0.12f);
        // Multiplied by Drag to cancel its effect on the distance: suits end at 0.21 times their
        // figure. They have a single speed because a range, as stars have, would blur the outline.
        shell.StartSpeed = (isSuit ? new(0.21f) : new Vector2(0.24f, 0.26f)) * Drag;
        (shell.Lifetime, shell.StartSize) = (isSuit ? new(1.3f, 1.5f) : new(0.9f, 1.5f), isSuit ? new(0.032f, 0.04f) : new(0.018f, 0.03f));
        shell.ColorOverLife = [Color.White, color, color, color.WithAlpha(0)];
    });

    /// <summary>
    /// Each burst is an object of its own, so its place counts from the parent: the middle of the
    /// effect for a shell, the shell for its rocket.
    /// </summary>
    static Particles Add(SceneObject parent, Material spark, Vector2 at, Action<Particles> fill)
    {
        var made = new SceneObject("Sparks", parent);
        made.Transform.LocalPosition = new(at, 0);
        made.Add<ParticleRenderer>(renderer => renderer.Material = spark);
        return made.Add(fill);
    }

    static Material PictureOf(string name) => new(ShaderProgram.Particle) { Texture = Resources.Load<Texture>($"Images/{name}") };

    static Vector2[] Outline(string outline)
    {
        var drawing = $"""<svg xmlns="http://www.w3.org/2000/svg"><path d="{outline}"/></svg>""";
        // Outlines reach about 50 units from their middle, so 1 / 50 brings them to a length of
        // about 1, like the rays of the star. A null from the parser would throw here, while the
        // static fields are being set.
        return KTRBezierPathSVGParser.CreateBezierPathFromTextAsset(drawing, 1 / 50f)!.GetPointsAlongPath(SparksOfSuit);
    }
}
