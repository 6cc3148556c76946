using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    const float NotHeld = -1;

    readonly KTRHoldUndoBehavior holdUndoBehavior = new();
    float holdUndoTotalTime = NotHeld;
    float holdUndoTimeUntilNextTrigger;
    bool isPerformingHoldUndo;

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
        if (isPerformingHoldUndo)
            KTRTimerManager.instance.StartCountdownTimer(holdUndoBehavior.timeInSecUntilNextUndoClick, _ => isPerformingHoldUndo = false);
    }

    void UpdateUndoButton(KTRTimeVals timeVals)
    {
        if (holdUndoTotalTime == NotHeld) return;

        holdUndoTotalTime += timeVals.deltaRealTime;
        holdUndoTimeUntilNextTrigger -= timeVals.deltaRealTime;
        if (holdUndoTimeUntilNextTrigger >= 0) return;

        isPerformingHoldUndo = true;
        holdUndoTimeUntilNextTrigger = holdUndoBehavior.GetTimeUntilNextTrigger(holdUndoTotalTime);
        PerformUndo();
    }
}
