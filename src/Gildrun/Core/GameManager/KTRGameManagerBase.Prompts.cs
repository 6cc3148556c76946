using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    /// <summary>What has to be asked before anything else may be shown.</summary>
    protected virtual void ShowBeforeStartupPrompts(Action onPromptsDismissed) => onPromptsDismissed.InvokeNullCheck();

    /// <summary>
    /// Offers the start to one prompt after another, in their order; true when one was shown. A player who has just come gets to
    /// play first.
    /// </summary>
    protected virtual bool ShowStartupPrompts()
    {
        KTRTimerManager.instance.StartFrameTimer(1, static _ => KTRLinkManager.instance.AttemptHandleLink(KTRLinkManager.HandlingContext.AfterStartupPrompts));
        if (isFreshInstall) return false;

        TryShowPlayMenuOnStartUp();
        return ShowLegalPrompts() || KTRLinkManager.instance.AttemptHandleLink(KTRLinkManager.HandlingContext.InterruptStartupPrompts);
    }

    /// <summary>What the player has to know before anything else.</summary>
    protected virtual bool ShowLegalPrompts() => false;

    /// <summary>Asks what to play when no deal is in progress. A prompt may still lie over it.</summary>
    protected virtual void TryShowPlayMenuOnStartUp() { }

    void AttemptToShowStartupPrompts()
    {
        // The fading loading screen would lie over them.
        if (isInitialized && !KTRLoadingScreenController.instance.Exists()) ShowStartupPrompts();
        else KTRTimerManager.instance.StartFrameTimer(1, _ => AttemptToShowStartupPrompts());
    }
}
