using Gildrun.Ui;

namespace Gildrun.Events;

// A player who comes for the first time learns what to do, and does it once.
public sealed partial class KTRRoyalGardenScreen
{
    /// <summary>Explains the garden, over it.</summary>
    public void ShowInfoScreen(Action? then = null)
    {
        gardenBoardView.EndAllWateringCanEffects();
        var info = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRRoyalGardenInfoScreenController>();
        info.onFTUEDismissed = then;
        KTRUIManager.instance.ShowView(info);
    }

    /// <summary>The player has watered the cell to which the hand pointed.</summary>
    public void EndFirstTimeHelp()
    {
        gardenBoardView.HideTapHintForFTUE();
        uiController.SetDark(false);
        uiController.SetHeaderButtonsEnabled(true);
        UpdatePlayButton();
    }

    void BeginHelp()
    {
        if (isClosing || !Manager.AttemptToBeginFirstTimeHelp()) return;

        uiController.SetHeaderButtonsEnabled(false);
        ShowInfoScreen(PointToCell);
    }

    void PointToCell()
    {
        if (!this.Exists() || isClosing) return;

        if (week.unusedWateringCans < 1 || week.gardenGameData.AreAllPiecesRevealed())
        {
            EndFirstTimeHelp();
            return;
        }
        uiController.SetDark(true);
        gardenBoardView.ShowTapHintForFTUE();
    }
}
