namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    /// <summary>What has to be asked before anything else may be shown.</summary>
    protected virtual void ShowBeforeStartupPrompts(Action onPromptsDismissed) => onPromptsDismissed.InvokeNullCheck();

    /// <summary>Offers the start to one prompt after another, in their order; true when one was shown.</summary>
    protected virtual bool ShowStartupPrompts() => false;

    void AttemptToShowStartupPrompts()
    {
        if (isInitialized) ShowStartupPrompts();
        else KTRTimerManager.instance.StartFrameTimer(1, _ => ShowStartupPrompts());
    }
}
