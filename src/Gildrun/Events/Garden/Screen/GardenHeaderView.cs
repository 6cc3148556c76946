/*
 * Builds the header of the garden screen in two layouts, one for wide windows and one for high
 * ones, out of the same parts: a name box, a grid of flower kinds and a row of pots. Both
 * templates go through For, which runs the layout's own build step first and then adds the bubble,
 * the sparkle and the dark cover that they share. The builders write what they create into the
 * header elements, which is how other code gets hold of it.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>In wide windows a column on either side of the garden, in high ones a band above it.</summary>
static class GardenHeaderView
{
    /// <summary>
    /// The views are made ahead for 15 kinds, whatever grows in the garden: five rows of three in
    /// landscape, one row of 15 in portrait. The three pots match the tiers 1 to 3 that a pot can
    /// show.
    /// </summary>
    const int MostKinds = 15, Pots = 3;

    public static readonly Template<KTRRoyalGardenScreenHeaderElements> Landscape = For(LayoutOrientations.Landscape, static header =>
    {
        SceneObject left = BoardView.AddColumn(header.Object, Edge.Left), right = BoardView.AddColumn(header.Object, Edge.Right);
        (header.leftSectionContainer, header.rightSectionContainer) = (left, right);
        BoardView.AddName(BoardView.AddBox(left), header);
        AddKinds(left, header, columns: 3, new(176));
        AddPots(right, header, size: 180);
    });

    public static readonly Template<KTRRoyalGardenScreenHeaderElements> Portrait = For(LayoutOrientations.Portrait, static header =>
    {
        // Of the containers this builder sets only headerContainer, and the landscape one only the
        // left and right sections, so code that reads them has to know which layout it was given.
        var top = header.headerContainer = BoardView.AddBand(header.Object, Edge.Top);
        var row = BoardView.AddRow(top, "First row");
        var name = BoardView.AddBox(row);
        // As high as the pots beside it.
        name.Get<LayoutElement>()!.FlexibleHeight = 1;
        // Stretched to the height of the pots, the box has room to spare, so its content is
        // centred.
        name.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
        BoardView.AddName(name, header);
        AddPots(row, header, size: 180);
        AddKinds(top, header, columns: MostKinds, new(108, 150));
    });

    static Template<KTRRoyalGardenScreenHeaderElements> For(LayoutOrientations orientation, Action<KTRRoyalGardenScreenHeaderElements> build) =>
        BoardView.For<KTRRoyalGardenScreenHeaderElements>("Garden", orientation, header =>
        {
            build(header);
            header.tooltip = KTRRoyalGardenContextualUITooltip.AddTo(header.Object);
            header.sparkleEffects = AddSparkle(header.Object);
            header.ftueDimmer = header.Object.AddCover("Dark", null);
            // Fully transparent at first, so a new header does not darken the garden.
            header.ftueDimmer.Color = Style.Dim.WithAlpha(0);
        });

    static void AddKinds(SceneObject parent, KTRRoyalGardenScreenHeaderElements header, int columns, Vector2 leastSize)
    {
        var box = BoardView.AddBox(parent);
        // The group sits on the box and not on the grid, so that the frame fades together with the
        // flowers in it.
        header.boardPieceProgressViewsCanvasGroup = box.Add<Group>();
        var grid = SceneObject.ForInterface("Flowers", box);
        grid.Add<LayoutElement>(static fill => fill.FlexibleWidth = 1);
        grid.Add<KTRDynamicGridGroupLayout>(flowers => (flowers.columnConstraint, flowers.spacing) = (columns, new(Style.Tight)));
        header.boardPieceProgressViews = [.. Enumerable.Range(0, MostKinds).Select(_ => KTRRoyalGardenBoardPieceProgressView.AddTo(grid, leastSize))];
    }

    static void AddPots(SceneObject parent, KTRRoyalGardenScreenHeaderElements header, float size)
    {
        var row = SceneObject.ForInterface("Pots", BoardView.AddBox(parent));
        row.StandInRow(Style.Tight);
        header.rewardFlowerPots = [.. Enumerable.Range(0, Pots).Select(_ => KTRRoyalGardenFlowerComposition.AddTo(row, size))];
    }

    static SceneObject AddSparkle(SceneObject screen)
    {
        var sparkle = screen.AddPicture(Occasions.Star, 120, 120);
        sparkle.Object.AddParticles("Trail", Occasions.Spark, static trail =>
        {
            (trail.Rate, trail.PlayOnEnabled) = (60, true);
            (trail.StartSize, trail.StartSpeed, trail.Lifetime) = (new(20, 60), new(20, 140), new(0.3f, 0.6f));
            trail.SizeOverLife = Curve.EaseInOut(0, 1, 1, 0);
        });
        // The trail plays as soon as it is enabled, so the object stays inactive until a sparkle
        // is wanted; activating it starts the particles.
        sparkle.Object.Active = false;
        return sparkle.Object;
    }
}
