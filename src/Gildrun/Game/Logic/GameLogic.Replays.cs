using System.Diagnostics.CodeAnalysis;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Game;

// A deal whose solution is known can be watched. What happens then counts for nothing.
public sealed partial class GameLogic
{
    public const string ShowMeHowToWinEntryPoint = "ShowMeHowToWin";

    readonly GildrunGameLogicState playerLogicState = new();
    readonly GildrunGameLogicState replayLogicState = new();
    readonly KTRDealReplayer replayer;

    public GameLogic() => replayer = new(this);

    public override bool IsGameBeingReplayed() => replayer.IsActive;

    /// <summary>Whether the table is still busy with the last move, so that no other one can follow.</summary>
    public bool IsMoveUnderWay() => isReshuffleAnimationActive || IsWaitingOnAnimationForGameWon();

    /// <summary>Shows how a deal is won. The game in progress ends with it, so the player is asked.</summary>
    public void ReplaySolutionForDeal(Deal? deal)
    {
        if (!CanReplaySolution(deal)) return;

        if (IsExpeditionDeal()) Expedition.AttemptForfeitWarningBeforeAction(() => StartReplay(deal));
        else if (IsGameInProgress() && logicState.movesMade > 0)
            Hud.ShowDealForfeitPopup(() => StartReplay(deal), answer: LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_YES);
        else StartReplay(deal);
    }

    /// <summary>Asks nothing: whoever wants to see this has given up.</summary>
    public void ReplaySolutionForCurentDeal()
    {
        if (CanReplaySolution(currDeal)) StartReplay(currDeal);
    }

    /// <summary>Escape ends a replay like its button.</summary>
    public void StopReplay() => replayer.StopReplay();

    bool CanReplaySolution([NotNullWhen(true)] Deal? deal)
    {
        if (deal?.IsValidDeal() != true)
        {
            KTRLogger.LogError("Attempting to use Show Me How To Win on an invalid deal. Exiting early.");
            return false;
        }
        if (gameState != State.Normal)
        {
            KTRLogger.LogError("Attempting to use Show Me How to Win while a game is being dealt.");
            return false;
        }
        return deal.CanViewShowMeHowToWin();
    }

    void StartReplay(Deal deal)
    {
        playerLogicState.ResetToBeginning();
        playerLogicState.currDeal = deal;
        replayLogicState.ResetState();
        replayer.ReplaySolution(deal, OnReplayCompleted);
        Hud.ShowHUD(false);
        // They belong to what is shown.
        playfield.FadePileMarks(true);
    }

    void OnReplayCompleted(bool wasStopped)
    {
        var isSolved = HasGameBeenWon();
        FinishDealAnimationImmediately();
        gameWonPendingCardAnim = null;
        playfield.PositionAllCards();
        playfield.ClearAllStacks();
        replayer.EndReplay();
        Hud.message.End();
        Hud.HideReplayControls();
        SetUIForNoGameInProgress();
        UpdateClusterElements();
        ShowEndOfReplay(wasStopped || isSolved);
    }

    void ShowEndOfReplay(bool canBeTried)
    {
        var box = Hud.CreateMessageBox().SetCancelAction(ShowPlayMenu);
        if (canBeTried)
        {
            box.SetImage(MessageBoxImages.Replay)
                .SetTitle(LocKey.KTR.SMHTW_REPLAY_TITLE)
                .SetMainText(LocKey.KTR.SMHTW_REPLAY_MESSAGE)
                .SetButton1(LocKey.KTR.MENU, ShowPlayMenu)
                .SetButton2(LocKey.KTR.YES, () =>
                {
                    SetLastKnownEntryPoint(ShowMeHowToWinEntryPoint);
                    DealReplay();
                });
        }
        else
        {
            box.SetImage(MessageBoxImages.Warning)
                .SetTitle(LocKey.KTR.SMHTW_SOLUTION_ERROR_TITLE)
                .SetMainText(LocKey.KTR.SMHTW_SOLUTION_ERROR_BODY)
                .SetButton2(LocKey.KTR.OK, ShowPlayMenu);
        }
        box.Show();

        static void ShowPlayMenu() => Hud.ShowPlayMenu();
    }
}
