/*
 * Builds the objects of the hub and its event cards, and stores those that change later in the
 * fields of KTREventsHubElements and KTREventsHubEventCard. Any makes the panel with an empty
 * list, and AddCard adds one card to such a list, with its stage on the left and a column on the
 * right. Texts and pictures that depend on the event start empty here.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The look of the hub: cards with a picture on the left, and on the right what there is to know and to do.</summary>
static class EventsHubView
{
    public const float ProgressIcon = 96;

    const float Width = 1880;

    // Three of them stand in a wide window without a need to scroll.
    const float StageWidth = 616, StageHeight = 462;
    /// <summary>
    /// The strip for the timer at the bottom of the stage. Veil and icons leave it free, so a
    /// change here moves them as well.
    /// </summary>
    const float FooterHeight = 84;
    const float IconSize = 300, LockSize = 96;
    const float NumberWidth = 150;
    const float BadgeInset = 52;

    static readonly TextStyle timeText = Style.RowText with { Size = 42, Align = TextAlign.Center, Wraps = false };

    public static readonly Template<KTREventsHubElements> Any = Template.For<KTREventsHubElements>("Events", static hub =>
    {
        var panel = hub.AddPanel(LocKey.KTR.EVENTS_HUB_TITLE, Width);
        hub.buttonRewardScreen = panel.AddSideButton(Icons.Badge).AddTooltip(LocKey.KTR.EVENTS_REWARD_COLLECTION_TITLE);
        hub.hubCardsContainer = panel.AddList();
        // Relies on AddList having given the list a LineGroup.
        hub.hubCardsContainer.Get<LineGroup>()!.Spacing = Style.Gap;
    });

    /// <summary>
    /// The callback fills the fields of the card before Get hands it back, so the caller receives
    /// it complete. The list must be the one the card is to stand in, as the card stretches to its
    /// width.
    /// </summary>
    public static KTREventsHubEventCard AddCard(SceneObject list, ButtonStyle mainButton) => list.AddElement("Event", made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInRow(Style.Gap);
        made.Add<KTREventsHubEventCard>(card =>
        {
            AddStage(made, card);
            // The column gets both kinds of progress, and the button, the completed row and the
            // text for later events side by side in the tree. All are made for every card, and
            // nothing here hides those that don't fit the state of the event.
            var column = made.AddColumn();
            card.eventTitleText = column.AddText(Style.SectionText with { Size = 68, SmallestSize = 44 }, "", Style.Spruce);
            AddProgress(column, card);
            // Starts as an empty row, unlike the progress bar, which is complete after
            // AddProgress.
            card.iconProgressBar = SceneObject.ForInterface("Icons", column);
            card.iconProgressBar.StandInRow(Style.Tight);
            card.playButton = column.AddButton(mainButton, LocKey.KTR.PLAY_NOW);
            card.eventCompleted = AddCompleted(column);
            card.comingSoonText = column.AddText(Style.BodyText, LocKey.KTR.EVENTS_HUB_COMING_SOON, Style.SoftInk);
        });
    }).Get<KTREventsHubEventCard>()!;

    static void AddStage(SceneObject row, KTREventsHubEventCard card)
    {
        var stage = SceneObject.ForInterface("Stage", row);
        stage.TakeSize(StageWidth, StageHeight);
        // From here on the order of calls is the order of layers, from back to front: the shadow
        // comes before the icon, and the overlay and veil after it. Moving a call changes what
        // covers what.
        card.headerImage = stage.Add<Picture>();
        card.hubBackgroundImage = stage.AddCover("Landscape", null);
        card.hubBackgroundImage.IsCropped = true;
        card.previewShadow = AddIcon("Shadow");
        card.previewImage = AddIcon("Icon");
        card.previewOverlayImage = AddIcon("Overlay");
        card.previewLock = AddVeil(stage);
        // Inset from the top by 462 - 84 = 378, which leaves a strip of 84 at the bottom.
        card.footerImage = stage.AddCover("Footer", null, top: StageHeight - FooterHeight);
        card.footerImage.Object.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(Style.Near, 0, Style.Near, 0);
        card.eventTimerText = card.footerImage.Object.AddLine(timeText, "", Color.White);
        stage.AddCover("Corners", Frames.PictureCorners);
        // Within the picture: the list cuts off what stands out of its first card.
        stage.Add<KTRBadgeOptions>(static options => options.badgeOptions = new(KTRBadge.Location.TopRight, offset: new(-BadgeInset)));
        // The whole stage acts as the button. It has no state colours, as these would tint the
        // picture, and can't be selected.
        card.previewImageButton = stage.Add<KTRTMPButton>(static button => (button.Colors, button.CanBeSelected) = (StateColors.None, false));
        card.previewImageButton.Clicked.Add(ControlSounds.PlayTap);

        // Centres a square in the part above the footer: 158 on either side, 39 above, and 84 + 39
        // = 123 below, which leaves 300 by 300 of the stage. Pictures of another shape keep their
        // proportions within it.
        Picture AddIcon(string name)
        {
            var side = (StageWidth - IconSize) / 2;
            var above = (StageHeight - FooterHeight - IconSize) / 2;
            var icon = stage.AddCover(name, null, side, FooterHeight + above, side, above);
            icon.KeepsAspect = true;
            return icon;
        }
    }

    static SceneObject AddVeil(SceneObject stage)
    {
        // Ends above the footer, so the timer isn't dimmed on a locked card.
        var veil = stage.AddCover("Veil", null, bottom: FooterHeight);
        veil.Color = Style.Dim;
        veil.Object.StandInColumn(0, ChildAlignment.MiddleCenter);
        veil.Object.AddIcon(Icons.Lock, LockSize, Style.LightGold);
        return veil.Object;
    }

    static void AddProgress(SceneObject column, KTREventsHubEventCard card)
    {
        card.progressionRow = SceneObject.ForInterface("Progress", column);
        card.progressionRow.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        card.progressionRow.StandInRow(Style.Near);
        card.progressionBar = card.progressionRow.AddColumn(0).AddProgress();
        card.progressionText = card.progressionRow.AddLine(Style.NumberText with { Size = 52, Align = TextAlign.Right }, "", Style.Spruce);
        // Reserves the same room whatever the number, so that the bar beside it needn't shift when
        // a digit is added.
        card.progressionText.Object.TakeSize(NumberWidth, 0);
    }

    static SceneObject AddCompleted(SceneObject column)
    {
        var row = SceneObject.ForInterface("Completed", column);
        // As high as a button, so a card that shows this row in place of playButton keeps its
        // height.
        row.TakeSize(0, Style.ButtonHeight).FlexibleWidth = 1;
        row.StandInRow(Style.Near);
        row.AddIcon(Icons.Check, Style.RowIcon, Style.Moss);
        row.AddLine(Style.ButtonText, LocKey.KTR.EVENT_COMPLETED, Style.Moss);
        return row;
    }
}
