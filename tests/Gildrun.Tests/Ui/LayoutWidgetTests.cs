using Gildrun.Ui;
using static Gildrun.Ui.KTRHorizontalFill.KTRHorizontalFillDirection;

namespace Gildrun.Tests.Ui;

public sealed class LayoutWidgetTests
{
    [Theory]
    [InlineData(LeftToRight, 0.5f, 10, 110)]
    [InlineData(LeftToRight, 1, 10, 190)]
    [InlineData(LeftToRight, 2, 10, 190)]
    [InlineData(RightToLeft, 0.5f, 90, 190)]
    [InlineData(RightToLeft, 1, 10, 190)]
    public void A_bar_fills_its_track_from_its_least_width_on(KTRHorizontalFill.KTRHorizontalFillDirection direction, float amount, float left, float right)
    {
        var track = SceneObject.ForInterface("Track");
        (track.Rect.Pivot, track.Rect.SizeOffset) = (default, new(200, 40));
        var bar = new SceneObject("Bar", track);
        bar.Add<Picture>();
        var fill = bar.Add<KTRHorizontalFill>(f => (f.fillDirection, f.minimumWidth, f.padding) = (direction, 20, new(10)));

        fill.FillAmount = amount;

        var area = bar.Rect.Area.Moved(new(bar.Rect.LocalPosition.X, bar.Rect.LocalPosition.Y));
        Assert.Equal((left, right, 10, 30), (area.Left, area.Right, area.Bottom, area.Top));
    }

    [Theory]
    [InlineData(3, 0, KTRDynamicGridGroupLayout.Corner.UpperLeft, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(3, 0, KTRDynamicGridGroupLayout.Corner.LowerRight, "2,1 1,1 0,1 2,0 1,0")]
    [InlineData(0, 2, KTRDynamicGridGroupLayout.Corner.UpperLeft, "0,0 0,1 1,0 1,1 2,0")]
    public void A_grid_fills_its_cells_from_its_start_corner(int columns, int rows, KTRDynamicGridGroupLayout.Corner corner, string places)
    {
        var grid = SceneObject.ForInterface("Grid");
        (grid.Rect.Pivot, grid.Rect.SizeOffset) = (new(0, 1), new(320, 210));
        grid.Add<KTRDynamicGridGroupLayout>(g => (g.columnConstraint, g.rowConstraint, g.startCorner, g.spacing) = (columns, rows, corner, new(10)));
        for (var i = 0; i < 5; i++) new SceneObject("Cell", grid).Rect.Pivot = new(0, 1);

        Layout.RebuildNow(grid.Rect);

        Assert.All(grid.Children, cell => Assert.Equal(new Vector2(100), cell.Rect.Size));
        Assert.Equal(places, string.Join(' ', grid.Children.Select(cell => $"{cell.Rect.LocalPosition.X / 110},{(0 - cell.Rect.LocalPosition.Y) / 110}")));
    }
}
