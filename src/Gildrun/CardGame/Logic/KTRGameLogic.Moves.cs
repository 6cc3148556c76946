namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>The one way for every move: it is checked, recorded and performed. False when the rules don't allow it.</summary>
    public bool HandleMoveMade(KTRMoveData move)
    {
        if (!CanMoveBeMade(move)) return false;

        RecordMoveMade(move);
        PerformMoveMade(move);
        return true;
    }

    /// <summary>For the hint button. A request counts even when there is nothing to show.</summary>
    public virtual void PerformHints()
    {
        logicStateBase.hintsUsed++;
        hintManagerBase.PerformHints();
    }

    public abstract void PerformUndo();

    protected abstract bool CanMoveBeMade(KTRMoveData move);
    protected abstract void PerformMoveMade(KTRMoveData move);
    protected abstract void ReportFirstMove();

    /// <summary>An undo is recorded too, and counts, but can't be undone itself.</summary>
    protected virtual void RecordMoveMade(KTRMoveData move, bool countAsMove = true)
    {
        var state = logicStateBase;
        if (countAsMove && ++state.movesMade == 1 && !IsGameBeingReplayed()) ReportFirstMove();
        StartGameplayTimerIfNeeded();
        if (!move.isUndo) state.moveDataStack.Push(move);
        state.totalMovesDataStack.Push(move);
    }
}
