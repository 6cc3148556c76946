/*
 * Builds the templates of board screens. For sets layout and presentation, lets the caller's build
 * fill the screen, and then adds the play bar, the play button's gleam and the hidden message. The
 * public Add methods are tools for such a build: AddColumn and AddBand make areas at an edge,
 * AddBox and AddRow go into these, and AddName makes the heading. What has to change later is kept
 * in the fields of BoardElements, with texts and the badge empty at first.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>Parts of the screen around a board, over the bar that all of them have. In wide windows they stand in columns beside it, in high ones in bands.</summary>
static class BoardView
{
    const float BadgeSize = 132;
    const float BoxPadding = 56;

    /// <summary>
    /// A long name shrinks from 64 down to 36 instead of breaking into a second line.
    /// </summary>
    static readonly TextStyle nameText = Style.SectionText with { Size = 64, SmallestSize = 36, Wraps = false };

    public static Template<T> For<T>(string name, LayoutOrientations orientation, Action<T> build) where T : BoardElements, new() => Template.For<T>(name, screen =>
    {
        screen.layoutType = new(orientation: orientation);
        (screen.isCovering, screen.constrainToSafeArea, screen.presentationParams) = (true, true, Presentations.Cover);
        build(screen);
        // After build, so that the bar lies over what that made, and before the gleam, which needs
        // the playButton that is set here.
        AddBar(screen, orientation);
        screen.playButtonGleam = screen.playButton.AddFlasher(Style.SoftGlow);
        AddMessage(screen);
    });

    public static SceneObject AddColumn(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Close, Style.Close, Style.Close, Style.Close));
    public static SceneObject AddBand(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Gap, Style.Close, Style.Gap, Style.Close));

    public static SceneObject AddBox(SceneObject column) => column.AddElement("Box", static made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInColumn(Style.Near).Padding = new(BoxPadding);
        // The face takes hits, so a click on the box doesn't reach what lies below it.
        made.AddCover("Face", Frames.NightPanel).TakesHits = true;
    });

    /// <summary>The name of the event, and how long it lasts.</summary>
    public static void AddName(SceneObject parent, BoardElements screen)
    {
        var row = SceneObject.ForInterface("Name", parent);
        row.StandInRow(Style.Near);
        screen.badge = row.AddPicture(null, BadgeSize, BadgeSize);
        var words = row.AddColumn(0);
        words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        screen.headerText = words.AddText(nameText, "", Style.LightGold);
        screen.timerText = words.AddTimeLeft();
    }

    public static SceneObject AddRow(SceneObject band, string name)
    {
        var row = SceneObject.ForInterface(name, band);
        row.StandInRow(Style.Close);
        row.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        return row;
    }

    static SceneObject AddArea(SceneObject screen, Edge side, Border padding) => screen.AddElement($"{side}", made =>
    {
        // Fill spans the screen less the reach of the bar at the bottom; SetInset then ties the
        // area to its side, so it has to come second.
        made.Rect.Fill(bottom: PlayBar.WideWindowReach);
        made.Rect.SetInset(side, 0, 0);
        made.StandInColumn(Style.Close, ChildAlignment.MiddleCenter).Padding = padding;
    });

    static void AddBar(BoardElements screen, LayoutOrientations orientation)
    {
        var bar = PlayBar.AddTo(screen.Object, orientation);
        bar.Back.Clicked.Add(ControlSounds.PlayTap);
        (screen.exitButton, screen.settingsButton, screen.playButton) = (bar.Back, bar.Settings, bar.Play);
        screen.infoButton = bar.AddWayOn(Icons.Help, LocKey.KTR.RULES);
        screen.badgeButton = bar.AddWayOn(Icons.Badge, LocKey.KTR.WEEKLY_EVENT_BADGE_COLLECTION_SETTINGS_BUTTON);
    }

    static void AddMessage(BoardElements screen)
    {
        var ribbon = SceneObject.ForInterface("Message", screen.Object);
        ribbon.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        screen.messageText = ribbon.AddRibbonText();
        // Invisible and without hits at first, so that clicks still reach the board below it.
        screen.message = ribbon.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
        screen.messageBurst = ribbon.AddSparks(static sparks =>
        {
            (sparks.Burst, sparks.Shape, sparks.BoxSize) = (40, ParticleShape.Box, new(900, 100));
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime, sparks.Gravity) = (new(30, 90), new(200, 700), new(0.7f, 1.6f), 300);
        });
        // Keeps the sparks out of the ribbon's layout, which would otherwise make room for them.
        screen.messageBurst.Object.Add<LayoutElement>(static size => size.IsIgnored = true);
    }
}
