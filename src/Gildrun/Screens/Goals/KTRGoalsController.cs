/*
 * Fills the goals popup from KTRGoalsManager when it is connected: a row for each goal, then one
 * for the bonus, with the experience added to each row.
 */
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Shows the goals of the day, how far the player has come with each, and what they bring.</summary>
public sealed class KTRGoalsController : PopupUI<KTRGoalsElements>
{
    protected override IReadOnlyList<Template<KTRGoalsElements>> layoutPrefabs => [GoalsView.Any];

    protected override void Connect(KTRGoalsElements popup)
    {
        popup.doneButton.Clicked.Add(Dismiss);
        foreach (var goal in KTRGoalsManager.instance.Goals) AddRow(popup.rows, goal);
        AddExperience(popup.rows.AddRow(KTRGoalsManager.instance.wasBonusEarned ? LocKey.KTR.GOALS_BONUS_EARNED : LocKey.KTR.GOALS_BONUS, Icons.Gift), KTRGoalsManager.bonusExperience);
    }

    static void AddRow(SceneObject rows, KTRGoal goal)
    {
        // States are compared by their order, so one with a higher value than Achieved counts as
        // reached too.
        var isReached = goal.currentGoalState >= KTRGoal.GoalState.Achieved;
        // Only an unreached goal with a maximum above 1 shows figures, such as "3 / 10"; otherwise
        // the text below stays empty.
        var progress = goal.GetProgressMaxValue() > 1 && !isReached
            ? $"{goal.GetProgressCurValue(alwaysReturnCurValue: false).ToDelimitedString()} / {goal.GetProgressMaxValue().ToDelimitedString()}" : "";
        var row = rows.AddRow(goal.GetGoalDisplayDescription(), isReached ? Icons.Check : Icons.Goals, below: progress);
        row.Mark(isReached);
        AddExperience(row, goal.xpAwarded);
    }

    static void AddExperience(SceneObject row, uint experience) => row.AddValue($"+{experience}");
}
