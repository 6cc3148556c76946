namespace Gildrun.Ui.Kit;

/// <summary>Rows of lists: an icon, a text, and at the right end a control, a value or an arrow.</summary>
public static class Rows
{
    const float IconGap = 30;
    const float IconInset = 32;
    const float LeastMargin = 6;

    static readonly TextStyle second = Style.SecondText with { Size = 36 };

    /// <summary>A row that waits for what is added to its right end.</summary>
    public static SceneObject AddRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording below = default) =>
        parent.AddElement("Row", made => FillRow(made, text, icon, below));

    /// <summary>A row that a click anywhere on it turns on and off.</summary>
    public static KTRToggle AddToggleRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording below = default, bool isOn = false) =>
        parent.AddToggle(text, icon, below, row => row.AddSwitch(isOn));

    /// <summary>One of several rows of which one is chosen: it has a tick.</summary>
    public static KTRToggle AddChoiceRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording below = default, bool isOn = false) =>
        parent.AddToggle(text, icon, below, row => row.AddTick(isOn));

    /// <summary>A row that leads somewhere, with the present choice.</summary>
    public static KTRTMPButton AddLinkRow(this SceneObject parent, Wording text, Sprite? icon = null, Wording value = default) =>
        parent.AddLinkRow<KTRTMPButton>(text, icon, value);

    /// <summary>The same with a button of a kind of its own.</summary>
    public static T AddLinkRow<T>(this SceneObject parent, Wording text, Sprite? icon = null, Wording value = default) where T : KTRTMPButton, new() =>
        parent.AddPressable<T>(Skin.Row, new(IconInset, 0, IconInset, 0), IconGap, (made, face) =>
        {
            made.TakeSize(0, Style.RowHeight).FlexibleWidth = 1;
            if (icon.Exists()) face.Write(made.AddIcon(icon), Style.Spruce);
            var row = made.AddWords(text, default);
            row.Second = made.AddValue(value);
            face.Write(row.Text);
            face.Write(row.Second, Style.SoftInk);
            face.Write(row.Arrow = made.AddIcon(Icons.Forward, Style.SmallIcon), Style.Spruce);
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

    static KTRToggle AddToggle(this SceneObject parent, Wording text, Sprite? icon, Wording below, Func<SceneObject, KTRToggle> addMark) =>
        parent.AddElement("Row", made =>
        {
            var row = FillRow(made, text, icon, below);
            made.Add<FadingFace>();
            addMark(made).label = row.Text;
        }).Get<KTRToggle>()!;

    static Row FillRow(SceneObject row, Wording text, Sprite? icon, Wording below)
    {
        // In small windows two lines may need more.
        row.Add<LayoutElement>(static size => (size.MinHeight, size.FlexibleWidth) = (Style.RowHeight, 1));
        row.Add<Picture>(picture => picture.Sprite = Frames.Row);
        row.StandInRow(IconGap).Padding = new(IconInset, LeastMargin, Style.Near, LeastMargin);
        if (icon.Exists()) row.AddIcon(icon);
        return row.AddWords(text, below);
    }

    static Row AddWords(this SceneObject row, Wording text, Wording below)
    {
        var words = SceneObject.ForInterface("Words", row);
        words.StandInColumn(0, ChildAlignment.MiddleLeft);
        words.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        return row.Add<Row>(made =>
        {
            (made.Text, made.Second) = (words.AddLine(Style.RowText, text, Style.Ink), words.AddLine(second, below, Style.SoftInk));
            made.Say(text, below);
        });
    }
}
