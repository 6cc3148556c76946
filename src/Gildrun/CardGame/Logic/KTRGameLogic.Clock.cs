using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>The clock of a deal runs from the first thing that the player does, and goes on with the next one after a pause.</summary>
    public virtual void StartGameplayTimerIfNeeded() => logicStateBase.gameplayTimer.Start();

    public void PauseGameplayTimerIfNeeded()
    {
        var timer = logicStateBase.gameplayTimer;
        if (timer.currentState == KTRTimerBase.States.Running) timer.Pause();
    }

    /// <summary>A pause costs the second that had begun.</summary>
    public void AdjustGameplayTimerForResumedFocus()
    {
        if (!KTRUIManager.instance.WillAnyViewBeShowing()) logicStateBase.gameplayTimer.SetTime(MathF.Ceiling(gameplayTime));
    }
}
