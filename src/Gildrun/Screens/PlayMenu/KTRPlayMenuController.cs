/*
 * Runs the menu for choosing the next deal. Connect ties the buttons to their actions and decides
 * from the state of the game which buttons, icons and badges appear. When the menu is about to be
 * shown, the progression bar comes first and the menu is then sized to fit under it; dismissal
 * hides that bar again. Optional extras are attached to the same column as the buttons.
 */
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Puzzles;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Lets the player choose the next deal. Whoever leaves it without a choice plays on.</summary>
public sealed class KTRPlayMenuController : PanelUI<KTRPlayMenuElements>, KTRIMenu
{
    protected override IReadOnlyList<Template<KTRPlayMenuElements>> layoutPrefabs => [PlayMenuView.Any];

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        // Must come before the sizing below, which makes room only for a bar that is already
        // visible.
        UIManager.instance.ShowProgressionUI(withInteraction: true);
        UpdateRectTransformSize(currentlyDisplayedElement);
        ForEachLayout(static menu => menu.nativeAd.Display());
    }

    public override void ViewWillBeDismissed()
    {
        base.ViewWillBeDismissed();
        UIManager.instance.HideProgressionUI();
        ForEachLayout(static menu => menu.nativeAd.HideIfClicked());
    }

    /// <summary>The player may have signed in meanwhile, or out.</summary>
    public void RefreshCloudSaveButton() => ForEachLayout(static menu => menu.cloudSaveButton.OrNull()?.Active = KTRQVCloudSavePlayMenuButton.shouldDisplay);

    /// <summary>Stands in the middle of what the bar over it leaves free.</summary>
    protected override void UpdateRectTransformSize(KTRPlayMenuElements menu)
    {
        // The base class goes first, because the bar's height is taken off the size and position
        // that it leaves.
        base.UpdateRectTransformSize(menu);
        if (UIManager.instance.progressionBarController is not { visible: true } bar) return;

        Rect.SizeOffset -= new Vector2(0, bar.GetHeight());
        // Half the height, because the size shrinks around the pivot. For a bar 200 high and a
        // centred pivot, the menu loses 200 and moves down by 100: its top edge drops by 200 and
        // its bottom edge stays.
        Rect.AnchoredPosition -= new Vector2(0, bar.GetHeight() / 2);
    }

    protected override void Connect(KTRPlayMenuElements menu)
    {
        menu.nativeAd.clicked = GameManager.instance.gameLogic.SetDontShowNextInterstitial;
        menu.randomDealButton.Clicked.Add(UIManager.instance.OnPlayMenuRandomDealPressed);
        menu.dailyChallengeButton.Clicked.Add(UIManager.instance.OnPlayMenuDailyChallengePressed);
        // The button is hidden further down when there is no current deal, as well as for an
        // expedition deal.
        menu.replayDealButton.Clicked.Add(UIManager.instance.OnPlayMenuReplayPressed);
        // The first win of the day brings a piece.
        menu.puzzlePieceIcon.Object.Active = KTRPuzzleManager.instance is { puzzlePieceVisualsEnabled: true } puzzles && puzzles.CanAwardNewPieceNow();
        if (KTRDailyChallengesManager.instance.ShouldBadgeFeature())
        {
            KTRBadge.Attach(menu.dailyChallengeButton.Object);
            // Marked as soon as the badge is attached, whether or not the player then opens the
            // challenge.
            KTRDailyChallengesManager.instance.MarkFeatureBadged();
        }
        // A level begins on its map.
        menu.replayDealButton.Object.Active = GameManager.instance.gameLogic.currDeal is { isExpeditionDeal: false };
        menu.expeditionButton.Clicked.Add(ExpeditionManager.instance.NavigateToSagaMap);
        if (ExpeditionManager.instance.dailyLogInBonus is { IsOpen: true, IsTodayClaimed: false }) KTRBadge.Attach(menu.expeditionButton.Object);
        menu.eventsButton.Clicked.Add(UIManager.instance.OnPlayMenuEventsPressed);
        menu.eventsButton.Object.Active = KTREventsHubManager.IsFeatureAvailable() || KTRWeeklyEventsManager.IsFeatureAvailable();
        // The events hub goes before the weekly events. With no event, or no manager for one, the
        // sprite below becomes null and the icon is hidden while the button can still stand.
        var shownEvent = KTREventsHubManager.IsFeatureAvailable() ? KTREventsHubManager.instance.GetEventToShowOnPlayfieldButton() : KTRWeeklyEventsManager.instance.OrNull()?.activeEvent;
        menu.eventIcon.Sprite = shownEvent?.GetPlayfieldButtonIcon();
        menu.eventIcon.Object.Active = menu.eventIcon.Sprite.Exists();
        // The column that holds all the large buttons; the extras below become its children too.
        var choices = menu.randomDealButton.Object.Parent!;
        KTRCrossPromoPlayMenuButtonPromo.Current?.AttachTo(choices);
        KTRPlayMenuHeader.Current?.AttachTo(choices);
        // RefreshCloudSaveButton only shows or hides a button made here. If none is due now, the
        // field stays null and the refresh passes over it.
        if (KTRQVCloudSavePlayMenuButton.shouldDisplay) menu.cloudSaveButton = KTRQVCloudSavePlayMenuButton.AttachTo(choices);
    }
}
