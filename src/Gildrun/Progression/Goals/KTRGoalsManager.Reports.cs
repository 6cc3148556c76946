/*
 * Turns the state of the goals into text for analytics. AddGoalsParameters adds totals and
 * settings to a dictionary that the caller owns, and LogGoalAnalyticEvent sends an event about one
 * goal. Both write their numbers through Write.
 */
using System.Globalization;
using Gildrun.Engagement;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

public sealed partial class KTRGoalsManager
{
    /// <summary>For the events of a new deal and of a won game.</summary>
    public void AddGoalsParameters(IDictionary<string, string> parameters)
    {
        // The value of the difficulty is the index into numGoalsWon, and its name ends the key:
        // Easy gives progression_goalscompletedeasy.
        foreach (var difficulty in Enum.GetValues<GoalDifficulty>())
            parameters[$"progression_goalscompleted{difficulty}".ToLowerInvariant()] = Write(numGoalsWon[(int)difficulty]);
        // Counts the swaps since the last new goals, because RefreshGoals clears them.
        parameters["progression_goalsreplaced"] = Write(numGoalsSkipped.Sum());
        parameters["progression_goalscompletedtotal"] = Write(numGoalsWon.Sum());
        parameters["progression_goalsxp"] = Write(totalXPEarnedFromGoals);
        parameters[KTRAnalyticsKeys.GOALS_COMPLETED_BONUS] = Write(numTimesBonusEarned);
        parameters["setting_goalanimations"] = goalAnimationsEnabled.ToString();
        parameters["setting_goalnotifications"] = goalNotificationsEnabled.ToString();
    }

    static void LogGoalAnalyticEvent(string name, KTRGoal goal, Dictionary<string, string>? parameters = null)
    {
        // A dictionary that is passed in gets these entries too, and they replace entries with the
        // same keys.
        parameters ??= [];
        parameters["Goal ID"] = Write(goal.goalID);
        parameters["Difficulty"] = goal.difficulty.ToString();
        parameters[KTRAnalyticsKeys.GOAL_EASE_TYPE] = goal.isEased ? "eased" : "uneased";
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name, parameters);
    }

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
