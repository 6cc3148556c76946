/*
 * Takes back one move after another while the undo key is held, and tells players about it who
 * undo singly. StartHoldUndoBehavior sets the clocks, UpdateUndoButton runs them down and calls
 * PerformUndo, and StopHoldUndoBehavior ends the hold. The prompt count is saved and loaded with
 * the rest of the game's data.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>
    /// Marks a hold time that isn't running. Real hold times start at 0 and grow, so the exact
    /// comparison in UpdateUndoButton works.
    /// </summary>
    const float NotHeld = -1;

    readonly KTRHoldUndoBehavior holdUndoBehavior = new();
    float holdUndoTotalTime = NotHeld;
    float holdUndoTimeUntilNextTrigger;
    bool isPerformingHoldUndo;
    int numIndividualUndosPerformInRow;
    int numHoldUndoPromptsShown;
    bool holdUndoPromptedThisSession;

    /// <summary>Whether moves run back, or have just done so.</summary>
    public bool IsPerformingChainUndo() => isPerformingHoldUndo;

    /// <summary>The key for undo is down.</summary>
    public void StartHoldUndoBehavior()
    {
        if (isPerformingHoldUndo) return;

        holdUndoTotalTime = 0;
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(0);
    }

    public void StopHoldUndoBehavior()
    {
        holdUndoTotalTime = NotHeld;
        // The flag outlives the key by a short while, and StartHoldUndoBehavior ignores a new
        // press until it falls. A key released before the first trigger never set it.
        if (isPerformingHoldUndo)
            KTRTimerManager.instance.StartCountdownTimer(holdUndoBehavior.timeInSecUntilNextUndoClick, _ => isPerformingHoldUndo = false);
    }

    /// <summary>Tells players who take back one move after another that the key for it can be held.</summary>
    protected void CheckHoldUndoMessage()
    {
        // The counter rises only while the hint is still new, because the tests before it cut the
        // line short. With a threshold of 3, the fourth undo in a row brings the message.
        if (isPerformingHoldUndo || !IsHoldUndoNew || ++numIndividualUndosPerformInRow <= holdUndoBehavior.individualUndoThreshold) return;

        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.HOLD_UNDO_MESSAGE_TITLE)
            .SetMainText(LocKey.KTR.HOLD_UNDO_MESSAGE_DESC)
            .SetButton1(LocKey.KTR.CLOSE, style: ButtonStyle.Blue)
            .SetCancelable(false)
            .Show();
        CountHoldUndoPrompt();
    }

    protected void EndRowOfUndos() => numIndividualUndosPerformInRow = 0;

    bool IsHoldUndoNew => !holdUndoPromptedThisSession && numHoldUndoPromptsShown < holdUndoBehavior.numPromptsToUser;

    void CountHoldUndoPrompt()
    {
        holdUndoPromptedThisSession = true;
        numHoldUndoPromptsShown++;
    }

    void UpdateUndoButton(KTRTimeVals timeVals)
    {
        if (holdUndoTotalTime == NotHeld) return;

        holdUndoTotalTime += timeVals.deltaRealTime;
        holdUndoTimeUntilNextTrigger -= timeVals.deltaRealTime;
        // At most one move goes back per update, however long the frame was.
        if (holdUndoTimeUntilNextTrigger >= 0) return;

        isPerformingHoldUndo = true;
        // Whoever does it knows of it.
        if (IsHoldUndoNew) CountHoldUndoPrompt();
        // The wait is set anew from the whole time held, so it can change as the hold goes on.
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(holdUndoTotalTime);
        PerformUndo();
    }
}
