/*
 * Adds figures of the streak to dictionaries that the caller passes in, for the events of a won or
 * ended game and for the player's data.
 */
using System.Globalization;
using Gildrun.Engagement;

namespace Gildrun.Daily;

// What is told of the streak.
public sealed partial class KTRDailyStreakManager
{
    public void AddGameWonParameters(IDictionary<string, string> parameters)
    {
        // Overwrites an earlier value, where TryAdd below keeps it. It tells only of an award
        // still pending, so it has to run before ClearPendingAwards.
        parameters[KTRAnalyticsKeys.DAILY_STREAK_FREEZE_EARNED] = pendingFreezeAward.ToString();
        if (IsPerfectWeek()) parameters.TryAdd(KTRAnalyticsKeys.DAILY_STREAK_PERFECT_WEEK_PARAM_KEY, bool.TrueString);
    }

    public void AddGameEndParameters(IDictionary<string, string> parameters) =>
        parameters.TryAdd(KTRAnalyticsKeys.CURRENT_DAILY_STREAK_PARAM_KEY, GetCurrentStreak().ToString(CultureInfo.InvariantCulture));

    public void PopulatePlayerData(IDictionary<string, object> playerData)
    {
        playerData[KTRAnalyticsKeys.HIGHEST_DAILY_STREAK_PARAM_KEY] = highestWinStreak;
        playerData[KTRAnalyticsKeys.DAILY_STREAK_INV_STREAK_FREEZES] = streakFreezeInventory.freezesAvailable;
        if (IsSubscriptionItemActive())
            playerData[KTRAnalyticsKeys.DAILY_STREAK_IS_AD_FREE] = streakSubscriptionInventory.subscriptionDuration.ToString(CultureInfo.InvariantCulture);
    }
}
