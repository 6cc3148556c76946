namespace Gildrun.Ui.Kit;

/// <summary>Rows of lists: an icon, a text, and at the right end a control, a value or an arrow.</summary>
public static class Rows
{
    const float IconGap = 30;
    const float IconInset = 32;

    static readonly TextStyle second = Style.SecondText with { Size = 36 };

    /// <summary>A row that waits for what is added to its right end.</summary>
    public static SceneObject AddRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording below = default) =>
        parent.AddElement("Row", made => FillRow(made, text, icon, below));

    /// <summary>A row that a click anywhere on it turns on and off.</summary>
    public static KTRToggle AddToggleRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording below = default, bool isOn = false) =>
        parent.AddElement("Row", made =>
        {
            var words = FillRow(made, text, icon, below);
            made.Add<FadingFace>();
            made.AddSwitch(isOn).label = words;
        }).Get<KTRToggle>()!;

    /// <summary>A row that leads somewhere, with the present choice.</summary>
    public static KTRTMPButton AddLinkRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording value = default) =>
        parent.AddPressable<KTRTMPButton>(Skin.Row, new(IconInset, 0, IconInset, 0), IconGap, (made, face) =>
        {
            made.TakeSize(0, Style.RowHeight).FlexibleWidth = 1;
            if (icon.Exists()) face.Write(made.AddIcon(icon), Style.Spruce);
            face.Write(made.AddWords(text, default));
            face.Write(made.AddValue(value), Style.SoftInk);
            face.Write(made.AddIcon(Icons.Forward, Style.SmallIcon), Style.Spruce);
        });

    /// <summary>A text at the right end of a row.</summary>
    public static Label AddValue(this SceneObject row, Wording text) => row.AddLine(Style.SecondText with { Align = TextAlign.Right }, text, Style.SoftInk);

    /// <summary>A result at the right end of a row.</summary>
    public static Label AddNumber(this SceneObject row, Wording text) => row.AddLine(Style.NumberText, text, Style.Spruce);

    /// <summary>Makes a row stand out from the others.</summary>
    public static SceneObject Mark(this SceneObject row, bool isMarked = true)
    {
        row.Get<Picture>()!.Sprite = isMarked ? Frames.MarkedRow : Frames.Row;
        return row;
    }

    static Label FillRow(SceneObject row, Wording text, Sprite? icon, Wording below)
    {
        row.TakeSize(0, Style.RowHeight).FlexibleWidth = 1;
        row.Add<Picture>(picture => picture.Sprite = Frames.Row);
        row.StandInRow(IconGap).Padding = new(IconInset, 0, Style.Near, 0);
        if (icon.Exists()) row.AddIcon(icon);
        return row.AddWords(text, below);
    }

    static Label AddWords(this SceneObject row, Wording text, Wording below)
    {
        var words = SceneObject.ForInterface("Words", row);
        words.StandInColumn(0, ChildAlignment.MiddleLeft);
        words.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        var label = words.AddLine(Style.RowText, text, Style.Ink);
        if (!string.IsNullOrEmpty(below.Text)) words.AddLine(second, below, Style.SoftInk);
        return label;
    }
}
