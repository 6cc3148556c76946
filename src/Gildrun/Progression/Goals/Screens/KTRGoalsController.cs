/*
 * Runs the goals screen from opening to dismissal, around one queue of steps. ViewWillBeShown
 * locks the buttons, loads the rows and fills the queue; ViewWasShown starts it, DoUpdate drives
 * it, and OnSequencesComplete unlocks the buttons. Beside the queue, DoUpdate keeps the countdown
 * to the next goals and a time limit that unlocks the buttons if the queue takes too long. Changes
 * to the buttons and the clock go through ForEachLayout, so that the layouts agree whichever is
 * displayed.
 */
using System.Text;
using Gildrun.Ads;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>
/// The goals of the day, to be played or swapped. What it has to show first stands in a queue of its own; until that has
/// ended, no button does anything.
/// </summary>
public sealed partial class KTRGoalsController : PopupUI<KTRGoalsElements>
{
    // Nobody is locked out by a step that never ends.
    const float FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_AWARD = 15;
    const float FAILSAFE_BUTTON_INTERACTABLE_TIMEOUT_DEFAULT = 6;

    const float SecondsBetweenClockChecks = 10;

    readonly KTRWinningSequenceQueue sequencesQueue = new();
    readonly StringBuilder timeLeftSB = new();
    readonly string timeLeftLabelString = KTRLocalization.Get(LocKey.KTR.TIME_LEFT) + " ";

    /// <summary>
    /// Starts at the largest value, so that the first update reads the clock instead of counting
    /// down from zero.
    /// </summary>
    float secondsSinceLastTimeSync = float.MaxValue, approxSecondsToRefreshTime;
    ShownTime shownTime;
    /// <summary>
    /// Null while no limit runs; else the seconds of game time left until the buttons are unlocked.
    /// </summary>
    float? secondsToFailsafe;

    /// <summary>After the player has closed the screen; not when they go on to play for a goal.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRGoalsElements>> layoutPrefabs => [GoalsView.Any];

    static KTRGoalsManager Goals => KTRGoalsManager.instance;
    static UIManager Hud => UIManager.instance;

    public void SetButtonsInteractable(bool interactable) => ForEachLayout(popup => popup.SetAllButtonsInteractable(interactable));

    public override void ViewWillBeShown()
    {
        Goals.DismissNotices();
        SetButtonsInteractable(false);
        ForEachLayout(static popup => popup.RefreshDailyGoals());
        QueueWhatIsNew();
        ShowNewGoalsButton();
        Goals.onNewGoalsReady.Subscribe(OnNewGoalsReady);
    }

    public override void ViewWasShown() => sequencesQueue.BeginSequences(OnSequencesComplete);

    public override void ViewWillBeDismissed()
    {
        // Unsubscribed first, so that goals arriving from here on cannot start the queue again.
        // The queue is told not to complete, as OnSequencesComplete would unlock the buttons and
        // might call Close a second time.
        Goals.onNewGoalsReady.Unsubscribe(OnNewGoalsReady);
        sequencesQueue.CancelAllSequences(performComplete: false);
        if (shouldAwardGoalsIfNeeded) Goals.FinishShowingAwards();
        SetButtonsInteractable(false);
        Hud.UpdateGoalsButtonBadgeIfNeeded();
    }

    /// <summary>
    /// While the buttons are locked, the press ends here with true and the base never hears of it.
    /// </summary>
    public override bool HandleBackButtonPressed() => !currentlyDisplayedElement.controls.Interactable || base.HandleBackButtonPressed();

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        UpdateCountdown(timeVals.deltaRealTime);
        sequencesQueue.DoUpdate(timeVals);
        if (secondsToFailsafe is not { } seconds) return;

        secondsToFailsafe = seconds - timeVals.deltaGameTime;
        if (secondsToFailsafe > 0) return;

        // Cleared so that it fires once. The queue itself goes on: after 6 s without awards, or 15
        // s with them, the player can act although a step is still running.
        secondsToFailsafe = null;
        SetButtonsInteractable(true);
    }

    protected override void Connect(KTRGoalsElements popup)
    {
        popup.buttonDone.Clicked.Add(Close);
        popup.infoButton.Clicked.Add(static () => Hud.ShowGoalsTutorialPopup());
        popup.buttonNewGoals.Clicked.Add(HandleNewGoalsButtonClicked);
        foreach (var view in popup.goalViews)
        {
            view.buttonPlay.Clicked.Add(() => HandlePlayButtonClicked(view.goalIndex));
            view.buttonSkip.Clicked.Add(() => HandleSkipButtonClicked(view.goalIndex));
        }
    }

    protected override void Close()
    {
        Dismiss();
        delOnDoneButtonPressed?.Invoke();
    }

    void OnSequencesComplete()
    {
        // The queue ended in time; a limit left running would unlock the buttons later, perhaps in
        // the middle of something else.
        secondsToFailsafe = null;
        SetButtonsInteractable(true);
        Hud.SetTapToSkipVisibility(false);
        // Set by SkipAwards when the click was on "Done"; the screen stays until the steps that
        // could not be skipped are over.
        if (closesAfterAwards) Close();
    }

    void UpdateCountdown(float seconds)
    {
        secondsSinceLastTimeSync += seconds;
        approxSecondsToRefreshTime -= seconds;
        // Between readings the time is only counted down, and the clock is read again after more
        // than 10 s or when nothing is left. Once the refresh time has passed, that means a
        // reading in each update until the manager names a later one; the text stays at zero
        // meanwhile.
        if (secondsSinceLastTimeSync > SecondsBetweenClockChecks || approxSecondsToRefreshTime <= 0)
            (approxSecondsToRefreshTime, secondsSinceLastTimeSync) = ((float)(Goals.nextGoalRefreshTime - KTRDateTime.Now).TotalSeconds, 0);

        var left = Math.Max(0, (int)approxSecondsToRefreshTime);
        if (!shownTime.IsNew(TimeSpan.FromSeconds(left))) return;

        KTRLocalization.AppendTimeStringHours(left, timeLeftSB.Clear().Append(timeLeftLabelString));
        var text = timeLeftSB.ToString();
        ForEachLayout(popup => popup.textCountdownTimer.Text = text);
    }

    void HandlePlayButtonClicked(int slot)
    {
        // The order matters: a goal that leads to the map is never held up by a warning, and an
        // expedition deal gets its own warning before the common one is considered.
        if (Goals.LeadsToMap(slot)) DealGoalGame(slot);
        else if (GameManager.instance.gameLogic.IsExpeditionDeal()) ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(() => DealGoalGame(slot));
        else if (KTRGoalsManager.ShouldShowForfeitPromptForGoal())
        {
            var isSameDeal = Goals.IsSpecificDealRequiredForGoalAtIndex(slot) && Goals.IsCurrentGameValidForGoalAtIndex(slot);
            Hud.ShowDealForfeitPopup(() => DealGoalGame(slot), isSameDeal);
        }
        else DealGoalGame(slot);
    }

    void DealGoalGame(int slot)
    {
        Dismiss();
        // Its deal may not come, and what follows the win would wait for ever.
        if (shouldAwardGoalsIfNeeded) GameManager.instance.gameLogic.ForceCancelWinningSequences();
        Goals.DealGameForGoalAtIndex(slot);
    }

    void ShowNewGoalsButton() => ForEachLayout(static popup => popup.buttonNewGoals.Object.Active = Goals.ShouldShowNewGoalsButton());

    /// <summary>
    /// Only asks for the video; the refresh is handed over as its callback. The rows turn when
    /// onNewGoalsReady reaches OnNewGoalsReady.
    /// </summary>
    static void HandleNewGoalsButtonClicked()
    {
        KTRCoreAudioHooks.instance.uiButtonRV.Play();
        KTRAdManager.instance.DisplayRewardedVideo(
            argOnAdRewarded: Goals.RefreshGoalsFromNewGoalsButton, adEventParams: new("new_goals", "new_goals", KTRGoalsManager.numGoalSlots));
    }
}
