/*
 * Builds the portrait and landscape templates that level map screens share. For calls Make once
 * for each: it lays a strip along the top and one along the bottom, fills the header in the way of
 * that layout, and adds the side buttons and the large play button. The caller adds what differs
 * through addLeft and addLastButton, and may change the result in finish, which runs when all
 * parts are in place.
 */
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The bars of the table, with other things on them: what all level maps have.</summary>
static class SagaMapBars
{
    const float TabWidth = 760;
    const float BandPadding = 64;
    /// <summary>
    /// The button stands 52 above the footer and reaches 176 - 52 = 124 down into it, which leaves
    /// 108 free below in portrait and 60 in landscape.
    /// </summary>
    const float PlayWidth = 560, PlayHeight = 176, PlayRise = 52;

    // What the large button and the air around it take of either side.
    const float PlayRoom = 320;

    // The ground goes on below what a system bar covers.
    const float Beyond = 400;

    /// <param name="addLeft">What stands above on the left; the player's experience stands on the right.</param>
    /// <param name="addLastButton">The button at the right end, of this width.</param>
    public static Template<T>[] For<T>(Action<T, SceneObject> addLeft, Action<T, SceneObject, float> addLastButton, Action<T>? finish = null) where T : SagaMapScreenElements, new()
    {
        return
        [
            Make(LayoutOrientations.Portrait, (screen, header) =>
            {
                // Only this header spans the whole width. Landscape has two tabs in the corners
                // and leaves this rect unset.
                screen.headerBackgroundRect = header.Rect;
                // Negative margins carry the ground 400 past the strip, and the zero keeps it from
                // growing towards the map. It takes hits, so a tap on the bar doesn't reach what
                // lies beneath.
                header.AddCover("Ground", Frames.TopBar, -Beyond, 0, -Beyond, -Beyond).TakesHits = true;
                var content = SceneObject.ForInterface("Content", header);
                content.Rect.Fill(BandPadding, 0, BandPadding);
                content.StandInRow(Style.Wide);
                // Added before the player's experience, because the row places its children in the
                // order they are added.
                addLeft(screen, content);
                screen.progressionElement = SagaMapProgressionView.Add(content);
            }, headerHeight: 190, barHeight: 232, buttonWidth: 230),
            Make(LayoutOrientations.Landscape, (screen, header) =>
            {
                // Here the caller's content goes into a tab of its own, so its place doesn't
                // depend on a shared row.
                addLeft(screen, AddTab(header, Edge.Left, Frames.LeftTab));
                screen.progressionElement = SagaMapProgressionView.Add(AddTab(header, Edge.Right, Frames.RightTab));
            }, headerHeight: HeaderView.TabHeight, barHeight: 184, buttonWidth: 300),
        ];

        Template<T> Make(LayoutOrientations orientation, Action<T, SceneObject> buildHeader, float headerHeight, float barHeight, float buttonWidth) =>
            Template.For<T>("Level map", screen =>
            {
                (screen.layoutType, screen.presentationParams, screen.constrainToSafeArea) = (new(orientation: orientation), Presentations.Cover, true);
                // Edge 1 is the top of the screen, 0 the bottom.
                buildHeader(screen, AddStrip(screen, "Header", 1, headerHeight));
                var footer = AddStrip(screen, "Footer", 0, barHeight);
                screen.footerBackgroundRect = footer.Rect;
                footer.AddCover("Ground", Frames.BottomBar, -Beyond, -Beyond, -Beyond).TakesHits = true;
                // Goals is already on the right side by now, so the caller's button comes after
                // it.
                addLastButton(screen, AddButtons(screen, footer, buttonWidth), buttonWidth);
                // Added after the ground and the side buttons, so it is drawn over them.
                AddPlayButton(screen, footer);
                finish?.Invoke(screen);
            });
    }

    public static KTRTMPButton AddButton(SceneObject side, Sprite icon, Wording caption, float width)
    {
        var made = ToolbarView.AddCaptionedButton(side, icon, caption, width);
        // The tap sound is added here, so callers who build their last button with this method
        // needn't add it.
        made.Clicked.Add(ControlSounds.PlayTap);
        return made;
    }

    static SceneObject AddStrip(SagaMapScreenElements screen, string name, float edge, float height)
    {
        // Both anchors lie on one edge and span the full width. The pivot lies on the same edge,
        // so the height grows into the screen: edge 1 and height 190 cover the top 190.
        var strip = SceneObject.ForInterface(name, screen.Object);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        strip.Rect.SizeOffset = new(0, height);
        return strip;
    }

    static SceneObject AddTab(SceneObject header, Edge side, Sprite ground)
    {
        var content = HeaderView.AddTab(header, side, TabWidth, ground);
        content.StandInRow(0);
        return content;
    }

    /// <summary>Returns the right side, which has room for one more.</summary>
    static SceneObject AddButtons(SagaMapScreenElements screen, SceneObject footer, float width)
    {
        // Each side takes half of the footer and lines its buttons up towards the middle, next to
        // the play button.
        var left = AddSide(0, 0.5f, ChildAlignment.MiddleRight);
        screen.buttonHome = ToolbarView.AddCaptionedButton(left, Icons.Back, LocKey.KTR.BACK, width);
        screen.settingsButton = AddButton(left, Icons.Settings, LocKey.KTR.SETTINGS, width);
        var right = AddSide(0.5f, 1, ChildAlignment.MiddleLeft);
        screen.goalsButton = AddButton(right, Icons.Goals, LocKey.KTR.GOALS, width);
        return right;

        SceneObject AddSide(float from, float to, ChildAlignment alignment)
        {
            var side = ToolbarView.AddSide(footer, from, to, alignment);
            // Only the inner end is moved in. On a footer 2000 wide the left side ends at 680 and
            // the right one begins at 1320; the play button covers 720 to 1280, so 40 stay free on
            // either side.
            side.Rect.OffsetMin = new(from > 0 ? PlayRoom : 0, 0);
            side.Rect.OffsetMax = new(from > 0 ? 0 : -PlayRoom, 0);
            return side;
        }
    }

    static void AddPlayButton(SagaMapScreenElements screen, SceneObject footer)
    {
        // Anchored to the middle of the footer's upper edge, so it keeps its rise whatever the
        // height of the bar.
        var play = footer.AddButton(ButtonStyle.Green, "");
        (play.Rect.AnchorMin, play.Rect.AnchorMax, play.Rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        (play.Rect.AnchoredPosition, play.Rect.SizeOffset) = (new(0, PlayRise), new(PlayWidth, PlayHeight));
        (screen.buttonPlay, screen.playButtonFlasher) = (play, play.AddFlasher(Style.Glow));
    }
}
