using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.MiniGames;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The garden's screen, and what happens there.
public sealed partial class KTRRoyalGardenEventsManager
{
    readonly KTRRoyalGardenMiniGame royalGardenGame = new();

    public bool IsRoyalGardenGameInProgress() => royalGardenGame.HasGameInProgress();
    public override bool IsEventViewDisplayed() => IsRoyalGardenGameInProgress();
    public override bool ShouldHidePlayfieldButton() => IsRoyalGardenGameInProgress();

    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    public void ShowRoyalGardenScreen(string entryPoint)
    {
        if (activeEvent is not { } week || IsRoyalGardenGameInProgress()) return;

        GameManager.instance.gameLogic.hintManager.ClearHints();
        UIManager.instance.DismissPlayMenu();
        if (!week.completedAllTiers && week.gardenGameData.AreAllPiecesRevealed()) week.PlantNextGarden();
        hasViewedRoyalGardenScreen = true;
        shouldShowRoyalGardenNewFeaturePopup = false;
        Sounds.royalGardenScreenAppear.Play();
        KTRMiniGameManager.instance.ActivateGame(royalGardenGame);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_SCREEN_VIEWED,
            KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_ENTRY_POINT_PARAM_KEY, entryPoint);
    }

    /// <summary>Does nothing when the garden isn't open.</summary>
    public void DismissRoyalGardenScreen(bool showEventsHub)
    {
        if (!IsRoyalGardenGameInProgress()) return;

        Sounds.royalGardenScreenDisappear.Play();
        HandleGardenViewDismissed();
        if (showEventsHub) KTREventsHubManager.instance.ShowEventsHub(instantly: true);
    }

    /// <summary>Whether the table has a game that fills the cans.</summary>
    public bool HasDealToContinue() => IsPlayingEventDeal() && Logic.IsGameInProgress();

    /// <summary>The player wants more cans: back to the game on the table, or to another one.</summary>
    public void PlayNextDealForGardenEvent()
    {
        KTRCoreAudioHooks.instance.sagaMapPlayButton.Play();
        var isCompleted = !IsEventInProgress();
        DismissRoyalGardenScreen(showEventsHub: isCompleted);
        if (isCompleted || HasDealToContinue()) return;

        if (IsPlayingEventDeal()) Logic.DealNextGame();
        else ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(Logic.DealNewRandomGame);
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
        if (!IsRoyalGardenGameInProgress()) return;

        KTRMiniGameManager.instance.DeactivateGame(royalGardenGame);
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    /// <summary>The last flower was found. It counts from now on, whatever becomes of its celebration.</summary>
    public void OnBoardWonImmediate(KTRRoyalGardenEventInstance week)
    {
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
