/*
 * Builds a text field out of a frame, a clipped area and, inside that, a hint, a text, a caret and
 * a line for text being composed. The TextField component is added last because it is handed the
 * finished parts; the method then returns it from the new element.
 */
namespace Gildrun.Ui.Kit;

/// <summary>Fields into which the player writes.</summary>
public static class TextFields
{
    const float CaretWidth = 4;
    const float CaretInset = 22;
    // The caret stands before the hint, not on it.
    const float HintInset = CaretWidth + 6;
    const float ComposingLineHeight = 4;

    /// <summary>
    /// One line at a fixed size: long text runs on and is cut by the clip area.
    /// </summary>
    static readonly TextStyle fieldText = Style.RowText with { IsPlain = true, Wraps = false, SmallestSize = 0 };

    /// <summary>As wide as there is room. The hint tells what to write.</summary>
    public static TextField AddTextField(this SceneObject parent, Wording hint = default) => parent.AddElement("Text field", made =>
    {
        made.TakeSize(0, Style.RowHeight).FlexibleWidth = 1;
        var frame = made.Add<Picture>();
        var area = SceneObject.ForInterface("Area", made);
        area.Rect.Fill(Style.Close, 0, Style.Close);
        area.Add<ClipArea>();
        // A default Wording has no text, hence the fallback.
        var hintLabel = AddLabel(area, hint.Text ?? "", Style.SoftInk);
        hintLabel.Rect.Fill(HintInset);
        var label = AddLabel(area, "", Style.Ink);
        var caret = SceneObject.ForInterface("Caret", area);
        (caret.Rect.AnchorMin, caret.Rect.AnchorMax, caret.Rect.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, 0.5f));
        // The anchors span the height of the area, so the negative offset shortens the caret: 116
        // - 2 * 22 = 72 in a row of usual height.
        caret.Rect.SizeOffset = new(CaretWidth, -CaretInset * 2);
        // Caret and composing line start disabled and let taps through to the field.
        var line = caret.Add<Picture>(picture => (picture.Color, picture.TakesHits, picture.Enabled) = (Style.Moss, false, false));
        var composing = SceneObject.ForInterface("Composing", area);
        (composing.Rect.AnchorMin, composing.Rect.AnchorMax, composing.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (composing.Rect.AnchoredPosition, composing.Rect.SizeOffset) = (new(0, CaretInset), new(0, ComposingLineHeight));
        var underline = composing.Add<Picture>(picture => (picture.Color, picture.TakesHits, picture.Enabled) = (Style.Moss, false, false));
        made.Add<TextField>(field => (field.Colors, field.Face, field.Label, field.Hint, field.Caret, field.ComposingLine) =
            (StateColors.None, new FieldFace(frame), label, hintLabel, line, underline));
    }).Get<TextField>()!;

    static Label AddLabel(SceneObject area, string text, Color color)
    {
        var holder = SceneObject.ForInterface("Text", area);
        // With the pivot at the left edge, a change of width moves only the right end.
        holder.Rect.Pivot = new(0, 0.5f);
        holder.Rect.Fill();
        return holder.Add<Label>(label => (label.Style, label.Text, label.Color, label.TakesHits) = (fieldText, text, color, false));
    }
}
