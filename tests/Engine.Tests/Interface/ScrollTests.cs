/*
 * Checks a ScrollView by dragging, by the wheel and by setting its position from code. The
 * constructor hangs 200 units of content from the top of a view of 100, which leaves 100 units to
 * scroll. A vertical position of 1 therefore means the top, 0 the end, and one hundredth is one
 * unit. Tests that wait for the view to come to rest run many frames, since it moves on with each
 * frame and not with the event.
 */
namespace Engine.Tests.Interface;

public sealed class ScrollTests
{
    readonly Screenful screen = new();
    readonly ScrollView view;

    public ScrollTests()
    {
        // 200 units of content in a view of 100.
        var box = screen.Make("view", 0, 0, 100, 100);
        // Made with its lower left corner in place, then hung up by its upper left one: the
        // anchored position stays zero, which now means that the tops meet.
        var content = screen.Make("content", 0, 0, 100, 200, box);
        (content.Rect.Pivot, content.Rect.AnchorMin, content.Rect.AnchorMax) = (new(0, 1), new(0, 1), new(0, 1));
        view = box.Add<ScrollView>(v => (v.Content, v.Horizontal) = (content.Rect, false));
    }

    [Fact]
    public void Content_follows_the_pointer_glides_on_and_comes_to_rest()
    {
        var reports = new List<float>();
        view.Scrolled.Add(position => reports.Add(position.Y));
        Assert.Equal(new(0, 1), view.NormalizedPosition);

        screen.Press(50, 20);
        screen.Move(60, 30);
        screen.Move(70, 45);
        // The pointer went up by 25, but the first move only begins the drag, so the content
        // follows from 30 to 45. Sideways it stays, as Horizontal is off.
        Assert.Equal(new(0, 15), view.Content.AnchoredPosition);
        screen.Release();
        screen.Step();
        Assert.True(view.Content.AnchoredPosition.Y > 16);

        for (var i = 0; i < 100; i++) screen.Step();
        Assert.False(view.IsMoving);
        // The last report has to be the place of rest, and a view at rest must report nothing
        // more.
        Assert.Equal(view.VerticalPosition, reports[^1]);
        var known = reports.Count;
        screen.Step();
        Assert.Equal(known, reports.Count);
    }

    /// <summary>
    /// After the first move the pointer goes down by another 30, which is 0.3 of the 100 units to
    /// scroll. Free content follows in full to 1.3, elastic content lags behind at about 1.1 and
    /// springs back, and clamped content stays at 1.
    /// </summary>
    [Theory]
    [InlineData(ScrollMovement.Free, 1.3f, 1.3f)]
    [InlineData(ScrollMovement.Elastic, 1.1f, 1)]
    [InlineData(ScrollMovement.Clamped, 1, 1)]
    public void Beyond_its_end_content_does_as_the_view_says(ScrollMovement movement, float held, float atRest)
    {
        (view.Movement, view.Inertia) = (movement, false);
        screen.Press(50, 90);
        screen.Move(50, 80);
        screen.Move(50, 50);
        Assert.Equal(held, view.VerticalPosition, 0.05f);

        screen.Release();
        for (var i = 0; i < 20; i++) screen.Step();
        Assert.Equal(atRest, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void Content_that_fits_can_not_be_dragged()
    {
        // 80 units in a view of 100 leave nothing to scroll.
        view.Content.SizeOffset = new(100, 80);
        screen.Press(50, 90);
        screen.Move(50, 50);
        Assert.Equal(Vector2.Zero, view.Content.AnchoredPosition);
    }

    [Fact]
    public void The_wheel_moves_content_as_far_as_it_goes()
    {
        view.WheelStep = 30;
        screen.Move(50, 50);
        // One notch down is 30 of 100 units, from 1 to 0.7. The two notches up further below would
        // be 60, of which only 30 are left.
        screen.Do(HostEvent.Scroll(0, -1));
        for (var i = 0; i < 20; i++) screen.Step();
        Assert.Equal(0.7f, view.VerticalPosition, 0.001f);

        screen.Do(HostEvent.Scroll(0, 2));
        for (var i = 0; i < 20; i++) screen.Step();
        Assert.Equal(1, view.VerticalPosition, 0.001f);
        Assert.False(view.IsMoving);
    }

    [Fact]
    public void Rows_that_were_just_added_can_be_scrolled_to_at_once()
    {
        view.Content.Object.Add<VerticalGroup>();
        view.Content.Object.Add<ContentFitter>(f => f.Height = Fit.Preferred);
        for (var i = 0; i < 5; i++) screen.Make("row", 0, 0, 100, 100, view.Content.Object);
        // No frame has run since the rows were added, so the view has to lay out its content
        // before it can place it: five rows of 100 make 500, less the 100 of the view is 400.
        view.VerticalPosition = 0;
        Assert.Equal((500, 400), (view.Content.Size.Y, view.Content.AnchoredPosition.Y));

        // All of it fits: it counts as shown from its top.
        for (var i = 0; i < 5; i++) view.Content.Object.Children[i].Active = false;
        // Without rows the content has no height, and there is no way to divide by. The answer is
        // 1, although 0 was set before.
        Assert.Equal(1, view.VerticalPosition);
    }

    [Fact]
    public void A_list_that_opens_farther_down_says_so()
    {
        var told = 1f;
        view.Scrolled.Add(position => told = position.Y);
        view.VerticalPosition = 0.25f;
        screen.Step();
        // A position set by code is reported just as one that was dragged to.
        Assert.Equal(0.25f, told);
    }

    [Fact]
    public void What_is_scrolled_out_of_sight_can_not_be_hit()
    {
        var row = screen.Make("row", 0, 50, 100, 100, view.Content.Object);
        row.Add<HitArea>();
        // The content now hangs from a height of 60, so the row covers -90 to 10, and the pointer
        // at 5 meets the strip of it that the view shows.
        view.Object.Rect.SizeOffset = new(100, 60);
        screen.Move(50, 80);
        Assert.Null(screen.Events.Hovered);
        screen.Move(50, 5);
        Assert.Equal(row, screen.Events.Hovered);
    }
}
