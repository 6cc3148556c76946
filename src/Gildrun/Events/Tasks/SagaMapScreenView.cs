/*
 * Builds the level map screen in two layouts, upright and wide. Both go through For, which lays
 * down the map picture, a header strip, a footer strip and the buttons, and stores each made part
 * in the screen's fields. The layouts differ in their sizes and in the buildHeader callback, which
 * fills the header strip by way of AddName and AddExperience.
 */
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The bars of the table, with other things on them.</summary>
static class SagaMapScreenView
{
    const float TabWidth = 760;
    const float BandPadding = 64;
    /// <summary>
    /// The play button is centred, so it takes 280 of either half of the footer; PlayRoom is 320
    /// and leaves 40 of air on each side.
    /// </summary>
    const float PlayWidth = 560, PlayHeight = 176, PlayRise = 52, BorderReach = 14;

    // What the large button and the air around it take of either side.
    const float PlayRoom = 320;

    // The ground goes on below what a system bar covers.
    const float Beyond = 400;

    /// <summary>
    /// One bar across the whole width holds the name and the experience side by side. It is stored
    /// as headerBackgroundRect, so its height can be taken off the map's room.
    /// </summary>
    public static readonly Template<KTREventsHubSagaMapScreenElements> Portrait = For(LayoutOrientations.Portrait, static (screen, header) =>
    {
        screen.headerBackgroundRect = header.Rect;
        // Negative insets push the ground 400 past the left, right and top edges, while the 0
        // keeps its lower edge on the strip. It takes hits so that a touch on the bar does not go
        // through to what lies below.
        header.AddCover("Ground", Frames.TopBar, -Beyond, 0, -Beyond, -Beyond).TakesHits = true;
        var content = SceneObject.ForInterface("Content", header);
        content.Rect.Fill(BandPadding, 0, BandPadding);
        content.StandInRow(Style.Wide);
        AddName(screen, content);
        AddExperience(screen, content);
    }, headerHeight: 190, barHeight: 232, buttonWidth: 230);

    /// <summary>
    /// Two tabs in the corners leave the middle of the top edge free. No headerBackgroundRect is
    /// set here, and SagaMapScreen.FitMap counts a missing one as height 0.
    /// </summary>
    public static readonly Template<KTREventsHubSagaMapScreenElements> Landscape = For(LayoutOrientations.Landscape, static (screen, header) =>
    {
        AddName(screen, AddTab(header, Edge.Left, Frames.LeftTab));
        AddExperience(screen, AddTab(header, Edge.Right, Frames.RightTab));
    }, headerHeight: HeaderView.TabHeight, barHeight: 184, buttonWidth: 300);

    static Template<KTREventsHubSagaMapScreenElements> For(
        LayoutOrientations orientation, Action<KTREventsHubSagaMapScreenElements, SceneObject> buildHeader,
        float headerHeight, float barHeight, float buttonWidth) => Template.For<KTREventsHubSagaMapScreenElements>("Level map", screen =>
    {
        (screen.layoutType, screen.presentationParams, screen.constrainToSafeArea) = (new(orientation: orientation), Presentations.Cover, true);
        // Made before the bars, so that they lie over it. It has no sprite until a picture of the
        // map is taken.
        screen.mapPicture = screen.Object.AddCover("Map", null);
        buildHeader(screen, AddStrip(screen, "Header", 1, headerHeight));
        var footer = AddStrip(screen, "Footer", 0, barHeight);
        screen.footerBackgroundRect = footer.Rect;
        footer.AddCover("Ground", Frames.BottomBar, -Beyond, -Beyond, -Beyond).TakesHits = true;
        AddButtons(screen, footer, buttonWidth);
        AddPlayButton(screen, footer);
    });

    /// <summary>
    /// Makes a strip over the full width at the bottom (edge 0) or the top (edge 1). Anchors and
    /// pivot share that edge, so the height grows inwards: a header of 190 reaches from the top
    /// edge to 190 below it.
    /// </summary>
    static SceneObject AddStrip(KTREventsHubSagaMapScreenElements screen, string name, float edge, float height)
    {
        var strip = SceneObject.ForInterface(name, screen.Object);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        // The anchors already span the width, so 0 adds nothing to it.
        strip.Rect.SizeOffset = new(0, height);
        return strip;
    }

    static SceneObject AddTab(SceneObject header, Edge side, Sprite ground)
    {
        var content = HeaderView.AddTab(header, side, TabWidth, ground);
        content.StandInRow(0);
        return content;
    }

    static void AddName(KTREventsHubSagaMapScreenElements screen, SceneObject content)
    {
        var column = content.AddColumn(0);
        column.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        screen.sagaMapNameText = column.AddLine(Style.SectionText with { SmallestSize = 34 }, "", Style.LightGold);
        var time = SceneObject.ForInterface("Time", column);
        time.StandInRow(Style.Tight);
        time.AddIcon(Icons.Clock, Style.SmallIcon, Style.PaleInk);
        screen.textCountdownTimer = time.AddLine(Style.RowText, "", Style.Ivory);
    }

    static void AddExperience(KTREventsHubSagaMapScreenElements screen, SceneObject content) =>
        screen.progressionElement = SagaMapProgressionView.Add(content);

    static void AddButtons(KTREventsHubSagaMapScreenElements screen, SceneObject footer, float width)
    {
        // Each half aligns its buttons towards the middle, so they gather beside the play button
        // and not at the outer edges.
        var left = AddSide(0, 0.5f, ChildAlignment.MiddleRight);
        // Made without the local AddButton, so PlayTap is not added to this button here.
        screen.buttonHome = ToolbarView.AddCaptionedButton(left, Icons.Back, LocKey.KTR.BACK, width);
        screen.settingsButton = AddButton(left, Icons.Settings, LocKey.KTR.SETTINGS);
        var right = AddSide(0.5f, 1, ChildAlignment.MiddleLeft);
        screen.goalsButton = AddButton(right, Icons.Goals, LocKey.KTR.GOALS);
        screen.rewardsButton = AddButton(right, Icons.Trophy, LocKey.KTR.WEEKLY_EVENT_BADGE_COLLECTION_SETTINGS_BUTTON);

        SceneObject AddSide(float from, float to, ChildAlignment alignment)
        {
            var side = ToolbarView.AddSide(footer, from, to, alignment);
            // Only the inner edge of a side gives way to the play button: the left edge of the
            // right half, the right edge of the left half. In a footer 1920 wide, each half of 960
            // keeps 640 for its two buttons.
            side.Rect.OffsetMin = new(from > 0 ? PlayRoom : 0, 0);
            side.Rect.OffsetMax = new(from > 0 ? 0 : -PlayRoom, 0);
            return side;
        }

        KTRTMPButton AddButton(SceneObject side, Sprite icon, Wording caption)
        {
            var made = ToolbarView.AddCaptionedButton(side, icon, caption, width);
            made.Clicked.Add(ControlSounds.PlayTap);
            return made;
        }
    }

    static void AddPlayButton(KTREventsHubSagaMapScreenElements screen, SceneObject footer)
    {
        // Anchor and pivot are both at the top middle of the footer, so the button stands 52 above
        // the bar and reaches 124 into it. That leaves 60 below it in the wide layout, where the
        // bar is 184 high, and 108 in the upright one.
        var play = footer.AddButton(ButtonStyle.Green, "");
        (play.Rect.AnchorMin, play.Rect.AnchorMax, play.Rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        (play.Rect.AnchoredPosition, play.Rect.SizeOffset) = (new(0, PlayRise), new(PlayWidth, PlayHeight));
        // Negative insets let the border stand out by 14 on every side, which makes it 588 by 204.
        screen.buttonPlayChallengeBorder = play.Object.AddCover("Challenge", Frames.Chosen, -BorderReach, -BorderReach, -BorderReach, -BorderReach);
        (screen.buttonPlay, screen.playButtonFlasher) = (play, play.AddFlasher(Style.Glow));
    }
}
