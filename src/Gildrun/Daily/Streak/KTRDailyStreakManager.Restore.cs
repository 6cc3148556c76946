using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Daily;

// Players who lost their streak get it back with a link.
public sealed partial class KTRDailyStreakManager
{
    // Shared with whoever writes the links.
    const string RESTORE_MD5_SALT = "b71e04c9a5d";

    /// <summary>Gives back a streak that ended yesterday, if the hash is that of its text. None gets shorter.</summary>
    public void AttemptRestoreStreakFromUrl(string streakText, string hash)
    {
        if (!KTRUtil.IsSigned(streakText, hash, RESTORE_MD5_SALT, "Streak restore hash code does not match. Restore streak = {0}, restore hash = {1}.")) return;

        var streak = streakText.ToInt32(-1);
        if (streak < 1)
        {
            KTRLogger.LogErrorFormat("Streak restore value is out of range. Restore streak = {0}.", streakText);
            return;
        }
        if (GetCurrentStreak() is var current && current < streak) SetStreakManually(streak, current);
    }

    void SetStreakManually(int newStreak, int oldStreak)
    {
        newStreak = Math.Min(newStreak, ACTIVITY_DATES_SIZE_LIMIT - 1);
        activityDates.Clear();
        freezeDates.Clear();
        var (freezes, minutes) = (0, 0);
        for (var day = 1; day <= newStreak; day++)
        {
            LogDailyWinStreak(KTRDateTime.Now.AddDays(-day), awardRewards: false, refreshNotifications: false);
            if (day <= oldStreak) continue;

            var (type, amount) = GetRewardForStreak(day);
            if (type == RewardType.Freeze) freezes++;
            if (type == RewardType.Subscription) minutes = Math.Max(minutes, amount);
        }
        streakFreezeInventory.AwardFreezes(freezes);
        streakSubscriptionInventory.AwardSubscriptionTime(minutes);
        // Today's win carries it on.
        lastWinDate = lastSeenWinAnimationsDate = KTRDateTime.Now.AddDays(-1);
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }
}
