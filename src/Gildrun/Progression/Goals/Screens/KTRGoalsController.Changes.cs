/*
 * Turns the rows over to other goals, by two paths. QueueWhatIsNew and OnNewGoalsReady queue a
 * flip, in which FlipToNextGoals turns the rows one after another; a goal that the player swaps
 * goes from HandleSkipButtonClicked to SkipGoal, outside the queue, and turns its row alone. Both
 * scroll to the row first and end in Flip, which asks the manager for the goal now active in that
 * slot, so the manager must hold the new goal before its row turns.
 */
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

// Other goals take the places of those that are shown: one that the player swaps, or all three of a new day.
public sealed partial class KTRGoalsController
{
    const float SecondsBetweenFlips = 0.5f;

    readonly List<KTRCountdownTimer> flipGoalAnimCountdownTimers = [];

    void QueueWhatIsNew()
    {
        // Awards of the old goals come before the flip and those of the active goals after it, so
        // that each tick lands on a row that shows its goal. The second call must run in any case,
        // hence |= below and not ||.
        var hasAwards = AddGoalAwardAnimationToSequences(Goals.GetOldGoalAtIndex);
        if (Goals.hasOldGoals) QueueFlip();
        hasAwards |= AddGoalAwardAnimationToSequences(Goals.GetActiveGoalAtIndex);
        secondsToFailsafe = hasAwards ? FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_AWARD : FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_DEFAULT;
        if (!hasAwards)
        {
            Action<Action> first = Goals.hasEverShownGoalsTutorial ? ScrollToNextRelevantGoal : Hud.ShowGoalsTutorialPopup;
            sequencesQueue.Enqueue(new KTRSequenceableAction(first, null, canBeSkipped: true, canBeAutoSkipped: false));
            return;
        }
        ForEachLayout(static popup =>
        {
            popup.SetSkipButtonsVisible(false);
            popup.MakeRoom(Hud.progressionBarController.GetHeight(), TapToSkipView.Room);
        });
    }

    void QueueFlip() => sequencesQueue.Enqueue(new KTRSequenceableAction(FlipToNextGoals, _ => FinishFlips(), canBeSkipped: true, canBeAutoSkipped: false));

    void OnNewGoalsReady()
    {
        ShowNewGoalsButton();
        QueueFlip();
        // A running queue reaches the new flip by itself; only an idle one has to be locked, given
        // its time limit and started here.
        if (sequencesQueue.IsSequencePlaying()) return;

        // What was reached until now has just been paid.
        ForEachLayout(static popup => popup.RefreshDailyGoals());
        secondsToFailsafe = FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_DEFAULT;
        SetButtonsInteractable(false);
        sequencesQueue.BeginSequences(OnSequencesComplete);
    }

    void FlipToNextGoals(Action done)
    {
        // A flip can be queued on opening and again by OnNewGoalsReady. The first clears the old
        // goals, so the second ends here at once.
        if (!Goals.hasOldGoals)
        {
            done();
            return;
        }
        ForEachLayout(static popup => popup.ShowChecks(Goals.GetActiveGoalAtIndex, animated: true));
        // Counts layouts, not rows: with two of them, done waits until the last row has turned in
        // both. Three rows start at 0, 0.5 and 1 s; with 0.25 s to scroll and 0.36 s to turn, the
        // last is over at about 1.61 s.
        var unfinished = GetInstancedLayouts().Count;
        for (var i = 0; i < KTRGoalsManager.numGoalSlots; i++)
        {
            var slot = i;
            flipGoalAnimCountdownTimers.Add(KTRTimerManager.instance.StartCountdownTimer(SecondsBetweenFlips * slot, _ => ForEachLayout(popup =>
                popup.ScrollToGoalAtIndex(slot, animated: true, alwaysAnimate: true, then: () => Flip(popup, slot, CountLast)))));

            void CountLast()
            {
                if (slot == KTRGoalsManager.numGoalSlots - 1 && --unfinished == 0) done();
            }
        }
        // Each row keeps its own goal until it turns, so the old ones can go while they are still
        // on show.
        Goals.ClearOldGoals();
        Goals.DismissNotices();
        Hud.UpdateGoalsButtonBadgeIfNeeded();
    }

    /// <summary>Those that still wait turn now.</summary>
    void FinishFlips()
    {
        // Each scroll started here ends the one before it, whose callback then turns its row, so
        // none is left out.
        foreach (var timer in flipGoalAnimCountdownTimers)
            if (timer.currentState != KTRTimerBase.States.Stop) timer.StopAndCallCompleteDelegate();
        flipGoalAnimCountdownTimers.Clear();
    }

    /// <summary>Brings the first goal into view that is still open, or else one that waits for its reward.</summary>
    void ScrollToNextRelevantGoal(Action done)
    {
        var slot = FirstWith(KTRGoal.GoalState.InProgress) is var open and >= 0 ? open : FirstWith(KTRGoal.GoalState.Achieved);
        // Slot 0, and -1 for none, leave the list where it is. The step does not wait for the
        // scroll.
        if (slot > 0) ForEachLayout(popup => popup.ScrollToGoalAtIndex(slot, animated: true));
        done();

        static int FirstWith(KTRGoal.GoalState state) =>
            Enumerable.Range(0, KTRGoalsManager.numGoalSlots).FirstOrDefault(slot => Goals.GetActiveGoalAtIndex(slot)?.currentGoalState == state, -1);
    }

    void HandleSkipButtonClicked(int slot)
    {
        if (!Goals.hasEverSkippedGoal)
            AskToSkip(slot, LocKey.KTR.GOAL_SKIP_TITLE, "Message Box Images/img_messagebox_skip", LocKey.KTR.GOAL_SKIP_MESSAGE_UNLIMITED, LocKey.KTR.YES);
        else if (Goals.GetActiveGoalAtIndex(slot)?.HasActiveProgress() == true)
            AskToSkip(slot, LocKey.KTR.GOAL_SKIP_IN_PROGRESS_TITLE, MessageBoxImages.Warning,
                LocKey.KTR.GOAL_SKIP_IN_PROGRESS_MESSAGE, LocKey.KTR.GOAL_SKIP_IN_PROGRESS_CONFIRM_BUTTON);
        else SkipGoal(slot);
    }

    void AskToSkip(int slot, LocKey.KTR title, string image, LocKey.KTR text, LocKey.KTR yes)
    {
        var goal = Goals.GetActiveGoalAtIndex(slot);
        Hud.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(text)
            .SetImage(image)
            .SetButton1(LocKey.KTR.CANCEL)
            .SetButton2(yes, () =>
            {
                // At midnight another has taken its place.
                if (Goals.GetActiveGoalAtIndex(slot) == goal) SkipGoal(slot);
            })
            .Show();
    }

    void SkipGoal(int slot)
    {
        // While the list scrolls, the row still takes presses; a second one would swap the new
        // goal as well.
        if (GetInstancedLayouts().Any(static popup => popup.IsScrolling)) return;

        Goals.SkipGoalAtIndex(slot);
        ForEachLayout(popup => popup.ScrollToGoalAtIndex(slot, animated: true, then: () => Flip(popup, slot)));
    }

    static void Flip(KTRGoalsElements popup, int slot, Action? then = null) =>
        popup.goalViews[slot].AnimateModelToNew(Goals.GetActiveGoalAtIndex(slot), then);
}
