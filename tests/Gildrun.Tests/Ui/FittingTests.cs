/*
 * Checks the components that fit the interface to the window: offsets and padding beside covered
 * edges, anchors that turn, text sizes, scaling, anchoring to the screen, followers and shared
 * rows. The stage has a window of 1280 by 800 pixels with 25 covered on the left and 50 at the
 * top. A test builds its objects, changes or resizes something, and compares rectangles in numbers
 * that follow from these sizes.
 */
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.SafeAreaEdges;

namespace Gildrun.Tests.Ui;

public sealed class FittingTests : IDisposable
{
    // 2048 units of the canvas are 800 pixels, so 25 pixels are 64 units.
    readonly GameStage stage = new(1280, 800, "--insets", "25,0,0,50");

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The half starts with a margin of 10. The left edge moves to 10 + 64 = 74, the top to -10 -
    /// 128 = -138, or inverted to -10 + 128 = 118. Nothing is covered at the bottom, so that case
    /// stays as it was. With overlap alone the top stays too, because the lower half does not reach
    /// the covered strip.
    /// </summary>
    [Theory]
    [InlineData(Left | Top, None, false, 74, -138)]
    [InlineData(Left | Top, Top, false, 74, 118)]
    [InlineData(Bottom, None, false, 10, -10)]
    [InlineData(Left | Top, None, true, 74, -10)]
    public void Edges_keep_clear_of_what_the_system_covers(SafeAreaEdges edges, SafeAreaEdges inverted, bool onlyOverlap, float left, float top)
    {
        var root = KTRUIManager.instance.uiRoot;
        var lower = new SceneObject("Lower half", root.Object);
        (lower.Rect.AnchorMin, lower.Rect.AnchorMax) = (new(0, 0), new(1, 0.5f));
        (lower.Rect.OffsetMin, lower.Rect.OffsetMax) = (new(10), new(-10));

        var offset = lower.Add<KTRSafeAreaOffset>(o => (o.offsetOptions, o.invertOffset, o.useOverlapMode) = (edges, inverted, onlyOverlap));
        Assert.Equal((left, top), (MathF.Round(lower.Rect.OffsetMin.X, 2), lower.Rect.OffsetMax.Y));

        // Switching the component off has to give back the margins it found.
        offset.Enabled = false;
        Assert.Equal((new Vector2(10), new Vector2(-10)), (lower.Rect.OffsetMin, lower.Rect.OffsetMax));
    }

    [Fact]
    public void Padding_grows_by_what_the_system_covers()
    {
        var row = SceneObject.ForInterface("Row", KTRUIManager.instance.uiRoot.Object);
        var group = row.Add<HorizontalGroup>(g => g.Padding = new(5));
        var padding = row.Add<KTRSafeAreaPadding>(p => p.paddingOptions = Left | Top);
        // The covered 64 units on the left and 128 at the top are added to the padding of 5 that
        // was there.
        Assert.Equal(new Border(69, 5, 5, 133), group.Padding);

        padding.Enabled = false;
        Assert.Equal(new Border(5), group.Padding);
    }

    [Fact]
    public void Anchors_turn_with_the_window()
    {
        var view = SceneObject.ForInterface("View", KTRUIManager.instance.uiRoot.Object);
        view.Rect.Fill();
        var turn = view.Add<KTROrientationChangeEvent>();
        var turns = new List<string>();
        turn.changedToLandscape.Add(() => turns.Add("wide"));
        turn.changedToPortrait.Add(() => turns.Add("upright"));
        var anchors = SceneObject.ForInterface("Part", view).Add<KTROrientationAnchors>(a =>
        {
            a.orientationReference = turn;
            (a.landscape, a.portrait) = (new(new(0, 0), new(0.5f, 1)), new(new(0, 0), new(1, 0.5f)));
        });
        // The anchors do not listen by themselves; without these two lines they would miss the
        // turn.
        turn.changedToLandscape.Add(anchors.UpdateOrientationAnchors);
        turn.changedToPortrait.Add(anchors.UpdateOrientationAnchors);

        stage.RunFrame();
        Assert.Equal(new(0.5f, 1), anchors.Rect.AnchorMax);
        // Just the second size changes the orientation. The first and the last keep it, so they
        // must not raise another event; "wide" comes from the first frame.
        foreach (var (width, height) in new[] { (1300, 800), (800, 1300), (800, 1280) })
        {
            stage.Host.Resize(width, height);
            stage.RunFor(0.5f);
        }
        Assert.Equal(["wide", "upright"], turns);
        Assert.Equal(new(1, 0.5f), anchors.Rect.AnchorMax);
    }

    [Fact]
    public void In_a_small_window_all_texts_grow_but_the_large_sentences_of_pages()
    {
        stage.Host.Resize(640, 400);
        stage.RunFor(0.5f);
        // Half the window size makes the text styles grow except BodyText. A changed line height
        // must not keep a style from being recognised.
        TextStyle[] styles = [Style.ButtonText, Style.RowText, Style.SecondText with { LineHeight = 1.25f }, Style.BodyText];
        Assert.Equal([true, true, true, false], styles.Select(style => KTRUIManager.instance.uiRoot.Object.AddLine(style, "Word", Style.Ink).Style.Size > style.Size));
    }

    /// <summary>
    /// The smaller ratio wins, so the whole picture fits: 1000 / 400 = 2.5 against 1000 / 300, and
    /// 900 / 300 = 3 against 2000 / 400.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 2.5f)]
    [InlineData(2000, 900, 3)]
    public void A_picture_is_scaled_into_its_frame(float width, float height, float scale)
    {
        var frame = SceneObject.ForInterface("Frame");
        frame.Rect.SizeOffset = new(width, height);
        var picture = SceneObject.ForInterface("Picture", frame);
        picture.Rect.SizeOffset = new(400, 300);
        picture.Add<KTRAspectRatioScaler>();
        stage.RunFrame();
        Assert.Equal(scale, picture.Rect.LocalScale.X, 0.0001f);
    }

    [Fact]
    public void An_object_of_the_world_stays_below_its_point_of_the_screen()
    {
        // With a half height of 400 for 800 pixels, one unit is one pixel. The right edge lies at
        // 640, and the offset of -40 gives 600; in the square window it is 400 - 40 = 360. The
        // depth of 7 is kept.
        var camera = new SceneObject("Camera").Add<Camera>(static camera => (camera.HalfHeight, camera.Transform.LocalPosition) = (400, new(0, 0, -100)));
        var star = new SceneObject("Star");
        star.Transform.Position = new(0, 0, 7);
        star.Add<KTRAnchorWorldObjectToScreen>(anchor => (anchor.cameraReference, anchor.xPosition, anchor.yPosition, anchor.xOffset) = (camera, 1, 0.5f, -40));
        Assert.Equal(new(600, 0, 7), star.Transform.Position);

        stage.Host.Resize(800, 800);
        stage.RunFor(0.5f);
        Assert.Equal(new(360, 0, 7), star.Transform.Position);
    }

    [Fact]
    public void Followers_go_with_their_leader_and_return_on_demand()
    {
        var leader = SceneObject.ForInterface("Leader");
        (leader.Rect.AnchoredPosition, leader.Rect.SizeOffset) = (new(50, 0), new(200, 100));
        // The follower has another parent, pivot and scale than its leader, so copying size and
        // position would not do; the rectangles have to match in world space.
        var follower = SceneObject.ForInterface("Follower", SceneObject.ForInterface("Elsewhere"));
        (follower.Rect.Pivot, follower.Rect.LocalScale) = (default, new(2, 2, 1));
        var (size, place) = (follower.Rect.SizeOffset, follower.Rect.AnchoredPosition);
        var synchronizer = leader.Add<KTRRectTransformSynchronizer>();
        synchronizer.AddFollower(follower.Rect);
        Assert.Equal(leader.Rect.GetWorldSpaceRect(), follower.Rect.GetWorldSpaceRect());

        leader.Rect.AnchoredPosition = new(-300, 20);
        stage.RunFrame();
        // Adding a follower again must not replace its remembered size and place, or
        // ClearFollowers(true) would return it to where the leader was.
        synchronizer.AddFollower(follower.Rect);
        Assert.Equal(leader.Rect.GetWorldSpaceRect(), follower.Rect.GetWorldSpaceRect());

        synchronizer.ClearFollowers(true);
        Assert.Equal((size, place), (follower.Rect.SizeOffset, follower.Rect.AnchoredPosition));
    }

    [Fact]
    public void A_row_is_shared_equally_by_those_that_are_seen()
    {
        var row = SceneObject.ForInterface("Row");
        row.Rect.SizeOffset = new(300, 50);
        row.Add<KTRHorizontalLayoutGroupManager>();
        // A pivot of zero makes the anchored position the left edge of the cell, which PlaceOf
        // reads.
        for (var i = 0; i < 3; i++) SceneObject.ForInterface("Cell", row).Rect.Pivot = default;
        stage.RunFrame();
        Assert.Equal([(0, 100), (100, 100), (200, 100)], row.Children.Select(PlaceOf));

        // The hidden cell gives up its share: 300 / 2 = 150 for each of the other two.
        row.Children[0].Active = false;
        stage.RunFrame();
        Assert.Equal([(0, 150), (150, 150)], row.Children.Skip(1).Select(PlaceOf));

        static (float, float) PlaceOf(SceneObject cell) => (cell.Rect.AnchoredPosition.X, cell.Rect.Size.X);
    }
}
