namespace Gildrun.Ui.Kit;

/// <summary>Headings, texts and icons. In a column or a row they take the room that is left.</summary>
public static class Texts
{
    const float TitleHeight = 140, TitleRoom = 2;
    const float RuleLift = -12;
    // What letters reach down to must not touch the rule.
    const float TitleDrop = 14;
    // Keeps long titles clear of the button that closes a panel.
    const float TitleInset = 108;
    const float LineRoom = 1.75f;
    const float RuleWidth = 620;
    const float RuleHeight = 40;
    const float PlatePadding = 20;
    const float Outline = 10;
    const float RibbonHeight = 192;
    // Round pictures end a little above their edge.
    const float PlateRise = 0.07f;

    /// <summary>A text in one of the styles of <see cref="Style"/>.</summary>
    public static Label AddText(this SceneObject parent, TextStyle style, Wording text, Color? color = null)
    {
        // Links are green on light grounds; elsewhere they have the colour of the text.
        var label = parent.AddLine(style with { LinkColor = color is null ? Style.Moss : null }, text, color ?? Style.Ink);
        label.Object.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        label.Get<TextHeight>()!.Most = null;
        return label;
    }

    /// <summary>Some sentences, in the middle.</summary>
    public static Label AddBody(this SceneObject parent, Wording text, Color? color = null) =>
        parent.AddText(Style.BodyText with { Align = TextAlign.Center }, text, color);

    /// <summary>The one line that names a panel, with a gold line below.</summary>
    public static Label AddTitle(this SceneObject parent, Wording text, Color? color = null)
    {
        var heading = parent.AddElement("Heading", made =>
        {
            made.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            made.StandInColumn(RuleLift).Padding = new(TitleInset, 0, TitleInset, 0);
            var title = made.AddLine(Style.TitleText with { Align = TextAlign.Center, Margins = new(0, TitleDrop, 0, 0) }, text, color ?? Style.Spruce);
            title.Object.TakeSize(0, TitleHeight);
            title.Get<TextHeight>()!.Most = TitleRoom;
            made.AddPicture(Frames.Rule, RuleWidth, RuleHeight);
        });
        return heading.GetInChildren<Label>(inactiveToo: true)!;
    }

    /// <summary>Names the rows that follow.</summary>
    public static Label AddSection(this SceneObject parent, Wording text, Color? color = null)
    {
        var section = parent.AddElement("Section", made =>
        {
            made.TakeSize(0, Style.SectionHeight).FlexibleWidth = 1;
            made.StandInRow(Style.Near).Padding = new(Style.Tight, 0, 0, 0);
            made.AddLine(Style.SectionText, text, color ?? Style.GoldInk);
            var line = SceneObject.ForInterface("Line", made);
            line.TakeSize(0, 3).FlexibleWidth = 1;
            line.Add<Picture>(picture => picture.Color = Style.Line);
        });
        return section.GetInChildren<Label>(inactiveToo: true)!;
    }

    /// <summary>Makes an element a ribbon with a word of joy, as long as that.</summary>
    public static Label AddRibbonText(this SceneObject ribbon, Wording text = default)
    {
        ribbon.Add<Picture>(static picture => (picture.Sprite, picture.TakesHits) = (Occasions.TitleRibbon, false));
        ribbon.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(140, 30, 140, 0);
        ribbon.TakeSize(0, RibbonHeight);
        ribbon.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        return ribbon.AddLine(Style.TitleText with { Align = TextAlign.Center, Wraps = false }, text, Style.Ivory);
    }

    /// <summary>A line that may lie on things of any colour. It is out of sight until its group is shown.</summary>
    public static Label AddFloatingLine(this SceneObject parent, TextStyle style, Color color)
    {
        var line = parent.AddLine(style with { Align = TextAlign.Center, Wraps = false }, "", color);
        line.Object.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
        line.Material = new Material(ShaderProgram.Text).WithOutline(Style.Spruce, Outline);
        return line;
    }

    /// <summary>A few light words on a dark plate, over the lower edge of a picture.</summary>
    public static Label AddPlate(this SceneObject picture, TextStyle style, Wording text = default)
    {
        var plate = picture.AddElement("Plate", made =>
        {
            made.Add<Picture>(static face => (face.Sprite, face.TakesHits) = (Frames.Pill, false));
            made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(PlatePadding, 0, PlatePadding, 0);
            made.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
            made.AddLine(style with { Align = TextAlign.Center, Wraps = false }, text, Style.Ivory);
        });
        plate.Pin(new(0.5f, PlateRise), default);
        return plate.GetInChildren<Label>(inactiveToo: true)!;
    }

    public static Picture AddPicture(this SceneObject parent, Sprite? sprite, float width, float height)
    {
        var holder = SceneObject.ForInterface("Picture", parent);
        holder.TakeSize(width, height);
        return holder.Add<Picture>(picture => (picture.Sprite, picture.KeepsAspect, picture.TakesHits) = (sprite, true, false));
    }

    public static Picture AddIcon(this SceneObject parent, Sprite icon, float size = Style.RowIcon, Color? color = null)
    {
        var picture = parent.AddPicture(icon, size, size);
        picture.Color = color ?? Style.Spruce;
        return picture;
    }

    /// <summary>
    /// A text that is as wide as its words. Where it doesn't fit it gets smaller, then takes two lines; in the end it is cut off.
    /// </summary>
    public static Label AddLine(this SceneObject parent, TextStyle style, Wording text, Color color)
    {
        var holder = SceneObject.ForInterface("Text", parent);
        holder.Add<TextHeight>(height => height.Most = LineRoom);
        var line = holder.Add<Label>(label =>
        {
            (label.Style, label.Color, label.TakesHits) = (style with { Shortens = true }, color, false);
            label.Text = text.Text;
        });
        // Pages have no room for larger sentences; small ones would be unreadable.
        if (style.Size <= (style.LineHeight == 0 ? Style.ButtonText : Style.SecondText).Size) holder.Add<ReadableText>();
        return line;
    }
}
