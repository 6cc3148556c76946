using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

// What the player does in the garden, and where its buttons lead.
public sealed partial class KTRRoyalGardenScreen
{
    // While something is on its way that must not be missed.
    bool isInputBlocked;

    static KTRRoyalGardenEventsManager Manager => KTRRoyalGardenEventsManager.instance;
    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <summary>Whether a touch now is meant for the garden. Buttons tell of their clicks themselves.</summary>
    public bool TakesTouches => !isInputBlocked && uiController.IsCovering && KTRUIManager.instance.GetTopDisplayedView() == uiController
        && EventSystem.Current.OrNull()?.Hovered is null;

    public void OnTouchStarted(Vector2 screenPoint)
    {
        if (!TakesTouches) return;

        uiController.DismissTooltip();
        gardenBoardView.OnTouchStarted(screenPoint);
    }

    public void OnTouchEnded(Vector2 screenPoint) => gardenBoardView.ScheduleHint();

    /// <summary>A cell is about to be watered.</summary>
    public void SpendWateringCan()
    {
        Manager.OnWateringCanSpent(week);
        SyncMoveCounter();
    }

    public void OnPieceFullyRevealed(KTRRoyalGardenMiniGamePiece flower)
    {
        uiController.SyncBoardPieceProgressViews();
        if (week.gardenGameData.AreAllPiecesForShapeIndexRevealed(flower.shapeIndex)) uiController.PlayProgressViewFullyRevealedTween(flower.shapeIndex);
    }

    /// <summary>Says something about what was touched, unless the garden is finished or only one cell can be touched.</summary>
    public void TryShowTooltipForTouchInput(LocKey.KTR text)
    {
        if (isInputBlocked || gardenBoardView.garden.AreAllPiecesRevealed() || gardenBoardView.isShowingPointerFTUE) return;

        var shown = week.unusedWateringCans > 0 ? text : LocKey.KTR.ROYAL_GARDEN_TOOLTIP_OUT_OF_CANS;
        uiController.ShowTooltip(KTRLocalization.Get(shown), OnCanvas(moveCounter.RightEnd));
        Sounds.royalGardenChestTooltipAppear.Play();
    }

    /// <summary>Also for the key. Whoever is shown around first does what the hand asks for.</summary>
    public void OnExitButtonPressed()
    {
        if (!isInputBlocked && !gardenBoardView.isShowingPointerFTUE && !AttemptToCompleteCurrentGarden()) Manager.DismissBoard(showEventsHub: true);
    }

    public void OnPlayButtonPressed()
    {
        if (isInputBlocked || AttemptToCompleteCurrentGarden()) return;

        GameManager.instance.gameLogic.SetLastKnownEntryPoint(UIManager.PlayMenuEntryPoint);
        Manager.PlayNextDeal();
    }

    public void OnBadgeButtonPressed()
    {
        if (isInputBlocked || AttemptToCompleteCurrentGarden()) return;

        gardenBoardView.EndAllWateringCanEffects();
        uiController.MarkShelf(isNew: false);
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    public void OnSettingButtonPressed()
    {
        gardenBoardView.EndAllWateringCanEffects();
        UIManager.instance.ShowSettingsMenu();
    }

    void SyncMoveCounter()
    {
        moveCounter.SetMoveCount(week.unusedWateringCans);
        UpdatePlayButton();
    }

    void UpdatePlayButton()
    {
        uiController.SetPlayButtonText(KTRLocalization.Get(
            isReadyToCollect ? LocKey.KTR.PUZZLE_EVENTS_COLLECT : Manager.HasDealToContinue() ? LocKey.KTR.CONTINUE : LocKey.KTR.NEW_DEAL));
        uiController.UpdatePlayButton(isEnabled: !isInputBlocked, gleams: isReadyToCollect || week.unusedWateringCans < 1);
    }
}
