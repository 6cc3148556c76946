/*
 * Checks buttons, toggles, sliders and the events they raise. Controls are built on a Screenful,
 * driven by its simulated pointer or by setting their properties, and what their listeners hear is
 * collected in a list that is compared at the end. The order and number of entries matter, as they
 * show which calls were silent. A control needs something that takes hits, a HitArea or a Picture,
 * before the pointer can reach it.
 */
namespace Engine.Tests.Interface;

public sealed class ControlTests
{
    readonly Screenful screen = new();

    [Fact]
    public void Removing_all_listeners_leaves_those_of_the_template()
    {
        var heard = new List<string>();
        var template = Template.For<Button>("button", b =>
        {
            b.Object.Add<HitArea>();
            b.Clicked.Add(() => heard.Add("authored"));
        });
        var button = template.Copy(screen.Root);
        button.Clicked.Add(() => heard.Add("added"));

        button.Clicked.Invoke();
        button.Clicked.RemoveAll();
        button.Clicked.Invoke();
        // A second copy hears "authored" alone: what was added to the first copy did not reach the
        // template.
        template.Copy(screen.Root).Clicked.Invoke();

        Assert.Equal(["authored", "added", "authored", "authored"], heard);
    }

    [Fact]
    public void Listeners_may_remove_each_other_and_fail()
    {
        var heard = new List<string>();
        var changed = new WidgetEvent<int>();
        void Last(int value) => heard.Add($"last {value}");
        changed.Add(_ => throw new InvalidOperationException());
        changed.Add(value =>
        {
            heard.Add($"first {value}");
            changed.Remove(Last);
            changed.Add(Last);
        });
        changed.Add(Last);

        // The listener that throws does not stop the next one. Last is removed before its turn,
        // and although it is added again at once, it has to wait for another Invoke.
        changed.Invoke(1);
        Assert.Equal(["first 1"], heard);
    }

    [Fact]
    public void A_button_that_is_switched_off_takes_the_hit_and_does_nothing()
    {
        var clicks = new List<string>();
        Button Make(string name, float y, SceneObject? parent = null)
        {
            var made = screen.Make(name, 0, y, 100, 50, parent);
            made.Add<HitArea>();
            var button = made.Add<Button>();
            button.Clicked.Add(() => clicks.Add(name));
            return button;
        }
        var below = Make("below", 0);
        var button = Make("button", 0, below.Object);

        // The button covers its parent "below", so a hit that it let through would show up as a
        // click on "below".
        button.Interactable = false;
        screen.Click(50, 25);
        Assert.Empty(clicks);

        button.Interactable = true;
        // The group sits on the parent and switches off the button inside it as well, without
        // changing the state the button reports.
        var group = below.Object.Add<Group>(g => g.Interactable = false);
        screen.Click(50, 25);
        Assert.Equal(ControlState.Normal, button.State);
        Assert.Empty(clicks);

        // The press falls while the group is off, and switching it on before the release does not
        // turn it into a click.
        screen.Press(50, 25);
        group.Interactable = true;
        screen.Release();
        Assert.Empty(clicks);

        button.Object.Add<Group>(g => g.TakesHits = false);
        // Without the pause this would be a quick second click at the same place on another
        // object, which PointerTests shows to be swallowed.
        screen.Step(0.5f);
        screen.Click(50, 25);
        Assert.Equal(["below"], clicks);
    }

    [Fact]
    public void The_state_tints_the_graphic_beside_its_own_colour()
    {
        var box = screen.Make("button", 0, 0, 100, 100);
        var picture = box.Add<Picture>();
        picture.Color = new(1, 0, 0);
        var button = box.Add<Button>(b =>
        {
            b.CanBeSelected = false;
            b.Colors = StateColors.Default with { Pressed = Color.Black, Multiplier = 0.5f, FadeTime = 0.2f };
        });
        screen.Press(50, 50);
        Assert.Equal((ControlState.Pressed, new Color(1, 0, 0)), (button.State, picture.Color));
        // 0.3 is longer than the fade of 0.2, so the tint has arrived: the pressed colour times
        // the multiplier. The picture's own colour is left alone by it.
        screen.Step(0.3f);
        Assert.Equal(Color.Black * 0.5f, picture.Tint);

        screen.Events.Object.Active = false;
        Assert.Equal(ControlState.Normal, button.State);
    }

    [Fact]
    public void A_toggle_reports_real_changes_only()
    {
        var reports = new List<bool>();
        var box = screen.Make("toggle", 0, 0, 100, 100);
        box.Add<HitArea>();
        var toggle = box.Add<Toggle>();
        toggle.Changed.Add(reports.Add);

        // It starts off, so this reports nothing. Only the first switch to on and the click, which
        // follows a silent switch to off, are heard: two times true.
        toggle.IsOn = false;
        toggle.IsOn = true;
        toggle.IsOn = true;
        toggle.SetSilently(false);
        screen.Click(50, 50);

        Assert.Equal([true, true], reports);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_reports_real_changes_only()
    {
        var reports = new List<float>();
        var box = screen.Make("slider", 0, 0, 100, 20);
        box.Add<HitArea>();
        var handle = screen.Make("handle", 0, 0, 20, 20, box);
        handle.Rect.Pivot = new(0.5f, 0);
        var slider = box.Add<Slider>(s => (s.Max, s.IsWhole, s.Handle) = (10, true, handle.Rect));
        slider.Changed.Add(reports.Add);

        // 52 of 100 is 5.2 on a scale to 10 and rounds to 5; 53 rounds to 5 too and reports
        // nothing, and 500 is held at 10.
        screen.Press(52, 10);
        screen.Move(53, 10);
        Assert.Equal(5, slider.Value);
        screen.Move(500, 10);
        screen.Release();
        // Taken by its edge, the handle stays where it is.
        screen.Press(93, 10);
        // Taken as a plain position, 93 would give 9.3 and so 9. The handle, 20 wide around 100,
        // begins at 90, so the press is on it.
        Assert.Equal(10, slider.Value);
        screen.Release();
        // The value is held at the lower end and reported as 0; the click after it finds the
        // slider switched off.
        slider.Value = -3;
        slider.Interactable = false;
        screen.Click(50, 10);

        Assert.Equal([5, 10, 0], reports);
    }
}
