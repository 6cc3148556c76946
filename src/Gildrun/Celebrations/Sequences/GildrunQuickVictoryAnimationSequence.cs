using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Celebrations;

/// <summary>
/// Words of praise, and the experience that the win has brought. The cards take off soon after the words have come, so the step
/// ends long before what it shows. Before the cards are gone it also tells which of their animations is a new one.
/// </summary>
public sealed class GildrunQuickVictoryAnimationSequence(
    KTRQuickVictoryAnimation victoryUI, string headerText, string subHeaderText, bool gotNewRecord, uint xpEarned) : KTRIWinningSequence
{
    // The news comes before the cards have gone.
    const float CollectionPopupLead = 2;

    Action? onSequenceComplete;
    KTRCountdownTimer? sequenceOutroTimer, cardAnimationDelayTimer, animationCollectionTimer;
    bool isShown, isOver, hideProgressionUIAfterAnimation = true;

    /// <summary>Everybody sees once how an animation joins the collection.</summary>
    public bool canBeSkipped => animCollectionName == "" || GameManager.instance.gameLogic.winningAnimations.hasShownWinningAnimationCollectionPopup;
    public bool canBeAutoSkipped => canBeSkipped;

    /// <summary>From the words to the take-off of the cards, in seconds.</summary>
    public float cardAnimationDelay { get; set; }

    /// <summary>The new animation, if it is one, and how long the cards will take.</summary>
    public string animCollectionName { get; set; } = "";
    public float animCollectionDelay { get; set; }

    static UIManager Hud => UIManager.instance;

    /// <summary>Another step goes on with the bar.</summary>
    public void PreventProgressionUIFromHiding() => hideProgressionUIAfterAnimation = false;

    public void StartSequence(Action? onComplete)
    {
        onSequenceComplete = onComplete;
        isShown = true;
        if (xpEarned > 0) ShowExperience();
        victoryUI.Show(headerText, subHeaderText, gotNewRecord);
        sequenceOutroTimer = KTRTimerManager.instance.StartCountdownTimer(victoryUI.outroTimerDuration, _ => victoryUI.Leave(Finish));
        if (animCollectionName != "")
            animationCollectionTimer = KTRTimerManager.instance.StartCountdownTimer(
                cardAnimationDelay + animCollectionDelay - CollectionPopupLead, _ => Hud.ShowWinAnimationCollectionPopup(animCollectionName));
        if (cardAnimationDelay > 0) cardAnimationDelayTimer = KTRTimerManager.instance.StartCountdownTimer(cardAnimationDelay, _ => Complete());
        else Complete();
    }

    /// <summary>Ends what is still shown, also after the step.</summary>
    public void CancelSequence(bool performCallback, bool immediate)
    {
        cardAnimationDelayTimer?.Stop();
        animationCollectionTimer?.Stop();
        if (isOver) return;

        sequenceOutroTimer?.Stop();
        Hud.CancelProgressionAnimations(useOnCompleteCallback: false);
        Finish();
    }

    /// <summary>The experience counts, though nobody has seen it fly.</summary>
    public void SkipSequence() => CancelSequence(performCallback: false, immediate: true);

    public float GetDuration() => victoryUI.outroTimerDuration;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    void ShowExperience()
    {
        Hud.ShowProgressionUI(withInteraction: false, () =>
        {
            if (isShown) Hud.StartProgressionAnimation(victoryUI.particleSpawnPos, xpEarned);
        });
        Hud.progressionBarController.ShowShortenedAnimationGradient(withAnimation: true);
    }

    void Complete()
    {
        var onComplete = onSequenceComplete;
        onSequenceComplete = null;
        onComplete?.Invoke();
    }

    void Finish()
    {
        (isShown, isOver) = (false, true);
        victoryUI.Hide();
        if (xpEarned == 0) return;

        KTRProgressionManager.instance.DequeueProgressionDeltaQueue();
        Hud.progressionBarController.ReloadView();
        if (hideProgressionUIAfterAnimation) Hud.HideProgressionUI();
        Hud.progressionBarController.HideShortenedAnimationGradient(withAnimation: true);
    }
}
