using System.Globalization;
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Program;
using Engine.Writing;

namespace Engine.Interface;

/// <summary>A line that the player writes. It takes the keys while it is the selected control.</summary>
public sealed class TextField : Selectable, IEachFrame, IRectListener
{
    const double BlinkTime = 0.5;

    readonly TextBlock ruler = new();
    string text = "", composed = "";
    int caret, composedCaret;
    // How much of the text lies beyond the left edge.
    float hidden;
    bool isWriting;
    double shownSince;

    /// <summary>What is written, held at its left edge; a clip area above it cuts off what is too long.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>Stands at the left edge, too.</summary>
    public Picture Caret { get; set; } = null!;

    /// <summary>Lies under the letters that the system is making a word of; it stands at the left edge, too.</summary>
    public Picture? ComposingLine { get; set; }

    /// <summary>Shown while nothing is written.</summary>
    public Graphic? Hint { get; set; }

    public TextKind Kind { get; set; }

    /// <summary>The most letters there can be; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>
    /// Told the text, the place and the letter that is to go there, it returns the letter to take instead, or '\0' for none.
    /// </summary>
    public Func<string, int, char, char>? Validate { get; set; }

    public WidgetEvent<string> Changed { get; } = new();

    /// <summary>Enter was pressed.</summary>
    public WidgetEvent Confirmed { get; } = new();

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;

            SetSilently(value);
            Changed.Invoke(text);
        }
    }

    public void SetSilently(string newText)
    {
        text = newText;
        caret = text.Length;
        ShowText();
    }

    /// <summary>Makes this the control that takes the keys.</summary>
    public void Select()
    {
        if (EventSystem.Current is { } events) events.Selected = this;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsComposing) return;

        var x = new ScreenPoint(pointer.Position, pointer.Camera).In(Label.Rect).X - Label.Rect.Area.Left;
        caret = Enumerable.Range(0, text.Length + 1).MinBy(place => MathF.Abs(WidthUpTo(place) - x));
        ShowText();
    }

    internal bool IsComposing => composed != "";

    /// <summary>Shows a word that is not written yet. It belongs to the text when it is typed.</summary>
    internal void Compose(string letters, int place)
    {
        if (!isWriting) return;

        (composed, composedCaret) = (letters, Math.Min(place, letters.Length));
        shownSince = Clock.RealTime;
        ShowText();
        TellPlace();
    }

    internal void Type(string letters)
    {
        if (!isWriting) return;

        composed = "";

        var written = text;
        var place = caret;
        foreach (var letter in letters)
        {
            if (Limit > 0 && written.Length + (char.IsHighSurrogate(letter) ? 2 : 1) > Limit) break;
            if (Accept(written, place, letter) is not '\0' and var accepted) written = written.Insert(place++, accepted.ToString());
        }
        Change(written, place);
    }

    internal void Take(Key key, bool withCommand)
    {
        if (!isWriting) return;

        switch (key)
        {
            case Key.Enter: Confirmed.Invoke(); break;
            case Key.Left: Change(text, Before(caret)); break;
            case Key.Right: Change(text, After(caret)); break;
            case Key.Home: Change(text, 0); break;
            case Key.End: Change(text, text.Length); break;
            case Key.Backspace: Change(text.Remove(Before(caret), caret - Before(caret)), Before(caret)); break;
            case Key.Delete: Change(text.Remove(caret, After(caret) - caret), caret); break;
            case Key.V when withCommand: Type(App.Clipboard ?? ""); break;
            case Key.C when withCommand: App.Clipboard = text; break;
            case Key.X when withCommand:
                App.Clipboard = text;
                Change("", 0);
                break;
        }
    }

    void IEachFrame.EachFrame()
    {
        var isShown = isWriting && (Clock.RealTime - shownSince) % (2 * BlinkTime) < BlinkTime;
        if (Caret.Enabled != isShown) Caret.Enabled = isShown;
    }

    void IRectListener.OnRectChanged() => ShowText();

    protected internal override void OnCreated()
    {
        base.OnCreated();
        ShowText();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Write(false);
    }

    protected override void ShowState(ControlState state, bool instant)
    {
        base.ShowState(state, instant);
        Write(IsInteractable && EventSystem.Current is { } events && events.Selected == this);
    }

    void Write(bool writes)
    {
        if (writes == isWriting) return;

        // Whoever turns to something else keeps what can be seen.
        if (IsComposing) Type(composed);
        isWriting = App.TakesText = writes;
        shownSince = Clock.RealTime;
        if (writes) TellPlace();
    }

    char Accept(string written, int place, char letter)
    {
        // Japanese and Chinese keyboards write wide digits, too.
        if (Kind == TextKind.Digits) letter = CharUnicodeInfo.GetDecimalDigitValue(letter) is >= 0 and var digit ? (char)('0' + digit) : '\0';
        return char.IsControl(letter) ? '\0' : Validate?.Invoke(written, place, letter) ?? letter;
    }

    void Change(string written, int place)
    {
        var isNew = written != text;
        (text, caret) = (written, place);
        shownSince = Clock.RealTime;
        ShowText();
        if (isNew) Changed.Invoke(text);
    }

    // Some signs are two chars long.
    int Before(int place) => Math.Max(0, place - (place > 1 && char.IsSurrogatePair(text, place - 2) ? 2 : 1));
    int After(int place) => Math.Min(text.Length, place + (place < text.Length - 1 && char.IsSurrogatePair(text, place) ? 2 : 1));

    void ShowText()
    {
        Label.Text = IsComposing ? text.Insert(caret, composed) : text;
        if (Hint.Exists()) Hint.Enabled = Label.Text.Length == 0;

        var x = WidthUpTo(IsComposing ? caret + composedCaret : caret);
        // The text moves only when the caret would leave the field, or when there is room again at its end.
        var room = MathF.Max(0, Label.Rect.Size.X - Caret.Rect.Size.X);
        hidden = Math.Clamp(hidden, MathF.Max(0, x - room), x);
        hidden = MathF.Min(hidden, MathF.Max(0, WidthUpTo(Label.Text.Length) - room));
        Label.Rect.AnchoredPosition = Label.Rect.AnchoredPosition with { X = -hidden };
        Caret.Rect.AnchoredPosition = Caret.Rect.AnchoredPosition with { X = x - hidden };
        if (ComposingLine.Exists()) ShowComposingLine(ComposingLine);
    }

    void ShowComposingLine(Picture line)
    {
        line.Enabled = IsComposing;
        if (!IsComposing) return;

        var start = WidthUpTo(caret);
        line.Rect.AnchoredPosition = line.Rect.AnchoredPosition with { X = start - hidden };
        line.Rect.SizeOffset = line.Rect.SizeOffset with { X = WidthUpTo(caret + composed.Length) - start };
    }

    void TellPlace()
    {
        var (area, camera) = (Caret.Rect.Area, Object.GetInParents<Canvas>()?.Camera);
        var low = PixelOf(area.Min);
        App.CaretArea = new(low, PixelOf(area.Max) - low);

        Vector2 PixelOf(Vector2 corner)
        {
            var point = Caret.Rect.ToWorld(new(corner, 0));
            if (camera.Exists()) point = camera.WorldToScreen(point);
            return new(point.X, point.Y);
        }
    }

    // Spaces at the end of a line have no width, so a letter follows them.
    float WidthUpTo(int place)
    {
        ruler.Style = Label.Style;
        return Measure(Label.Text[..place] + ".") - Measure(".");
    }

    float Measure(string part)
    {
        ruler.Text = part;
        return ruler.PreferredSize.X;
    }
}
