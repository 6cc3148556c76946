using Gildrun.Engagement;
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

// The goals of the day, and the button that leads to them.
public sealed partial class UIManager
{
    /// <param name="onDonePressed">Runs when the player has closed the screen.</param>
    /// <param name="shouldAwardGoals">Shows first what the goals have brought.</param>
    public void ShowGoalsUI(Action? onDonePressed = null, bool shouldAwardGoals = false)
    {
        KTRGoalsManager.instance.EvaluateGoals();
        KTRAnalyticsManager.instance.FirePopupShownEvent("goals_popup");
        if (!shouldAwardGoals) KTRNotificationManager.instance.smartNotificationsScheduler?.IncrementHistoryForTag(KTRSmartNotificationTag.Goals);
        var screen = InstantiateMultiLayoutUI<KTRGoalsController>();
        (screen.delOnDoneButtonPressed, screen.shouldAwardGoalsIfNeeded) = (onDonePressed, shouldAwardGoals);
        ShowView(screen);
    }

    /// <summary>Explains what goals are.</summary>
    public void ShowGoalsTutorialPopup(Action? onDonePressed = null) =>
        ShowTutorial<KTRGoalsTutorialController>("daily_goals_info_panel", onDonePressed);

    /// <summary>Explains what can be earned and kept.</summary>
    public void ShowGoalsAchievementsTutorialPopup(Action? onDonePressed = null) =>
        ShowTutorial<KTRAchievementsTutorialController>("achievement_info_panel", onDonePressed);

    /// <summary>Whether the button calls for attention, also where other screens have one.</summary>
    public bool isGoalsBadged { get; private set; }

    /// <summary>
    /// The button calls for attention while a day's end is still to be seen, and before the player knows what goals are. A
    /// notice that flies into it comes first.
    /// </summary>
    public void UpdateGoalsButtonBadgeIfNeeded()
    {
        var goals = KTRGoalsManager.instance;
        isGoalsBadged = goals.goalAnimationsEnabled && GetAmountShouldShowOnGoalsBadge() > 0 && !goals.isNewGoalsToastQueued;
        if (isGoalsBadged) toolBar.AttachBadge(KTRToolbarButtons.Goals, GetAmountShouldShowOnGoalsBadge().ToDelimitedString());
        else toolBar.RemoveBadge(KTRToolbarButtons.Goals);
    }

    public static int GetAmountShouldShowOnGoalsBadge() => KTRGoalsManager.instance is { hasOldGoals: true } or { hasEverShownGoalsTutorial: false } ? 1 : 0;

    void ShowTutorial<T>(string nameInReports, Action? onDonePressed) where T : KTRPaginatedPopupController, new()
    {
        var tutorial = InstantiateMultiLayoutUI<T>();
        tutorial.SetOnCloseButtonPressed(() =>
        {
            tutorial.Dismiss();
            onDonePressed?.Invoke();
        });
        KTRAnalyticsManager.instance.FirePopupShownEvent(nameInReports);
        ShowView(tutorial);
    }

    void OnGoalsButtonPressed()
    {
        if (!IsToolbarButtonsActive() || IsViewAnimating()) return;

        ShowGoalsUI();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TOOLBAR_GOALS);
    }
}
