using Gildrun.Core;
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Celebrations;

/// <summary>Shows what the goals bring that were reached, and waits until the player has closed their screen.</summary>
public sealed class KTRGoalCompletedSequence : KTRIWinningSequence
{
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        var hud = UIManager.instance;
        hud.ShowGoalsUI(onComplete, shouldAwardGoals: true);
        // The bar may be there from the step before. What the goals bring flies into it.
        hud.ShowProgressionUI(withInteraction: false);
        if (hud.IsTapToSkipWinAnimEnabled()) hud.SetTapToSkipVisibility(true, forceTopLayer: true);
    }

    /// <summary>Ends what the screen shows, but not the screen. False when nothing was shown any more.</summary>
    public static bool PerformTapToSkip() =>
        UIManager.instance.IsTapToSkipWinAnimEnabled() && UIManager.instance.GetShowingUI<KTRGoalsController>()?.SkipAwards() == true;

    public void CancelSequence(bool performCallback, bool immediate) { }
    public void SkipSequence() { }

    /// <summary>As long as the player likes.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
