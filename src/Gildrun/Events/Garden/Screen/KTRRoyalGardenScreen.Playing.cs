using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed partial class KTRRoyalGardenScreen
{
    bool isInputBlocked;

    public bool isViewingActiveGarden { get; private set; } = true;

    static KTRRoyalGardenEventsManager Manager => KTRRoyalGardenEventsManager.instance;

    public void OnTouchStarted(Vector2 screenPoint)
    {
        if (isInputBlocked || EventSystem.Current.OrNull()?.Hovered is not null) return;

        if (KTRUIManager.instance.GetTopDisplayedView() == uiController && isViewingActiveGarden) gardenBoardView.OnTouchStarted(screenPoint);
    }

    public void OnTouchEnded(Vector2 screenPoint) => gardenBoardView.ScheduleHint();

    public void SpendWateringCan()
    {
        Manager.OnWateringCanSpent(week);
        SyncMoveCounter();
    }

    public void TryShowTooltipForTouchInput(LocKey.KTR text) { }
    public void EndFirstTimeHelp() { }
    public void OnPieceFullyRevealed(KTRRoyalGardenMiniGamePiece flower) { }
    public void OnBoardWonImmediate() => Manager.OnBoardWonImmediate(week);
    public void OnBoardWon() => gardenBoardView.Celebrate(static () => { }, static () => { }, static () => { });
    public void OnExitButtonPressed() => Manager.DismissRoyalGardenScreen(showEventsHub: true);

    void SyncMoveCounter() => moveCounter.SetMoveCount(week.unusedWateringCans);
    void EndBoardTransition() { }
    void BeginHelp() { }
}
