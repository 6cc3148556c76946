/*
 * Opens and closes the garden's screen and reports a finished garden. ShowRoyalGardenScreen
 * readies the week and hands royalGardenGame to the mini game manager; while that game's screen
 * exists the garden counts as open, and the guards here test just that. DismissBoard closes it by
 * way of HandleGardenViewDismissed. A won garden is counted at once by OnBoardWonImmediate, while
 * the next one is planted here when the screen is opened again.
 */
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.MiniGames;
using Gildrun.Screens;

namespace Gildrun.Events;

// The garden's screen, and what happens there.
public sealed partial class KTRRoyalGardenEventsManager
{
    readonly KTRRoyalGardenMiniGame royalGardenGame = new();

    public bool IsRoyalGardenGameInProgress() => royalGardenGame.HasGameInProgress();
    public override bool IsEventViewDisplayed() => IsRoyalGardenGameInProgress();

    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    public void ShowRoyalGardenScreen(string entryPoint)
    {
        // A second call while the garden is open must not activate the game again, as Activate
        // would replace gameScreen and lose hold of the open one.
        if (activeEvent is not { } week || IsRoyalGardenGameInProgress()) return;

        GameManager.instance.gameLogic.hintManager.ClearHints();
        UIManager.instance.DismissPlayMenu();
        // Has to come before ActivateGame, since the screen is built from the active event as it
        // stands then.
        if (!week.completedAllTiers && week.gardenGameData.AreAllPiecesRevealed()) week.PlantNextGarden();
        hasViewedRoyalGardenScreen = true;
        shouldShowRoyalGardenNewFeaturePopup = false;
        Sounds.royalGardenScreenAppear.Play();
        KTRMiniGameManager.instance.ActivateGame(royalGardenGame);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_SCREEN_VIEWED,
            KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_ENTRY_POINT_PARAM_KEY, entryPoint);
    }

    public override void DismissBoard(bool showEventsHub)
    {
        if (!IsRoyalGardenGameInProgress()) return;

        Sounds.royalGardenScreenDisappear.Play();
        HandleGardenViewDismissed();
        if (showEventsHub) KTREventsHubManager.instance.ShowEventsHub(instantly: true);
    }

    /// <summary>True once, when the garden is seen for the first time.</summary>
    public bool AttemptToBeginFirstTimeHelp()
    {
        var isDue = !hasSeenRoyalGardenFTUE;
        hasSeenRoyalGardenFTUE = true;
        return isDue;
    }

    /// <summary>The garden is left, by whichever way. What was watered is kept.</summary>
    public void HandleGardenViewDismissed()
    {
        // Deactivate empties gameScreen before it closes the view, so when the closing view
        // reports back here, the second call ends at once.
        if (!IsRoyalGardenGameInProgress()) return;

        KTRMiniGameManager.instance.DeactivateGame(royalGardenGame);
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    /// <summary>The last flower was found. It counts from now on, whatever becomes of its celebration.</summary>
    public void OnBoardWonImmediate(KTRRoyalGardenEventInstance week)
    {
        // The report goes first, so that it reads the week before CompleteTier changes it.
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.TreasureData, KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_TIER_COMPLETED, new Dictionary<string, object?>
        {
            [KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_CURRENCY_USED_PER_TIER_PARAM_KEY] = week.cansUsedCurrentTier,
            [KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_CURRENCY_NEEDED_PER_TIER_PARAM_KEY] = week.gardenGameData.GetTotalNumBoardPiecePositions(),
        });
        week.CompleteTier();
        KTREventsHubManager.instance.LogRewardEarnedAnalytics();
        HandleEventCompleted();
    }

    protected override void ShowEventView(string entryPoint) => ShowRoyalGardenScreen(entryPoint);

    protected override void HandleEventSelectedTyped(KTRRoyalGardenEventInstance instance)
    {
        ShowRoyalGardenScreen("EventHub");
        instance.MarkEventAttempted();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CLICKED_EVENT_HUB_PLAY_CURRENT_EVENT);
    }
}
