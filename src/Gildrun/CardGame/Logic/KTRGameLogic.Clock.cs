using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>The clock of a deal runs from the first thing that the player does.</summary>
    public virtual void StartGameplayTimerIfNeeded() => logicStateBase.gameplayTimer.Start();

    public void PauseGameplayTimerIfNeeded()
    {
        var timer = logicStateBase.gameplayTimer;
        if (timer.currentState == KTRTimerBase.States.Running) timer.Pause();
    }

    /// <summary>Once the table is free again, the clock of a deal that has begun goes on: whoever thinks needs time, too. A pause costs the second that had begun.</summary>
    public void AdjustGameplayTimerForResumedFocus()
    {
        if (!App.HasFocus || KTRUIManager.instance.WillAnyViewBeShowing() || gameplayTime == 0) return;

        var timer = logicStateBase.gameplayTimer;
        // A window that comes back is told so twice, and a won game keeps its time.
        if (timer.currentState is KTRTimerBase.States.Running or KTRTimerBase.States.Stop) return;

        timer.SetTime(MathF.Ceiling(gameplayTime));
        StartGameplayTimerIfNeeded();
    }
}
