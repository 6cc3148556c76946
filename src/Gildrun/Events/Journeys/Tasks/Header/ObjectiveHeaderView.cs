/*
 * Builds the header that shows a deal's task: a dimmer for the window, and in the strip a plate
 * with gleam, ornaments, two lines of text, messages below it and particles. AddTo makes the
 * dimmer first and passes it to Fill, which stores the parts in the fields of
 * KTRObjectiveHeaderElements. That component later writes the texts, sets the sprites and runs the
 * animations, and it relies on sizes chosen here.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A dark plate with the task, what is counted for it, and an ornament at each end.</summary>
static class ObjectiveHeaderView
{
    /// <summary>Where the sentence stands in the plate's height while there are figures below it.</summary>
    public static readonly (float Bottom, float Top) UpperLine = (0.48f, 0.93f);

    // As far from the lower edge as the sentence from the upper one.
    static readonly (float Bottom, float Top) lowerLine = (0.07f, 0.52f);

    const float Height = 150;
    const float Ornament = 104, OrnamentInset = 26;
    /// <summary>
    /// The ornament with its inset on both sides, 104 + 2 * 26 = 156, so that the text stays clear
    /// of it.
    /// </summary>
    const float Padding = Ornament + 2 * OrnamentInset;
    const float LineHeight = 130;
    const float GleamSize = 460;

    /// <param name="window">What the dark covers.</param>
    /// <param name="strip">The plate lies in its middle, along the upper edge of the window.</param>
    public static KTRObjectiveHeaderElements AddTo(SceneObject window, SceneObject strip, float width)
    {
        var dimmer = window.AddDimmer<KTRBackgroundDimmer>();
        // First among the window's children, so that the dark lies beneath the others and not over
        // them.
        dimmer.Object.MoveFirst();
        return strip.AddElement("Task", task =>
        {
            task.Rect.SizeOffset = new(width, Height);
            // The parts are filled in by the callback because the component's OnCreated already
            // uses the dimmer, the gleam's picture and both message labels.
            task.Add<KTRObjectiveHeaderElements>(header => Fill(header, task, dimmer));
        }).Get<KTRObjectiveHeaderElements>()!;
    }

    static void Fill(KTRObjectiveHeaderElements header, SceneObject task, KTRBackgroundDimmer dimmer)
    {
        header.dimmer = dimmer;
        header.plate = task.AddCover("Plate", Frames.Toast);
        AddGleam(header, task);
        header.objectiveLeftDecoration = AddOrnament(task, Edge.Left);
        header.objectiveRightDecoration = AddOrnament(task, Edge.Right);
        header.description = AddText(task, Style.RowText with { Align = TextAlign.Center, Shortens = true }, Style.Ivory, UpperLine);
        header.progress = AddText(task, Style.RowText with { Align = TextAlign.Center, Wraps = false }, Style.LightGold, lowerLine);
        // Both messages share one place and begin transparent: this one is faded in and out on the
        // way in, the other when the task is done.
        header.challengeLevelHeaderText = AddBelow(task, "");
        header.objectiveCompleted = AddBelow(task, LocKey.KTR.DEAL_OBJECTIVE_COMPLETE_BANNER);
        header.achievedObjectiveParticles = task.AddParticles("Gold", Icons.Star, static particles =>
        {
            (particles.Shape, particles.Radius, particles.Gravity) = (ParticleShape.Circle, 300, 900);
            (particles.StartSize, particles.StartSpeed, particles.Lifetime) = (new(30, 60), new(400, 900), new(0.7f, 1.2f));
            particles.ColorOverLife = [Style.Gold, Style.LightGold, Style.Gold.WithAlpha(0)];
        });
    }

    static void AddGleam(KTRObjectiveHeaderElements header, SceneObject task)
    {
        var window = SceneObject.ForInterface("Gleam", task);
        window.Rect.Fill(3, 3, 3, 3);
        // The light is 460 high and the plate only 150, so it has to be cut off at this area, 3
        // units inside the plate's edges.
        window.Add<ClipArea>();
        var light = SceneObject.ForInterface("Light", window);
        // The animation reads this size to find its way: on a plate 1000 wide the light's centre
        // runs from -270 to 270, where its edge meets the plate's end.
        light.Rect.SizeOffset = new(GleamSize);
        light.Add<Picture>(static picture => (picture.Sprite, picture.Color, picture.TakesHits) = (Occasions.Glow, Style.LightGold, false));
        header.objectiveGleamContainer = light.Rect;
    }

    static Picture AddOrnament(SceneObject task, Edge side)
    {
        var ornament = SceneObject.ForInterface("Ornament", task);
        ornament.Rect.Fill(0, OrnamentInset, 0, OrnamentInset);
        // Fixes the width at 104, starting 26 from its end of the plate; the insets above leave a
        // height of 150 - 2 * 26 = 98.
        ornament.Rect.SetInset(side, OrnamentInset, Ornament);
        return ornament.Add<Picture>(static picture => (picture.KeepsAspect, picture.TakesHits) = (true, false));
    }

    static Label AddText(SceneObject task, TextStyle style, Color color, (float Bottom, float Top) line)
    {
        var text = SceneObject.ForInterface("Text", task);
        // Keeps the sides free for the ornaments. The anchors then choose the band of the height:
        // UpperLine spans 72 to 139.5 of the 150 units, counted from below.
        text.Rect.Fill(Padding, 0, Padding);
        (text.Rect.AnchorMin, text.Rect.AnchorMax) = (new(0, line.Bottom), new(1, line.Top));
        return text.Add<Label>(label => (label.Style, label.Color, label.TakesHits) = (style, color, false));
    }

    static Label AddBelow(SceneObject task, Wording words)
    {
        var text = SceneObject.ForInterface("Words", task);
        // The lower inset is negative and the upper one larger than the plate, so the box begins
        // Style.Close below the plate and is 130 high.
        text.Rect.Fill(0, -LineHeight - Style.Close, 0, Height + Style.Close);
        return text.Add<Label>(label =>
            (label.Style, label.Color, label.TakesHits, label.Text) = (Style.TitleText with { Align = TextAlign.Center }, Style.Ivory, false, words.Text));
    }
}
