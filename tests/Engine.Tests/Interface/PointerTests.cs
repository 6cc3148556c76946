/*
 * Checks which object a pointer event goes to and in which order presses, clicks, drags and hovers
 * are told. The objects carry components from Notes, whose shared list is compared with the
 * expected course. Screenful supplies the pointer in canvas units and runs the frames. What is
 * made later lies above its earlier siblings, and a child lies above its parent, which decides who
 * is hit. Some handlers hide or destroy objects while they are being told, so the order of the
 * notes also shows what is still delivered afterwards.
 */
using Engine.Input;

namespace Engine.Tests.Interface;

public sealed class PointerTests
{
    readonly Screenful screen = new();

    /// <summary>
    /// The list of notes is static, and xUnit makes a new instance for each test, so each one
    /// starts with an empty list.
    /// </summary>
    public PointerTests() => Notes.Taken.Clear();

    // A list of 100 by 100 with a row in its lower half. D presses, M moves the pointer up or down, U releases.
    [Theory]
    [InlineData("a click", "row", "", "D20 U", "row down, row up, row click")]
    [InlineData("released elsewhere", "row", "", "D20 M80 U", "row down, row up")]
    [InlineData("back again before the release", "row", "", "D20 M80 M20 U", "row down, row up, row click")]
    [InlineData("moved less than the threshold", "row", "list", "D20 M23 U", "row down, row up, row click")]
    [InlineData("a list dragged by its row", "row", "list", "D20 M30 M40 U", "row down, list begin drag, row up, list drag, list drag, list end drag")]
    [InlineData("a row that is dragged itself", "row", "row", "D20 M30 U", "row down, row begin drag, row drag, row up, row click while dragging, row end drag")]
    [InlineData("a row that is dragged away", "row", "row", "D20 M80 U", "row down, row begin drag, row drag, row up, row end drag")]
    [InlineData("nobody presses, someone drags", "", "list", "D20 M40 U", "list begin drag, list drag, list end drag")]
    [InlineData("the row leaves it to the list", "list", "", "D20 U", "list down, list up, list click")]
    public void A_press_takes_its_course(string course, string presses, string drags, string gesture, string told)
    {
        var list = screen.Make("list", 0, 0, 100, 100);
        var row = screen.Make("row", 0, 0, 100, 50, list);
        foreach (var thing in new[] { list, row })
        {
            thing.Add<HitArea>();
            // An object without notes of a kind does not handle it, so the event passes to its
            // parent: a press on the row may reach the list.
            if (presses == thing.Name) thing.Add<PressNotes>();
            if (drags == thing.Name) thing.Add<DragNotes>();
        }

        // "D20 M30 M40 U" with a list that drags: 20 is on the row, which hears the press. 30 is
        // beyond the threshold, which 23 was not, so the list begins to drag, the row is let go
        // without a click, and the same move already counts as a drag. 40 is the second drag, and
        // U ends it.
        foreach (var move in gesture.Split(' '))
        {
            if (move[0] == 'U') screen.Release();
            else if (move[0] == 'D') screen.Press(50, float.Parse(move[1..]));
            else screen.Move(50, float.Parse(move[1..]));
        }

        Assert.True(told == string.Join(", ", Notes.Taken), $"{course}: {string.Join(", ", Notes.Taken)}");
    }

    [Fact]
    public void A_click_that_is_shorter_than_a_frame_counts()
    {
        var button = screen.Make("button", 0, 0, 100, 100);
        button.Add<HitArea>();
        button.Add<PressNotes>();
        screen.Host.Send(HostEvent.Move(50, 50), HostEvent.Press, HostEvent.Release);
        screen.Step();
        // Press and release came in the same frame, yet the button is held for this one; the
        // release is told in the next step.
        Assert.True(Pointer.Button.IsHeld);
        screen.Step();
        Assert.Equal(["button down", "button up", "button click"], Notes.Taken);
    }

    [Fact]
    public void Anyone_can_listen_to_an_object_and_stop_while_being_told()
    {
        var region = screen.Make("region", 0, 0, 100, 100);
        region.Add<HitArea>();
        var trigger = region.Add<PointerTrigger>();
        var steps = new List<Vector2>();
        void Follow(PointerEvent pointer)
        {
            steps.Add(pointer.Step);
            // Steps are in pixels: 10 units at two pixels each make 20. Of the four moves two are
            // heard, as the listener takes itself off during the second.
            if (steps.Count == 2) trigger.Dragged.Remove(Follow);
        }
        trigger.Dragged.Add(Follow);
        screen.Press(10, 10);
        for (var i = 1; i < 5; i++) screen.Move(10 + i * 10, 10);
        Assert.Equal([new(20, 0), new(20, 0)], steps);
    }

    [Fact]
    public void Switching_the_events_off_drops_the_press_and_nothing_reacts()
    {
        var button = screen.Make("button", 0, 0, 100, 100);
        button.Add<HitArea>();
        button.Add<PressNotes>();
        button.Add<HoverNotes>();
        screen.Press(50, 50);
        // The press ends with an up but no click, and the hover with an exit at rest. The release
        // and the click that follow leave no notes.
        screen.Events.Object.Active = false;
        screen.Release();
        screen.Click(50, 50);
        Assert.Equal(["button enter", "button down", "button up", "button exit at rest"], Notes.Taken);
    }

    [Fact]
    public void The_topmost_canvas_takes_the_pointer()
    {
        SceneObject Cover(string name, Camera? camera, int order = 0)
        {
            var canvas = SceneObject.ForInterface(name).Add<Canvas>(c => (c.Camera, c.Order) = (camera, order));
            var cover = new SceneObject("cover", canvas.Object);
            cover.Rect.Fill();
            cover.Add<HitArea>();
            return canvas.Object;
        }
        var front = new SceneObject("Front").Add<Camera>(c => c.Depth = 1);
        // Listed from the top down: a canvas without a camera, one of a camera with greater depth,
        // a higher order, and the rest. The loop hides the topmost each time, so the next one has
        // to come up.
        var canvases = new[]
        {
            Cover("overlay", null), Cover("front", front), Cover("higher order", screen.Camera, 1), Cover("later", screen.Camera),
        };
        foreach (var top in canvases)
        {
            screen.Move(50, 50);
            // The cover is what is hit; its parent is the canvas object.
            Assert.Equal(top, screen.Events.Hovered?.Parent);
            top.Active = false;
        }
        // The pointer does not move here, so a frame alone must notice that the last canvas is
        // gone.
        screen.Step();
        Assert.Null(screen.Events.Hovered);
    }

    [Fact]
    public void The_world_takes_the_pointer_where_no_canvas_lies_over_it()
    {
        SceneObject Box(string name, float depth, SceneObject? parent = null, bool takesPointer = true)
        {
            var box = new SceneObject(name, parent);
            box.Transform.Position = new(0, 0, depth);
            box.Add<HitBox>(b => (b.Size, b.TakesPointer) = (new(5, 5, 0), takesPointer));
            return box;
        }
        // From -10 the card is 10 away, the place 11 and the map 12. The card is nearest but does
        // not take the pointer, so the place is hit.
        screen.Camera.Transform.Position = new(0, 0, -10);
        var map = Box("map", 2);
        map.Add<DragNotes>();
        Box("place", 1, map).Add<PressNotes>();
        Box("card", 0, takesPointer: false).Add<PressNotes>();
        // The panel covers the view up to 45: the click at 50 passes above it into the world, and
        // the one at 40 ends at the panel and leaves no note.
        var panel = screen.Make("panel", 0, 0, 100, 45);
        panel.Add<HitArea>();

        screen.Click(50, 50);
        screen.Click(50, 40);
        screen.Press(50, 50);
        // The place does not handle drags, so its parent, the map, begins one and the place is let
        // go without a click.
        screen.Move(50, 70);
        screen.Release();

        Assert.Equal(
            ["place down", "place up", "place click", "place down", "map begin drag", "place up", "map drag", "map end drag"], Notes.Taken);
    }

    [Fact]
    public void What_comes_and_goes_below_a_resting_pointer_is_entered_and_left()
    {
        var panel = screen.Make("panel", 0, 0, 100, 100);
        var lid = screen.Make("lid", 0, 0, 100, 100);
        foreach (var thing in new[] { panel, lid })
        {
            thing.Add<HitArea>();
            thing.Add<HoverNotes>();
        }
        screen.Move(50, 50);
        // The pointer rests, so the notes come from the steps alone. The lid gets no exit when it
        // is switched off, while the panel, still active, is left at rest when the lid returns.
        lid.Active = false;
        screen.Step();
        lid.Active = true;
        screen.Step();

        Assert.Equal(["lid enter", "panel enter", "panel exit at rest", "lid enter"], Notes.Taken);
    }

    [Theory]
    [InlineData("a double click", true, 0, 50, "lid click")]
    [InlineData("two clicks", true, 0.5f, 50, "lid click, below click")]
    [InlineData("a quick click elsewhere", true, 0, 70, "lid click, below click")]
    [InlineData("the same button again", false, 0, 50, "lid click, lid click")]
    public void A_double_click_does_not_go_through_what_its_first_half_closes(string course, bool closes, float pause, float secondPlace, string told)
    {
        foreach (var name in new[] { "below", "lid" })
        {
            var thing = screen.Make(name, 0, 0, 100, 100);
            thing.Add<HitArea>();
            // Stays active on down and up, and goes on the click if it is one that closes.
            thing.Add<PressNotes>().WhenTold = what => thing.Active = what != "click" || !closes;
        }
        // The first click closes the lid. A second one at once and at the same place does not
        // reach "below"; after 0.5, or 20 units away, it does. A lid that stays open takes both.
        screen.Click(50, 50);
        screen.Step(pause);
        screen.Click(secondPlace, 50);
        Assert.True(told == string.Join(", ", Notes.Taken.Where(static note => note.EndsWith("click"))), $"{course}: {string.Join(", ", Notes.Taken)}");
    }

    [Fact]
    public void Handlers_may_remove_themselves_and_each_other_while_they_run()
    {
        var button = screen.Make("button", 0, 0, 100, 100);
        button.Add<HitArea>();
        // An array, so that the first component's handler can reach the second, which is added
        // after it.
        var second = new PressNotes[1];
        button.Add<PressNotes>().WhenTold = what =>
        {
            // The second component is destroyed before its turn, so "down" is noted once.
            // Destroying the button on "up" leaves no click to tell, and the next click finds
            // nothing.
            if (what == "down") second[0].DestroyNow();
            if (what == "up") button.DestroyNow();
        };
        second[0] = button.Add<PressNotes>();

        screen.Click(50, 50);
        screen.Click(50, 50);

        Assert.Equal(["button down", "button up"], Notes.Taken);
    }
}
