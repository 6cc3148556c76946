/*
 * Builds small screens from the controls of the kit and uses them as a player would, through
 * events of the host. The constructor makes the loop first, then the event system and a scaled
 * canvas. Click moves the pointer to the middle of a rectangle, presses and releases, and runs two
 * frames; RunFrame moves the clock of the host on before the loop runs. Layout is done in frames,
 * so tests run one before they measure or click.
 */
using System.Reflection;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Tests.Ui;

public sealed class KitTests : IDisposable
{
    readonly OffscreenHost host = new(1280, 800);
    readonly Loop loop;
    readonly SceneObject screen;

    public KitTests()
    {
        loop = new(host);
        new SceneObject("Events").Add<EventSystem>();
        var canvas = SceneObject.ForInterface("Canvas");
        canvas.Add<CanvasScaler>().FitToWindow();
        screen = canvas.Add<Canvas>().Object;
    }

    public void Dispose() => _ = new Loop(new OffscreenHost());

    [Theory]
    [InlineData(typeof(Icons))]
    [InlineData(typeof(Frames))]
    public void Every_name_has_its_picture(Type pictures)
    {
        // Reflection finds the properties, so a new name is covered without a change here; one
        // whose value is null or of another type fails.
        foreach (var picture in pictures.GetProperties(BindingFlags.Public | BindingFlags.Static)) Assert.IsType<Sprite>(picture.GetValue(null));
    }

    [Fact]
    public void A_long_list_leaves_the_rest_of_its_popup_whole_and_on_the_screen()
    {
        var panel = screen.AddPopup("Title").Panel;
        var text = panel.AddBody(string.Join(' ', Enumerable.Repeat("words", 40)));
        var list = panel.AddList();
        // Fifty rows are more than the screen can hold. The panel may grow to the screen less a
        // margin at both ends, and the list has to give way while text and button keep their full
        // heights.
        for (var i = 0; i < 50; i++) list.AddRow($"Row {i}");
        var button = panel.AddButtonRow().AddButton(ButtonStyle.Green, "Done");
        RunFrame();

        Assert.Equal(screen.Rect.Size.Y - 2 * Style.ScreenMargin, panel.Rect.Size.Y, 0.5f);
        Assert.Equal(text.PreferredHeight(text.Rect.Size.X), text.Rect.Size.Y, 0.5f);
        Assert.Equal(Style.ButtonHeight, button.Rect.Size.Y, 0.5f);
    }

    [Fact]
    public void A_list_follows_its_thumb_and_one_that_fits_has_none_in_the_way()
    {
        var panel = screen.AddPopup("Title").Panel;
        var rows = panel.AddList();
        var row = rows.AddToggleRow("Row");
        RunFrame();
        // With a single row the list fits, and the click has to reach the toggle instead of being
        // caught by the scroll thumb.
        Click(row.Rect);
        Assert.True(row.IsOn);

        for (var i = 0; i < 50; i++) rows.AddRow($"Row {i}");
        RunFrame();
        var thumb = panel.GetInChildren<ScrollThumb>()!;
        var middle = MiddleOf(thumb.Rect);
        host.Send(HostEvent.Move(middle.X, middle.Y));
        // The press gets a frame of its own, so that the later move counts as a drag of the thumb.
        // The button is still held when the position is read.
        host.Send(HostEvent.Press);
        RunFrame();
        host.Send(HostEvent.Move(middle.X, 0));
        RunFrame();
        Assert.Equal(0, thumb.View.VerticalPosition, 0.001f);
    }

    [Theory]
    [InlineData(500)]
    [InlineData(1000)]
    public void Long_words_stay_within_their_controls(float width)
    {
        // The last word is long and has no space to break at, so the controls must find another
        // way to fit it, even at the smaller width.
        const string text = "Auswahl der Kartenrückseitensammlungen";
        var column = screen.AddColumn();
        column.Rect.SizeOffset = new(width, 1500);
        column.AddButton(ButtonStyle.Green, text, Icons.Play);
        column.AddLargeButton(ButtonStyle.Ivory, Icons.Play, text, text);
        column.AddToggleRow(text, Icons.Play, text);
        column.AddLinkRow(text, Icons.Play, text);
        column.AddSelector([text, text]);
        RunFrame();

        foreach (var control in column.Children)
        {
            foreach (var label in control.AllInChildren<Label>())
            {
                Assert.InRange(label.TextBounds.Width, 0, label.Rect.Size.X + 0.1f);
                Assert.InRange(label.TextBounds.Height, 0, label.Rect.Size.Y + 0.1f);
                // The middle of a label must lie within the middle half of its control, a quarter
                // of the height up or down, so text that fits but has slipped to an edge fails
                // too.
                Assert.InRange(MiddleOf(label.Rect).Y, MiddleOf(control.Rect).Y - control.Rect.Size.Y / 4, MiddleOf(control.Rect).Y + control.Rect.Size.Y / 4);
            }
        }
    }

    [Fact]
    public void A_selector_reports_each_new_choice_once()
    {
        var chosen = new List<int>();
        var selector = screen.AddSelector(["A", "B", "C", "D"], 1, width: 1000);
        selector.onSelectionChanged = chosen.Add;
        RunFrame();

        for (var i = 3; i >= 0; i--) Click(selector.GetToggleAtIndex(i)!.Rect);
        // The choice is 0 already, so this fifth click must not be reported. The four before it
        // each change the choice, beginning from 1.
        Click(selector.GetToggleAtIndex(0)!.Rect);

        Assert.Equal([3, 2, 1, 0], chosen);
    }

    [Fact]
    public void A_button_looks_and_is_disabled_until_it_is_free_again()
    {
        var button = screen.AddButton(ButtonStyle.Gold, "Collect");
        // The colour is read before the button is disabled, to prove that enabling brings back
        // exactly this one.
        var ink = button.label.Color;
        button.Interactable = false;
        Assert.Equal(Style.DisabledInk, button.label.Color);

        button.Interactable = true;
        Assert.Equal(ink, button.label.Color);
    }

    /// <summary>
    /// Area is in the rectangle's own coordinates; the result is in world space and also serves as
    /// the pointer position.
    /// </summary>
    static Vector3 MiddleOf(UIRect rect) => rect.ToWorld(new(rect.Area.Center, 0));

    void Click(UIRect rect)
    {
        var middle = MiddleOf(rect);
        host.Send(HostEvent.Move(middle.X, middle.Y));
        host.Send(HostEvent.Press);
        host.Send(HostEvent.Release);
        RunFrame();
        RunFrame();
    }

    void RunFrame()
    {
        host.Advance(0.1f);
        loop.RunFrame();
    }
}
