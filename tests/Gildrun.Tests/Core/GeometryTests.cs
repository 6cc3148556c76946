/*
 * Checks the helpers that place, align and scroll interface elements. All parts hang under one
 * canvas that covers a stage of 200 by 100, and they are measured by their world rectangles, with
 * the origin at the bottom left. Make gives a part its size; the tests then move it by anchor,
 * pivot or scroll view.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class GeometryTests : IDisposable
{
    readonly GameStage stage = new(200, 100);
    readonly SceneObject root = SceneObject.ForInterface("Canvas").Add<Canvas>().Object;

    public void Dispose() => stage.Dispose();

    UIRect Make(float width, float height, SceneObject? parent = null)
    {
        var made = SceneObject.ForInterface("Part", parent ?? root).Rect;
        made.SizeOffset = new(width, height);
        return made;
    }

    /// <summary>
    /// The middle of the part lands on the anchor point: for TopRight that is (200, 100), so a part
    /// of 40 by 40 starts at (180, 80).
    /// </summary>
    [Theory]
    [InlineData(AnchorPreset.TopRight, 180, 80)]
    [InlineData(AnchorPreset.MiddleLeft, -20, 30)]
    [InlineData(AnchorPreset.BottomCenter, 80, -20)]
    public void An_element_hangs_where_its_preset_says(AnchorPreset preset, float left, float bottom)
    {
        var part = Make(40, 40);
        part.SetAnchor(preset);
        Assert.Equal(new(left, bottom, 40, 40), part.GetWorldSpaceRect());
    }

    [Fact]
    public void A_pivot_can_move_without_its_element_and_elements_align_by_their_points()
    {
        var part = Make(100, 50);
        var before = part.GetWorldSpaceRect();
        part.SetPivotAndKeepPosition(new(0, 1));
        Assert.Equal(before, part.GetWorldSpaceRect());

        var other = Make(20, 20);
        // The part spans 50 to 150 by 25 to 75. With its top right corner at (150, 75) the small
        // one has its middle at (140, 65), which is (40, 15) from the canvas's middle.
        Assert.Equal(new(40, 15, 0), other.AlignToContainer(part, PivotPreset.TopRight, PivotPreset.TopRight));
    }

    [Fact]
    public void A_list_scrolls_until_an_item_is_in_its_middle_or_it_ends()
    {
        var viewport = Make(100, 60);
        var content = Make(100, 300, viewport.Object);
        var view = viewport.Object.Add<ScrollView>(made => (made.Viewport, made.Content, made.Horizontal) = (viewport, content, false));
        var items = Enumerable.Range(0, 10).Select(i =>
        {
            var item = Make(100, 30, content.Object);
            item.SetAnchor(AnchorPreset.TopCenter);
            // Item i has its middle 15 + 30i below the top of the content, so the ten items fill
            // its 300 exactly.
            item.AnchoredPosition = new(0, -15 - i * 30);
            return item;
        }).ToArray();

        view.AutoPositionToItem(items[5]);
        Assert.Equal(viewport.GetWorldSpaceRect().Center, items[5].GetWorldSpaceRect().Center);
        Assert.False(view.IsItemVisible(items[0]));
        var middle = content.AnchoredPosition;
        // Item 5 needs a scroll of 165 - 30 = 135 and item 6 one of 165; half of that way is 15.
        Assert.Equal(middle + new Vector2(0, 15), view.AutoPositionToItem(items[6], startingPosition: middle, lerpFactor: 0.5f));

        view.AutoPositionToItem(items[0]);
        // Centring the first item would take a scroll of -15, so the list stops at its top, where
        // the vertical position is 1.
        Assert.Equal(1, view.VerticalPosition, 3);
        Assert.True(view.IsItemVisible(items[0]));
    }
}
