using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

public abstract partial class Journey
{
    /// <summary>The deal can't bring the task any more: the last move can be taken back, or the level played anew.</summary>
    /// <param name="reason">Reported as a part of the window's name.</param>
    public void ShowEventSoftFailPopup(string reason)
    {
        var name = NameOf(reason);
        var isOutOfMoves = Logic.IsOutOfUsefulMoves();
        var entryPoint = (isOutOfMoves ? "ObjectiveNoMoreMovePrompt" : "ObjectiveIncompletePrompt") + RetryButton + "Button";
        KTRUIManager.instance.CreateMessageBox()
            .SetImage(MessageBoxImages.Replay)
            .SetTitle(DEAL_OBJECTIVE_OUT_OF_MOVES_POPUP_HEADER)
            .SetMainText(isOutOfMoves ? KTRLocalization.Get(DEAL_OBJECTIVE_OUT_OF_MOVES_POPUP_BODY)
                : WithTask(DEAL_OBJECTIVE_SOFT_FAIL_POPUP_BODY, WillNextDealEase() ? DEAL_OBJECTIVE_DIFFERENT_DEAL : DEAL_OBJECTIVE_UNDO_OR_RETRY))
            .SetButton1(UNDO, name, "GoBack", Logic.PerformUndo)
            .SetButton2(RetryLabel, name, RetryButton, () => Retry(entryPoint))
            .Show(name);
    }

    /// <summary>The task was missed for good, and with it the deal.</summary>
    public void ShowEventFailedPopup()
    {
        var name = NameOf("ObjectiveFailed");
        var entryPoint = "ObjectiveIncompletePrompt" + RetryButton + "Button";
        KTRUIManager.instance.CreateMessageBox()
            .SetImage(MessageBoxImages.Sad)
            .SetTitle(DEAL_OBJECTIVE_FAIL_POPUP_HEADER)
            .SetMainText(WithTask(DEAL_OBJECTIVE_FAIL_POPUP_BODY, WillNextDealEase() ? DEAL_OBJECTIVE_DIFFERENT_DEAL : DEAL_OBJECTIVE_TRY_AGAIN))
            .SetButton2(RetryLabel, name, RetryButton, () => Retry(entryPoint))
            .SetCancelAction(static () => Hud.ShowPlayMenu())
            .Show(name);
    }

    string RetryButton => WillNextDealEase() ? "NewDeal" : "Retry";
    LocKey.KTR RetryLabel => WillNextDealEase() ? NEW_DEAL : RETRY;

    string WithTask(LocKey.KTR what, LocKey.KTR next) =>
        $"{Goal!.GetGoalDisplayDescription()}\n{KTRLocalization.Get(what)} {KTRLocalization.Get(next)}";

    void Retry(string entryPoint)
    {
        Logic.SetLastKnownEntryPoint(entryPoint);
        ReplayOrEaseDealObjective();
    }
}
