/*
 * Shows a header and a subheader, hides them again and then calls back. StartSequence fills the
 * view and picks its clip, then either the view's own animation or, with reduced animations, a
 * countdown leads to OnAnimationComplete. Derived classes lengthen the step through IsLong and add
 * their own work around start, cancel and end.
 */
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Celebrations;

/// <summary>Large words of praise, which have the table for themselves.</summary>
public class KTRVictoryAnimationSequence(KTRVictoryAnimation victoryUI, string headerText, string subheaderText, bool gotNewRecord) : KTRIWinningSequence
{
    Action? onSequenceComplete;
    KTRCountdownTimer? countdownTimer;

    public bool canBeSkipped => true;
    public virtual bool canBeAutoSkipped => true;

    protected KTRVictoryAnimation VictoryUI => victoryUI;

    /// <summary>The player needs longer to read it.</summary>
    protected virtual bool IsLong => false;

    public virtual void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        victoryUI.SetTexts(headerText, subheaderText, gotNewRecord);
        victoryUI.SetClip(IsLong);
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled)
        {
            victoryUI.ShowForFullAnimations(OnAnimationComplete);
            return;
        }
        victoryUI.ShowForReducedAnimations();
        // No animation reports its end here, so a countdown over the view's Duration does.
        countdownTimer = KTRTimerManager.instance.StartCountdownTimer(GetDuration(), _ => OnAnimationComplete());
    }

    public virtual void CancelSequence(bool performCallback, bool immediate)
    {
        // Null when the full animation plays.
        countdownTimer?.Stop();
        victoryUI.Hide();
    }

    public void SkipSequence() { }
    public float GetDuration() => victoryUI.Duration;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    protected virtual void OnAnimationComplete()
    {
        victoryUI.Hide();
        var onComplete = onSequenceComplete;
        // Cleared before the call, so that a second end finds nothing left to invoke.
        onSequenceComplete = null;
        onComplete?.Invoke();
    }
}
