using Engine.Input;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Puzzles;

/// <summary>The step after a win that shows which piece it has brought.</summary>
public sealed class KTRPuzzlePieceAwardSequence(KTRPuzzleUpdateResult puzzleUpdateResult) : KTRIWinningSequence
{
    double startTime;
    KTRPuzzleViewController? screen;

    // It shortens itself instead.
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        startTime = Clock.Time;
        screen = UIManager.instance.ShowPuzzleView(puzzleUpdateResult, onComplete);
    }

    /// <summary>
    /// The player has clicked somewhere. Nobody misses their first piece, nor any other by the second half of a double click that
    /// was meant for the cards.
    /// </summary>
    public void AdvanceAnimation()
    {
        if (KTRPuzzleManager.instance.numPiecesEarned > 1 && Clock.Time - startTime > Pointer.DoubleClickTime) screen.OrNull()?.AdvanceAnimation();
    }

    public void CancelSequence(bool performCallback, bool immediate) => screen.OrNull()?.Cancel();
    public void SkipSequence() { }
    public float GetDuration() => KTRPuzzleProgressView.GetPuzzleAwardAnimationDuration();
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
