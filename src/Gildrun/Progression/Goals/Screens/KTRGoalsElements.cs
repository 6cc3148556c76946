using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>The goals of a day: a row and a star for each, and the bonus for all three.</summary>
public sealed partial class KTRGoalsElements : PanelElements
{
    const float TurnTime = 1.083f;
    const float ScrollTime = 0.25f;

    public static readonly Color BonusIncompleteColor = Style.Gold.WithAlpha(0.32f);

    public Label textCountdownTimer = null!;
    public ScrollView goalScrollRect = null!;
    public IReadOnlyList<KTRGoalView> goalViews = [];

    /// <summary>In the order of the rows.</summary>
    public IReadOnlyList<GoalStar> stars = [];

    /// <summary>Between the stars and the chest. They turn to gold with the bonus.</summary>
    public IReadOnlyList<Picture> links = [];

    /// <summary>What is said of the bonus before it is earned, and after.</summary>
    public Group bonusIncompleteParent = null!, bonusCompleteParent = null!;

    /// <summary>Where its experience flies from.</summary>
    public Transform bonusCoinIconTransform = null!;
    public GlowBurst bonusGlow = null!;

    /// <summary>Everything on the panel. The buttons keep their looks while they do nothing.</summary>
    public Group controls = null!;
    public KTRTMPButton buttonDone = null!, infoButton = null!, buttonNewGoals = null!;

    KTRTweenerBase? scrollTweener;

    public bool IsScrolling => scrollTweener is { tweenCompleted: false };

    /// <summary>Those of the last day are shown first, as long as the player has not seen how they ended.</summary>
    public void RefreshDailyGoals()
    {
        var goals = KTRGoalsManager.instance;
        Func<int, KTRGoal?> goalAt = goals.hasOldGoals ? goals.GetOldGoalAtIndex : goals.GetActiveGoalAtIndex;
        foreach (var view in goalViews)
            if (goalAt(view.goalIndex) is { } goal) view.LoadModelImmediate(goal);
        ShowChecks(goalAt, animated: false);
    }

    /// <summary>Lights the stars of those goals that the player has seen being rewarded.</summary>
    public void ShowChecks(Func<int, KTRGoal?> goalAt, bool animated)
    {
        for (var i = 0; i < stars.Count; i++) stars[i].SetChecked(IsSeen(i), animated ? TurnTime : 0);
        SetBonusAchieved(Enumerable.Range(0, stars.Count).All(IsSeen), animated);

        bool IsSeen(int slot) => goalAt(slot)?.currentGoalState == KTRGoal.GoalState.AwardedAndSeen;
    }

    public void SetBonusAchieved(bool achieved, bool animated)
    {
        if (bonusCompleteParent.Object.Active == achieved && bonusIncompleteParent.Object.Active == !achieved) return;

        var seconds = animated ? TurnTime : 0;
        bonusIncompleteParent.Object.Active = bonusCompleteParent.Object.Active = true;
        (bonusCompleteParent.Alpha, bonusIncompleteParent.Alpha) = achieved ? (0, 1) : (1, 0);
        bonusIncompleteParent.FadeTo(achieved ? 0 : 1, seconds, Easing.IOSEaseInOut);
        foreach (var link in links) link.ColorTo(achieved ? Style.Gold : BonusIncompleteColor, seconds, Easing.IOSEaseInOut);
        bonusCompleteParent.FadeTo(achieved ? 1 : 0, seconds, Easing.IOSEaseInOut,
            then: () => (bonusIncompleteParent.Object.Active, bonusCompleteParent.Object.Active) = (!achieved, achieved));
    }

    /// <param name="alwaysAnimate">Takes its time also where the row can be seen already.</param>
    public void ScrollToGoalAtIndex(int slot, bool animated, Action? then = null, bool alwaysAnimate = false)
    {
        // What waits for the running one happens, whatever comes next.
        scrollTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
        var content = goalScrollRect.Content;
        var start = content.AnchoredPosition;
        var canPlayerScroll = goalScrollRect.Vertical;
        goalScrollRect.Vertical = true;
        var end = goalScrollRect.AutoPositionToItem(goalViews[slot].Rect);
        goalScrollRect.Vertical = canPlayerScroll;
        if (!alwaysAnimate && (!animated || Vector2.DistanceSquared(start, end) < 1))
        {
            then?.Invoke();
            return;
        }
        content.AnchoredPosition = start;
        scrollTweener = content.MoveTo(end, ScrollTime, Easing.IOSEaseInOut, then: then);
    }

    public void SetAllButtonsInteractable(bool interactable) => controls.Interactable = goalScrollRect.Vertical = interactable;

    public void SetSkipButtonsVisible(bool visible)
    {
        foreach (var view in goalViews) view.buttonSkip.Object.Active = visible;
    }
}
