using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Progression;

// Games that the player begins for a goal.
public sealed partial class KTRGoalsManager
{
    internal const string GoalEntryPoint = "Goal";

    bool wasDealStartedFromGoals;

    /// <summary>From the deal that was begun for a goal until its end.</summary>
    public bool isCurrDealFromGoals { get; private set; }

    public static bool ShouldShowForfeitPromptForGoal() => Logic.IsGameInProgress();

    /// <summary>One certain deal is asked for, and not just one of a kind.</summary>
    public bool IsSpecificDealRequiredForGoalAtIndex(int slot) =>
        GetDealForOpenGoalAtIndex(slot) is { dealType: not KTRDealBase.Type.Random, dealInfo.Length: > 0 };

    public bool IsCurrentGameValidForGoalAtIndex(int slot) =>
        Logic.IsGameInProgress() && GetDealForOpenGoalAtIndex(slot) is { } wanted && GameLogic.DealMatchesDescription(Logic.currDeal!, wanted);

    /// <summary>To the map of the expedition, where the player still chooses.</summary>
    public bool LeadsToMap(int slot) => GetActiveGoalAtIndex(slot) is { } goal && LeadsToMap(goal);

    public void DealGameForGoalAtIndex(int slot)
    {
        if (GetActiveGoalAtIndex(slot) is not { } goal) return;

        LogGoalAnalyticEvent(KTRAnalyticsKeys.GOALS_SCREEN_START, goal);
        DealGameForGoal(goal);
    }

    void DealGameForGoal(KTRGoal goal)
    {
        if (LeadsToMap(goal))
        {
            ExpeditionManager.instance.OfferNextLevel();
            return;
        }
        var wanted = goal.GetRequiredDealDescriptions();
        Logic.SetLastKnownEntryPoint(GoalEntryPoint);
        if (wanted.Count == 0 && UIManager.instance.GetTopmostDealPreferenceUI()?.DealDefaultGameForScreen() == true) return;

        wasDealStartedFromGoals = true;
        Logic.DealGameForDealDescription(KTRDealDescription.GetCombinedDealDescription(wanted));
    }

    // Whoever plays there goes on there, unless the goal asks for another deal. Levels never count as played a second time.
    static bool LeadsToMap(KTRGoal goal) =>
        Logic.IsExpeditionDeal() && goal.GetRequiredDealDescriptions().Count == 0 && !goal.stats.Any(static stat => stat is KTRGoalStatWinReplay)
        || goal.stats.Any(static stat => stat is GildrunExpeditionGoalStatWinCount or GildrunExpeditionEarnGemsGoalStat);

    KTRDealDescription? GetDealForOpenGoalAtIndex(int slot) => GetActiveGoalAtIndex(slot) is { currentGoalState: KTRGoal.GoalState.InProgress } goal
        ? KTRDealDescription.GetCombinedDealDescription(goal.GetRequiredDealDescriptions()) : null;
}
