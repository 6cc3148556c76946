using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>Seconds from the moment when nothing can be done to the message that says so.</summary>
    protected const float outOfMovesDelay = 5;

    const string OutOfMovesEntryPoint = "OutOfMovesPrompt";

    KTRTimerBase? outOfMovesCheckTimer;

    public abstract bool IsOutOfMoves();

    /// <summary>At most one message waits; this drops it.</summary>
    public void CancelOutOfMovesCheckTimer()
    {
        outOfMovesCheckTimer?.Stop();
        outOfMovesCheckTimer = null;
    }

    /// <summary>Shows the message if it should be shown now. True when it was.</summary>
    public virtual bool AttemptToShowOutOfMovesMessage()
    {
        if (!ShouldShowOutOfMovesMessage()) return false;

        CancelOutOfMovesCheckTimer();
        ShowOutOfMovesMessage();
        return true;
    }

    /// <summary>A message that waits already goes on waiting: checks come with every card that arrives somewhere.</summary>
    protected void CheckOutOfMoves()
    {
        if (IsOutOfMoves()) OnOutOfMoves();
    }

    protected virtual void OnOutOfMoves() => ScheduleOutOfMovesMessage(outOfMovesDelay);

    /// <summary>Lets the message follow, if it should still be shown then.</summary>
    protected void ScheduleOutOfMovesMessage(float delay)
    {
        CancelOutOfMovesCheckTimer();
        outOfMovesCheckTimer = KTRTimerManager.instance.StartCountupTimer(delay, _ => AttemptToShowOutOfMovesMessage());
    }

    protected abstract bool ShouldShowOutOfMovesMessage();

    protected virtual void ShowOutOfMovesMessage()
    {
        KTRUIManager.instance.CreateMessageBox()
            .SetImage(MessageBoxImages.Replay)
            .SetTitle(LocKey.KTR.GAME_OVER_TITLE)
            .SetMainText(LocKey.KTR.GAME_OVER_MAIN_TEXT)
            .SetButton1(LocKey.KTR.GAME_OVER_NO)
            .SetButton2(LocKey.KTR.GAME_OVER_YES, () =>
            {
                SetLastKnownEntryPoint(OutOfMovesEntryPoint);
                DealNextGame();
            })
            .Show();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NO_MORE_MOVES_PROMPT);
    }
}
