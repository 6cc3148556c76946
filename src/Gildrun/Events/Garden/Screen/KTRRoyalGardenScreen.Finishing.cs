using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Events;

// A garden is finished: it blooms, the player collects, and the next one comes.
public sealed partial class KTRRoyalGardenScreen
{
    // The finished garden has bloomed, and waits for the player to go on.
    bool isReadyToCollect;

    /// <summary>The last flower was found.</summary>
    public void OnBoardWonImmediate()
    {
        isInputBlocked = true;
        uiController.DismissTooltip();
        Manager.OnBoardWonImmediate(week);
    }

    /// <summary>The last flower has grown.</summary>
    public void OnBoardWon()
    {
        UpdatePlayButton();
        gardenBoardView.Celebrate(
            growPot: () => uiController.GrowFlowerForGardenIndex(week.currentTierIndex - 1),
            finish: () =>
            {
                moveCounter.Object.Active = false;
                uiController.ShowProgressViews(false);
                uiController.ShowMessage(
                    KTRLocalization.Get(week.completedAllTiers ? LocKey.KTR.HOLIDAY_EVENTS_COMPLETED_SAGAMAP_BUTTON : LocKey.KTR.EVENTS_HUB_COMPLETED), bursts: true);
                if (week.completedAllTiers) Sounds.royalGardenEventCompletePopupAppear.Play();
            },
            done: () =>
            {
                (isReadyToCollect, isInputBlocked) = (true, false);
                UpdatePlayButton();
                Sounds.royalGardenCompleteButtonAppears.Play();
            });
    }

    /// <summary>Takes a finished garden to the shelf, and leads on to the next one. False when none waits for that.</summary>
    bool AttemptToCompleteCurrentGarden()
    {
        if (!isReadyToCollect) return false;

        (isReadyToCollect, isInputBlocked) = (false, true);
        UpdatePlayButton();
        if (week.completedAllTiers) uiController.ShowFinalFlowerEarnedAnimation(LeaveToShelf);
        else uiController.AnimateSparkleToBadge(week.currentTierIndex - 1, GoOnToNextGarden);
        return true;
    }

    void GoOnToNextGarden()
    {
        if (!this.Exists() || isClosing) return;

        week.PlantNextGarden();
        GameManager.instance.SaveSoon();
        uiController.SyncBoardPieceProgressViews();
        uiController.SyncRewardViews();
        uiController.ShowProgressViews(true);
        SlideToGarden(week.currentTierIndex, week.gardenGameData, then: Manager.AttemptToShowCloudSavePopup);
    }

    void LeaveToShelf()
    {
        if (!this.Exists() || isClosing) return;

        Manager.DismissBoard(showEventsHub: false);
        KTREventsHubManager.instance.ShowEventsRewardCollection();
        Manager.AttemptToShowCloudSavePopup();
    }
}
