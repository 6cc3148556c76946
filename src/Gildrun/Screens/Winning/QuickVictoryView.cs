/*
 * Builds the small victory element: a row with a laurel on either side of a column of two text
 * lines, and sparks that the row does not lay out. Add fills the fields of
 * KTRQuickVictoryAnimation, which then plays the intro and outro by their names. The clips in turn
 * find the laurels by the names of the objects, so these strings have to change together. Styles,
 * colours and AddOutlinedLine also serve other victory code.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>One or two lines between laurels, below the bar that shows experience.</summary>
static class QuickVictoryView
{
    /// <summary>
    /// Also given to the subheader when there is no header, so that a single line is as large as a
    /// header.
    /// </summary>
    public static readonly TextStyle HeaderText = Style.DisplayText with { Size = 116, SmallestSize = 60, Align = TextAlign.Center };
    public static readonly TextStyle SubheaderText = Style.ValueText with { Size = 68, Align = TextAlign.Center };
    public static readonly Color Golden = Style.LightGold;
    public static readonly Color Blue = Color.FromHex("#BFE3F5");

    const float FromTop = 232;
    const float Height = 250;
    const float LaurelWidth = 130, LaurelHeight = 208;
    const float Outline = 8;

    /// <summary>
    /// The name must equal the constant Intro in KTRQuickVictoryAnimation, whose Find would
    /// otherwise come back empty. The words overshoot to 1.06 at 0.3 s and settle at 1 by 0.55 s,
    /// just as the laurels finish turning upright.
    /// </summary>
    static readonly Clip intro = new Clip("Anim_Shortened_Victory_Intro", 0.55f)
        .Fade("", Curve.Linear(0, 0, 0.25f, 1))
        .Scale("", new Curve(new(0, 0.6f), new(0.3f, 1.06f), new(0.55f, 1)))
        .Turn("Left", Curve.EaseInOut(0.1f, -50, 0.55f, 0)).Turn("Right", Curve.EaseInOut(0.1f, 50, 0.55f, 0));

    /// <summary>
    /// Only fades and grows; the object is switched off by Hide.
    /// </summary>
    static readonly Clip outro = new Clip("Anim_Shortened_Victory_Outro", 0.35f)
        .Fade("", Curve.Linear(0, 1, 0.35f, 0)).Scale("", Curve.EaseInOut(0, 1, 0.35f, 1.12f));

    public static KTRQuickVictoryAnimation Add(SceneObject screen) => screen.AddElement("Victory", static made =>
    {
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        (made.Rect.SizeOffset, made.Rect.AnchoredPosition) = (new(0, Height), new(0, -FromTop));
        made.StandInRow(Style.Near, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, 0, Style.Wide, 0);
        made.Add<Group>(static group => group.TakesHits = false);
        made.Add<KTRQuickVictoryAnimation>(victory =>
        {
            // From the words, the coins would cover them for the time in which they are read.
            victory.particleSpawnPos = AddLaurel(made, "Left", 1);
            // The row follows the order of creation, so the words must be made between the two
            // laurels.
            var words = SceneObject.ForInterface("Words", made);
            words.StandInColumn(0, ChildAlignment.MiddleCenter);
            victory.headerLabel = words.AddOutlinedLine(HeaderText);
            victory.subheaderLabel = words.AddOutlinedLine(SubheaderText);
            AddLaurel(made, "Right", -1);
            victory.sparks = AddSparks(made);
            victory.victoryAnimation = made.Add<ClipPlayer>(static player =>
            {
                // SetTexts switches the object on before a clip is chosen, and that alone must not
                // start one.
                player.PlayOnEnabled = false;
                player.Add(intro);
                player.Add(outro);
            });
        });
    }).Get<KTRQuickVictoryAnimation>()!;

    static Transform AddLaurel(SceneObject row, string name, float side)
    {
        var holder = SceneObject.ForInterface(name, row);
        holder.TakeSize(LaurelWidth, LaurelHeight);
        // The mirroring (side -1) is on the picture inside the holder, while the clips turn the
        // holder, so neither disturbs the other.
        holder.AddCover("Laurel", Occasions.Laurel).Rect.LocalScale = new(side, 1, 1);
        return holder.Transform;
    }

    // Cards of any colour may fly behind it.
    public static Label AddOutlinedLine(this SceneObject lines, TextStyle style)
    {
        // Text and colour are only a start: SetTexts replaces both before the line is seen.
        var line = lines.AddLine(style, "", Golden);
        line.Material = new Material(ShaderProgram.Text).WithOutline(Style.Night, Outline);
        return line;
    }

    static Particles AddSparks(SceneObject row)
    {
        var particles = row.AddSparks(static sparks =>
        {
            (sparks.Burst, sparks.Shape, sparks.BoxSize) = (26, ParticleShape.Box, new(900, 160));
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(30, 90), new(60, 260), new(0.6f, 1.3f));
        });
        // Without this the row would give the sparks a place of their own and push the words out
        // of the middle.
        particles.Object.Add<LayoutElement>(static size => size.IsIgnored = true);
        return particles;
    }
}
