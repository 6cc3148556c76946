/*
 * Exercises single interface widgets: a fill bar, a grid, a fading scrollbar, a carousel, press
 * buttons and sliding containers. The bar and grid tests build bare scene objects and read the
 * resulting geometry without a stage. The others create a GameStage first, since they reach
 * KTRUIManager.instance and need time to pass, and then alternate between changing a widget and
 * running frames. MakeView builds the scrolling view for the scrollbar and carousel tests, and
 * Things supplies the carousel with cells and records how they are decorated.
 */
using Gildrun.Core;
using Gildrun.Ui;
using static Gildrun.Ui.KTRHorizontalFill.KTRHorizontalFillDirection;

namespace Gildrun.Tests.Ui;

public sealed class LayoutWidgetTests
{
    /// <summary>
    /// The padding of 10 leaves 180 of the track's 200, from 10 to 190. The amount spreads over
    /// what the least width of 20 leaves: at 0.5 the bar is 20 + 0.5 * 160 = 100 wide, so it ends
    /// at 110 from the left or begins at 90 from the right. An amount of 2 gives the same bar as 1.
    /// </summary>
    [Theory]
    [InlineData(LeftToRight, 0.5f, 10, 110)]
    [InlineData(LeftToRight, 1, 10, 190)]
    [InlineData(LeftToRight, 2, 10, 190)]
    [InlineData(RightToLeft, 0.5f, 90, 190)]
    [InlineData(RightToLeft, 1, 10, 190)]
    public void A_bar_fills_its_track_from_its_least_width_on(KTRHorizontalFill.KTRHorizontalFillDirection direction, float amount, float left, float right)
    {
        // The pivot in the lower left corner makes that corner the origin, so the expected edges
        // can be read as distances from it.
        var track = SceneObject.ForInterface("Track");
        (track.Rect.Pivot, track.Rect.SizeOffset) = (default, new(200, 40));
        var bar = new SceneObject("Bar", track);
        bar.Add<Picture>();
        var fill = bar.Add<KTRHorizontalFill>(f => (f.fillDirection, f.minimumWidth, f.padding) = (direction, 20, new(10)));

        fill.FillAmount = amount;

        // Area is relative to the bar's own pivot; moving it by the local position turns it into
        // the track's coordinates, where the height of 40 less the padding runs from 10 to 30.
        var area = bar.Rect.Area.Moved(new(bar.Rect.LocalPosition.X, bar.Rect.LocalPosition.Y));
        Assert.Equal((left, right, 10, 30), (area.Left, area.Right, area.Bottom, area.Top));
    }

    /// <summary>
    /// A constraint of 0 leaves that count to the number of cells: five cells in 3 columns need 2
    /// rows, and in 2 rows need 3 columns. Fixed columns fill row by row, fixed rows fill column by
    /// column. From the lower right corner the first cell lands at 2,1 and the incomplete row ends
    /// up on top.
    /// </summary>
    [Theory]
    [InlineData(3, 0, KTRDynamicGridGroupLayout.Corner.UpperLeft, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(3, 0, KTRDynamicGridGroupLayout.Corner.LowerRight, "2,1 1,1 0,1 2,0 1,0")]
    [InlineData(0, 2, KTRDynamicGridGroupLayout.Corner.UpperLeft, "0,0 0,1 1,0 1,1 2,0")]
    public void A_grid_fills_its_cells_from_its_start_corner(int columns, int rows, KTRDynamicGridGroupLayout.Corner corner, string places)
    {
        // The size is chosen to give square cells: (320 - 2 * 10) / 3 = 100 wide and (210 - 10) /
        // 2 = 100 high.
        var grid = SceneObject.ForInterface("Grid");
        (grid.Rect.Pivot, grid.Rect.SizeOffset) = (new(0, 1), new(320, 210));
        grid.Add<KTRDynamicGridGroupLayout>(g => (g.columnConstraint, g.rowConstraint, g.startCorner, g.spacing) = (columns, rows, corner, new(10)));
        for (var i = 0; i < 5; i++) new SceneObject("Cell", grid).Rect.Pivot = new(0, 1);

        Layout.RebuildNow(grid.Rect);

        Assert.All(grid.Children, cell => Assert.Equal(new Vector2(100), cell.Rect.Size));
        // One step is a cell of 100 plus the spacing of 10, so dividing by 110 gives column and
        // row. Y runs downwards from the upper left pivot and is negative; subtracting from 0
        // rather than negating keeps a zero from being printed as "-0".
        Assert.Equal(places, string.Join(' ', grid.Children.Select(cell => $"{cell.Rect.LocalPosition.X / 110},{(0 - cell.Rect.LocalPosition.Y) / 110}")));
    }

    [Fact]
    public void A_scrollbar_shows_while_its_view_moves()
    {
        using var stage = new GameStage();
        var view = MakeView(stage, 400);
        view.Horizontal = false;
        var thumb = SceneObject.ForInterface("Thumb", view.Object).Add<Picture>();
        view.Object.Add<KTRFadingScrollbar>(bar => (bar.targetScrollingArea, bar.targetImage) = (view, thumb));
        stage.RunFrame();
        Assert.Equal(0, thumb.Color.A);

        // Setting the position counts as movement and brings the thumb up. It is opaque after 0.45
        // seconds, partly faded at 0.95 and gone again at 1.95.
        view.VerticalPosition = 0;
        stage.RunFor(0.45f);
        Assert.Equal(1, thumb.Color.A);
        stage.RunFor(0.5f);
        Assert.InRange(thumb.Color.A, 0.3f, 0.8f);
        stage.RunFor(1);
        Assert.Equal(0, thumb.Color.A);
    }

    [Fact]
    public void A_carousel_decorates_its_cells_by_their_distance_from_its_middle()
    {
        using var stage = new GameStage();
        var carousel = MakeView(stage, 100).Object.Add<KTRCarouselScroller>(c => c.Direction = Axis.Horizontal);
        var things = new Things();
        carousel.carouselDelegate = things;
        // Having a delegate is not enough to get cells decorated: the list stays empty until
        // JumpTo.
        stage.RunFor(0.2f);
        Assert.Empty(things.Distances);

        carousel.JumpTo(5);
        stage.RunFrame();
        // Distances are counted in cells and have no sign, so both neighbours of cell 5 get 1. The
        // exact list also requires that one frame decorates each cell in sight just once, because
        // Things never clears its record.
        Assert.Equal([(4, 1), (5, 0), (6, 1)], things.Distances);
    }

    /// <summary>
    /// Starting from cell 5, a notch of -1 leads to 5 + 1 = 6 and 2 notches lead to 5 - 2 = 3. A
    /// turn of 0.3 is too little to change cells, and 5 settles in the middle again.
    /// </summary>
    [Theory]
    [InlineData(-1, 6)]
    [InlineData(2, 3)]
    [InlineData(0.3f, 5)]
    public void The_wheel_brings_other_cells_of_a_carousel_to_its_middle(float notches, int middle)
    {
        using var stage = new GameStage();
        var carousel = MakeView(stage, 100).Object.Add<KTRCarouselScroller>(c => c.Direction = Axis.Horizontal);
        carousel.carouselDelegate = new Things();
        carousel.JumpTo(5);
        // The pointer has to be placed first, as the wheel acts on what lies beneath it.
        stage.Host.Send(HostEvent.Move(640, 400), HostEvent.Scroll(0, notches));
        stage.RunFor(2);
        Assert.Equal(0, carousel.CalculateElementDistance(carousel.ActiveCells.Single(cell => cell.DataIndex == middle).Rect), 0.01f);
    }

    [Fact]
    public void A_held_button_lets_go_when_it_can_not_be_used_any_longer()
    {
        using var stage = new GameStage();
        var notes = new List<string>();
        var holder = SceneObject.ForInterface("Button", KTRUIManager.instance.uiRoot.Object);
        var button = holder.Add<KTRPressReleaseTMPButton>();
        var longButton = holder.Add<KTRLongPressTMPButton>();
        button.onPress.Add(() => notes.Add("press"));
        button.onRelease.Add(() => notes.Add("release"));
        longButton.onLongPress.Add(() => notes.Add("long"));

        Press();
        // No pointer-up is ever sent, so the release has to come from the switching off itself.
        // Switching on again at once must not revive the hold: a second later no "long" has been
        // noted.
        holder.Active = false;
        holder.Active = true;
        stage.RunFor(1);
        Assert.Equal(["press", "release"], notes);

        Press();
        // Losing Interactable ends the second hold in the same way. The third press meets buttons
        // that are already unusable and leaves no note at all, not even a release.
        button.Interactable = longButton.Interactable = false;
        stage.RunFor(1);
        Press();
        stage.RunFor(1);
        Assert.Equal(["press", "release", "press", "release"], notes);

        void Press()
        {
            button.OnPointerDown(new());
            longButton.OnPointerDown(new());
        }
    }

    [Fact]
    public void A_container_that_is_called_back_half_way_goes_on_from_where_it_stands()
    {
        using var stage = new GameStage();
        // Runs past the first update before the slide starts, so that it can not cut the movement
        // short.
        stage.RunFor(0.2f);
        var container = SceneObject.ForInterface("Header", KTRUIManager.instance.uiRoot.Object).Add<KTRToggleableAnchorContainer>();
        var shown = container.Rect.AnchorMin;
        container.SetVisibility(false);
        stage.RunFor(0.15f);
        var halfWay = container.Rect.AnchorMin;
        Assert.NotEqual(shown, halfWay);

        container.SetVisibility(true);
        // No frame has run since the call, so a jump to either end of the slide would show here.
        Assert.Equal(halfWay, container.Rect.AnchorMin);
        stage.RunFor(0.3f);
        Assert.Equal(shown, container.Rect.AnchorMin);
    }

    [Fact]
    public void A_container_that_slides_sideways_leaves_its_height_to_others()
    {
        using var stage = new GameStage();
        stage.RunFor(0.2f);
        var container = SceneObject.ForInterface("Box", KTRUIManager.instance.uiRoot.Object).Add<KTRToggleableContainer>(made =>
            made.hideParameters = new(PivotPreset.MiddleRight, PivotPreset.MiddleLeft, Axis.Horizontal));
        container.SetVisibility(false);
        stage.RunFor(0.1f);
        // Shifts the container by 40 in the middle of its slide. The shift survives only if the
        // slide writes X alone; a slide that set the whole position each frame would wipe it out.
        container.Rect.AnchoredPosition += new Vector2(0, 40);
        stage.RunFor(0.3f);
        Assert.Equal(40, container.Rect.AnchoredPosition.Y, 0.01f);
        Assert.True(container.Rect.AnchoredPosition.X < -1000);
    }

    /// <summary>
    /// Needs a living stage, because the view hangs below the manager's root. The frame at the end
    /// lets the view take up its content before a test adds further widgets to it.
    /// </summary>
    static ScrollView MakeView(GameStage stage, float contentHeight)
    {
        var box = SceneObject.ForInterface("View", KTRUIManager.instance.uiRoot.Object);
        var content = SceneObject.ForInterface("Content", box);
        content.Rect.SizeOffset = new(100, contentHeight);
        var view = box.Add<ScrollView>(view => view.Content = content.Rect);
        stage.RunFrame();
        return view;
    }

    /// <summary>
    /// Offers ten cells of 50 each, taken from the scroller's own stock by one shared template, and
    /// keeps each decoration as a pair of data index and distance in the order of the calls.
    /// </summary>
    sealed class Things : KTRICarouselScrollerDelegate
    {
        static readonly Template<ListCell> template = Template.For<ListCell>("Cell", static _ => { });

        public readonly List<(int, float)> Distances = [];

        public int GetNumberOfCells() => 10;
        public float GetCellViewSize(int dataIndex) => 50;
        public ListCell GetCellView(RecyclingList scroller, int dataIndex) => scroller.TakeCell(template);

        public void DecorateCellView(KTRCarouselScroller scroller, ListCell cellView, float distance, int dataIndex, int cellIndex) =>
            Distances.Add((dataIndex, distance));
    }
}
