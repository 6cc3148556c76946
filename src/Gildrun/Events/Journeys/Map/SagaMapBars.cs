/*
 * Builds the two layouts of a level map's screen, one for portrait and one for landscape. For
 * hands both headers to Make, which sets up the screen, adds the header and then the play bar
 * below, and fills the fields of SagaMapScreenElements that SagaMapScreen later connects and
 * measures. The callers' addLeft and finish run once for each layout that is built, so they must
 * not count on running only once.
 */
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The bars of the table, with other things on them: what all level maps have.</summary>
static class SagaMapBars
{
    const float TabWidth = 760;
    const float BandHeight = 190, BandPadding = 64;

    /// <param name="addLeft">What stands above on the left; the player's experience stands on the right.</param>
    /// <param name="finish">Adds the last way on to the bar below.</param>
    public static Template<T>[] For<T>(Action<T, SceneObject> addLeft, Action<T, PlayBar> finish) where T : SagaMapScreenElements, new()
    {
        return
        [
            Make(LayoutOrientations.Portrait, BandHeight, (screen, header) =>
            {
                // Set in portrait only. In landscape the field is left alone, and
                // SagaMapScreen.FitMap counts a missing header as height 0, so the map may reach
                // up between the tabs.
                screen.headerBackgroundRect = header.Rect;
                // The negative insets push the ground past the left, right and upper edges, while
                // its lower edge stays on the band's.
                header.AddCover("Ground", Frames.TopBar, -Frames.Beyond, 0, -Frames.Beyond, -Frames.Beyond).TakesHits = true;
                var content = SceneObject.ForInterface("Content", header);
                content.Rect.Fill(BandPadding, 0, BandPadding);
                content.StandInRow(Style.Wide);
                addLeft(screen, content);
                screen.progressionElement = SagaMapProgressionView.Add(content);
            }),
            Make(LayoutOrientations.Landscape, HeaderView.TabHeight, (screen, header) =>
            {
                addLeft(screen, AddTab(header, Edge.Left, Frames.LeftTab));
                screen.progressionElement = SagaMapProgressionView.Add(AddTab(header, Edge.Right, Frames.RightTab));
            }),
        ];

        Template<T> Make(LayoutOrientations orientation, float headerHeight, Action<T, SceneObject> buildHeader) => Template.For<T>("Level map", screen =>
        {
            (screen.layoutType, screen.presentationParams, screen.constrainToSafeArea) = (new(orientation: orientation), Presentations.Cover, true);
            // The header comes first, because buildHeader needs it as the parent of what it adds.
            buildHeader(screen, AddHeader(screen, headerHeight));
            var bar = PlayBar.AddTo(screen.Object, orientation);
            screen.footerBackgroundRect = bar.Bar.Rect;
            (screen.buttonHome, screen.settingsButton, screen.buttonPlay) = (bar.Back, bar.Settings, bar.Play);
            screen.playButtonFlasher = bar.Play.AddFlasher(Style.SoftGlow);
            screen.goalsButton = bar.AddWayOn(Icons.Goals, LocKey.KTR.GOALS);
            // Runs last, so what it adds to the bar follows the goals button, and the fields set
            // above can be used in it.
            finish(screen, bar);
        });
    }

    static SceneObject AddHeader(SagaMapScreenElements screen, float height)
    {
        // Anchored to the whole upper edge with its pivot there: the offset of 0 keeps the full
        // width, and the height grows downwards.
        var header = SceneObject.ForInterface("Header", screen.Object);
        (header.Rect.AnchorMin, header.Rect.AnchorMax, header.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        header.Rect.SizeOffset = new(0, height);
        return header;
    }

    static SceneObject AddTab(SceneObject header, Edge side, Sprite ground)
    {
        var content = HeaderView.AddTab(header, side, TabWidth, ground);
        content.StandInRow(0);
        return content;
    }
}
