using Gildrun.Ui;

namespace Gildrun.Events;

// A player who comes for the first time learns what to do, and does it once.
public sealed partial class KTRRoyalGardenScreen
{
    /// <summary>Explains the garden, over it.</summary>
    public void ShowInfoScreen(Action? leaving = null, Action? then = null)
    {
        gardenBoardView.EndAllWateringCanEffects();
        var info = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRRoyalGardenInfoScreenController>();
        (info.leaving, info.onFTUEDismissed) = (leaving, then);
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
        ShowInfoScreen(DarkenForHelp, PointToCell);
    }

    bool HasCellToPointTo => week.unusedWateringCans > 0 && !week.gardenGameData.AreAllPiecesRevealed();

    // The garden would flash between the dark behind the explanation and its own.
    void DarkenForHelp()
    {
        if (!isClosing && HasCellToPointTo) uiController.SetDark(true);
    }

    void PointToCell()
    {
        if (!this.Exists() || isClosing) return;

        if (!HasCellToPointTo)
        {
            EndFirstTimeHelp();
            return;
        }
        uiController.SetDark(true);
        gardenBoardView.ShowTapHintForFTUE();
    }
}
