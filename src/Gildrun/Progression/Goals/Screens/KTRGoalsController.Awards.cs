using Engine.Input;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Progression;

// After a win, each goal that was reached gets its tick, and what it brings flies into the bar. However a step ends, its
// clean-up leaves everything as the player would have seen it at its end.
public sealed partial class KTRGoalsController
{
    const float BonusDelay = 1.25f;
    const float SecondsAfterResize = 0.15f;

    KTRCountdownTimer? resizeTimer;
    bool awardSequenceRunning, closesAfterAwards;

    /// <summary>Whether the player comes from a win, and is shown what it has brought.</summary>
    public bool shouldAwardGoalsIfNeeded { get; set; }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        if (!awardSequenceRunning) return;

        // What flies would miss its place. Whoever draws at the edge of the window changes its size many times, and loses one step.
        resizeTimer?.Stop();
        resizeTimer = KTRTimerManager.instance.StartCountdownTimer(SecondsAfterResize, _ => sequencesQueue.SkipSequence(onlyThisOne: true));
    }

    /// <summary>For a player who has seen enough: only what wants an answer still comes. A click on "Done" means the screen, too.</summary>
    /// <returns>Whether anything was left of it.</returns>
    public bool SkipAwards()
    {
        closesAfterAwards |= Hud.GetTopmostUI() == this && new ScreenPoint(Pointer.Position, Hud.uiCamera).IsOn(currentlyDisplayedElement.buttonDone.Rect);
        var wasShowing = sequencesQueue.IsSequencePlaying();
        sequencesQueue.SkipSequence();
        return wasShowing;
    }

    /// <returns>Whether any of these goals is still to be rewarded.</returns>
    bool AddGoalAwardAnimationToSequences(Func<int, KTRGoal?> goalAt)
    {
        var goals = Enumerable.Range(0, KTRGoalsManager.numGoalSlots).Select(goalAt).ToArray();
        if (!shouldAwardGoalsIfNeeded || !Array.Exists(goals, IsWaiting)) return false;

        var isBonusEarned = Array.TrueForAll(goals, static goal => goal is { isAwarded: true });
        // The screen comes in like that; it may first show the goals of another day.
        FadeOthers();
        // Also while the bar still comes: else the first click of a hasty player is lost.
        AddStep(Begin, static _ => { });
        for (var slot = 0; slot < goals.Length; slot++)
            if (IsWaiting(goals[slot])) AddAward(slot, goals[slot]!, goals);
        if (isBonusEarned) AddBonus();
        AddStep(EndShow, static _ => EndShow(null));
        if (Goals.goalsProgressionDeltas is { Count: > 0 } gains && gains.First().startingLevel < gains.Last().endingLevel)
            sequencesQueue.Enqueue(new KTRLevelUpSequence(gains.Last().endingLevel, gains.First().startingLevel));
        if (isBonusEarned) AddStep(Goals.OfferReminders);
        AddStep(Finish);
        return true;

        void Begin(Action done)
        {
            awardSequenceRunning = true;
            FadeOthers();
            Hud.ShowProgressionUI(withInteraction: false, done);
        }

        void FadeOthers()
        {
            for (var slot = 0; slot < goals.Length; slot++)
                if (!IsWaiting(goals[slot])) SetViewEnabled(slot, false, animate: false);
        }
    }

    static bool IsWaiting(KTRGoal? goal) => goal is { currentGoalState: KTRGoal.GoalState.Awarded };

    void AddAward(int slot, KTRGoal goal, KTRGoal?[] goals)
    {
        AddStep(done => currentlyDisplayedElement.ScrollToGoalAtIndex(slot, animated: true, then: done), wasSkipped =>
        {
            if (wasSkipped) ForEachLayout(popup => popup.ScrollToGoalAtIndex(slot, animated: false));
        });
        AddStep(done => currentlyDisplayedElement.AnimateGoalCompletion(slot, done), _ => ForEachLayout(popup => popup.ShowGoalCompletion(slot)));
        AddStep(done => FlyExperience(currentlyDisplayedElement.goalViews[slot].coinIconTransform, done), wasSkipped =>
        {
            FinishExperience(wasSkipped);
            goal.currentGoalState = KTRGoal.GoalState.AwardedAndSeen;
            if (Array.Exists(goals, IsWaiting)) SetViewEnabled(slot, false, animate: true);
        });
    }

    void AddBonus()
    {
        KTRCountdownTimer? flight = null;
        AddStep(done =>
        {
            for (var slot = 0; slot < KTRGoalsManager.numGoalSlots; slot++) SetViewEnabled(slot, false, animate: true);
            currentlyDisplayedElement.AnimateBonusAchieved();
            flight = KTRTimerManager.instance.StartCountdownTimer(BonusDelay, _ => FlyExperience(currentlyDisplayedElement.bonusCoinIconTransform, done));
        }, wasSkipped =>
        {
            flight?.Stop();
            ForEachLayout(static popup => popup.ShowBonusAchieved());
            FinishExperience(wasSkipped);
        });
    }

    /// <summary>What follows wants an answer.</summary>
    static void EndShow(Action? then)
    {
        Hud.SetTapToSkipVisibility(false);
        Hud.HideProgressionUI(then);
    }

    void Finish(Action done)
    {
        for (var slot = 0; slot < KTRGoalsManager.numGoalSlots; slot++) SetViewEnabled(slot, true, animate: true);
        awardSequenceRunning = false;
        done();
    }

    /// <summary>A step with a clean-up can be skipped.</summary>
    void AddStep(Action<Action> action, Action<bool>? cleanUp = null) =>
        sequencesQueue.Enqueue(new KTRSequenceableAction(action, cleanUp, canBeSkipped: cleanUp is not null, canBeAutoSkipped: cleanUp is not null));

    static void FlyExperience(Transform from, Action done)
    {
        Hud.CancelProgressionAnimations(useOnCompleteCallback: false);
        Hud.StartProgressionAnimation(from, Goals.goalsProgressionDeltas.FirstOrDefault()?.expAdded ?? 0, done);
    }

    static void FinishExperience(bool wasSkipped)
    {
        if (wasSkipped) Hud.CancelProgressionAnimations(useOnCompleteCallback: false);
        Goals.FinishShowingAward();
        Hud.progressionBarController.ReloadView();
    }

    void SetViewEnabled(int slot, bool enabled, bool animate) => ForEachLayout(popup => popup.goalViews[slot].SetViewEnabled(enabled, animate));
}
