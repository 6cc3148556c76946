/*
 * Types into a TextField through the events of the host and compares its text, its label, its
 * caret and the changes it reports. The field stands in a box of 60 by 20 units and takes keys
 * only after a click on it or a call to Select. The host is told whether text is wanted and where
 * the caret is. Text still being composed appears in the label alone, and joins the field's text
 * when it is typed or when the field is left.
 */
using Engine.Input;

namespace Engine.Tests.Interface;

public sealed class TextFieldTests
{
    readonly Screenful screen = new();
    readonly List<string> changes = [];
    readonly TextField field;
    readonly Label label;

    public TextFieldTests()
    {
        var box = screen.Make("field", 0, 0, 60, 20);
        box.Add<HitArea>();
        // IsPlain lets tags stand as letters, and without wrapping a long text runs on in one
        // line, which the field then shifts.
        label = screen.Make("text", 0, 0, 60, 20, box).Add<Label>(l => l.Style = new() { Size = 10, Align = TextAlign.Left, Wraps = false, IsPlain = true });
        var caret = screen.Make("caret", 0, 0, 1, 20, box).Add<Picture>();
        field = box.Add<TextField>(f => (f.Label, f.Caret) = (label, caret));
        field.Changed.Add(changes.Add);
    }

    [Fact]
    public void Keys_write_only_into_the_field_that_was_chosen()
    {
        Type("no");
        Assert.False(screen.Host.TakesText);
        screen.Click(10, 10);
        Assert.True(screen.Host.TakesText);
        Type("<b>");
        screen.Click(90, 90);
        Type("no");

        Assert.Equal("<b>", field.Text);
        // One typing event gives one report, however many letters it brings; what was typed before
        // and after the field was chosen gives none.
        Assert.Equal(["<b>"], changes);
        Assert.True(label.PreferredSize.X > 10, "Tags are shown as they are");
        Assert.False(screen.Host.TakesText);
    }

    /// <summary>
    /// The playing card takes two chars, and one step or deletion takes both. Back at the very
    /// start does nothing. Cut and copy take the whole text, even with the caret at its start, so
    /// pasting twice, or once at the end, gives "abab".
    /// </summary>
    [Theory]
    [InlineData("left,back", "ab🂡d", "abd")]
    [InlineData("left,left,delete", "ab🂡d", "abd")]
    [InlineData("home,back,right,delete", "abc", "ac")]
    [InlineData("home,^X,^V,^V", "ab", "abab")]
    [InlineData("^C,end,^V", "ab", "abab")]
    public void Keys_change_the_text_where_the_caret_is(string keys, string before, string after)
    {
        field.Select();
        // Leaves the caret at the end, which is where "left" and "back" start from.
        field.SetSilently(before);
        foreach (var key in keys.Split(','))
        {
            // "back" is short for Backspace; the other names are read as members of Key, whatever
            // their case. A leading ^ stands for the command key.
            var name = key.TrimStart('^') is "back" ? Key.Backspace : Enum.Parse<Key>(key.TrimStart('^'), ignoreCase: true);
            screen.Do(HostEvent.KeyDown(name, withCommand: key.StartsWith('^')));
        }
        Assert.Equal(after, field.Text);
    }

    [Fact]
    public void Letters_that_do_not_belong_are_left_out_and_long_texts_move_along()
    {
        field.Select();
        (field.Kind, field.Limit) = (TextKind.Digits, 30);
        field.Validate = (text, place, letter) => letter == '9' ? '\0' : letter;
        // The letter and the line break are dropped, the wide ２ becomes a plain 2, and Validate
        // refuses the 9 by returning '\0'. That leaves 123, and the limit of 30 has room for 27 of
        // the forty fours.
        Type("1a２\n39" + new string('4', 40));

        Assert.Equal("123" + new string('4', 27), field.Text);
        Assert.True(label.Rect.AnchoredPosition.X < 0);
        // The caret is 1 wide and has to stay inside the 60 units of the field, so 59 is the
        // farthest it goes.
        Assert.Equal(59, field.Caret.Rect.AnchoredPosition.X, 0.01f);
    }

    [Fact]
    public void A_sign_of_two_chars_has_room_for_both_or_is_left_out()
    {
        field.Select();
        field.Limit = 3;
        Type("ab🂡");
        // Two chars are in and the sign needs two more, which makes four. Taking only its first
        // half would leave a broken char in the text.
        Assert.Equal("ab", field.Text);
    }

    [Fact]
    public void A_word_in_the_making_is_shown_and_keeps_its_keys_to_itself()
    {
        field.Select();
        Type("ab");
        screen.Do(HostEvent.KeyDown(Key.Left));
        screen.Do(HostEvent.Compose("ni", 2));
        // The caret stood between a and b, so the label shows the new letters there while the
        // field's text stays as it was.
        Assert.Equal(("anib", "ab"), (label.Text, field.Text));
        // The host counts in pixels, the caret in canvas units.
        Assert.Equal(field.Caret.Rect.AnchoredPosition.X * Screenful.Scale, screen.Host.CaretArea.X, 0.01f);

        screen.Do(HostEvent.KeyDown(Key.Escape));
        screen.Do(HostEvent.KeyDown(Key.Backspace));
        // While a word is composed, keys belong to the composing: Escape does not even count as
        // held, and Backspace deletes nothing.
        Assert.False(Keys.Escape.IsHeld);
        Assert.Equal("anib", label.Text);

        Type("に");
        screen.Do(HostEvent.Compose("", 0));
        Assert.Equal(("aにb", "aにb"), (label.Text, field.Text));

        screen.Do(HostEvent.Compose("ho", 2));
        screen.Click(90, 90);
        // Leaving the field keeps the unfinished letters, and this counts as one more change.
        Assert.Equal("aにhob", field.Text);
        Assert.Equal(["ab", "aにb", "aにhob"], changes);
    }

    void Type(string text) => screen.Do(HostEvent.Type(text));
}
