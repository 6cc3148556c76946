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
        foreach (var picture in pictures.GetProperties(BindingFlags.Public | BindingFlags.Static)) Assert.IsType<Sprite>(picture.GetValue(null));
    }

    [Fact]
    public void A_long_list_leaves_the_rest_of_its_popup_whole_and_on_the_screen()
    {
        var panel = screen.AddPopup("Title").Panel;
        var text = panel.AddBody(string.Join(' ', Enumerable.Repeat("words", 40)));
        var list = panel.AddList();
        for (var i = 0; i < 50; i++) list.AddRow($"Row {i}");
        var button = panel.AddButtonRow().AddButton(ButtonStyle.Green, "Done");
        RunFrame();

        Assert.Equal(screen.Rect.Size.Y - 2 * Style.ScreenMargin, panel.Rect.Size.Y, 0.5f);
        Assert.Equal(text.PreferredHeight(text.Rect.Size.X), text.Rect.Size.Y, 0.5f);
        Assert.Equal(Style.ButtonHeight, button.Rect.Size.Y, 0.5f);
    }

    [Fact]
    public void A_selector_reports_each_new_choice_once()
    {
        var chosen = new List<int>();
        var selector = screen.AddSelector(["A", "B", "C", "D"], 1, width: 1000);
        selector.onSelectionChanged = chosen.Add;
        RunFrame();

        for (var i = 3; i >= 0; i--) Click(selector.GetToggleAtIndex(i)!.Rect);
        Click(selector.GetToggleAtIndex(0)!.Rect);

        Assert.Equal([3, 2, 1, 0], chosen);
    }

    [Fact]
    public void A_button_looks_and_is_disabled_until_it_is_free_again()
    {
        var button = screen.AddButton(ButtonStyle.Gold, "Collect");
        var ink = button.label.Color;
        button.Interactable = false;
        Assert.Equal(Style.DisabledInk, button.label.Color);

        button.Interactable = true;
        Assert.Equal(ink, button.label.Color);
    }

    void Click(UIRect rect)
    {
        var middle = rect.ToWorld(new(rect.Area.Center, 0));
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
