/*
 * Saves and loads the streak, and merges what comes from another device. KeepDays and KeepPrompts
 * each hold one list of keys and values that serves both directions, depending on whether they get
 * a writer or a reader. SaveMyData writes both lists, while the cloud gets only that of KeepDays.
 * A merge takes the later dates, the higher record and the union of the days, and it depends on
 * its order: wins come before freezes, and freezes before the badge.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

public sealed partial class KTRDailyStreakManager : KTRICloudSaveable
{
    /// <summary>
    /// KeepDays stores under these names, and the merge looks up the other device's values by the
    /// same ones. A changed name no longer finds what was saved before.
    /// </summary>
    const string LastWinKey = "lastWinDate";
    const string LastSeenKey = "lastSeenWinAnimationsDate";
    const string HighestKey = "highestWinStreak";
    const string HubKey = "lastDayAttemptedShowStreakHubStartup";
    const string BadgeKey = "showUiTrackerBadge";
    const string SeenFreezeKey = "seenFreezePrompt";
    const string SeenNoAdsKey = "seenNoAdsPrompt";
    const string WinsKey = "dailyWinStreakWeekData";
    const string FreezesKey = "dailyWinStreakFreezeWeekData";
    const string FreezePrefix = "StreakFreeze";
    const string SubscriptionPrefix = "StreakSubscription";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        KeepDays(new(writer));
        KeepPrompts(new(writer));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        KeepDays(new(reader));
        KeepPrompts(new(reader));
    }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => KeepDays(new(writer));

    /// <summary>Days won or frozen on any device count. Time without adverts stays where it was earned.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // Merged before the freezes, because MergeFreezes counts from the last win on either
        // device.
        lastWinDate = DateTimeMax(lastWinDate, newDataFromCloud.GetDateTime(LastWinKey, DateTime.MinValue));
        lastSeenWinAnimationsDate = DateTimeMax(lastSeenWinAnimationsDate, newDataFromCloud.GetDateTime(LastSeenKey, DateTime.MinValue));
        lastDayAttemptedShowStreakHubStartup = DateTimeMax(lastDayAttemptedShowStreakHubStartup, newDataFromCloud.GetDateTime(HubKey, DateTime.MinValue));
        highestWinStreak = Math.Max(highestWinStreak, newDataFromCloud.GetInt(HighestKey, 0));
        seenFreezePrompt |= newDataFromCloud.GetBool(SeenFreezeKey, false);
        seenNoAdsPrompt |= newDataFromCloud.GetBool(SeenNoAdsKey, false);
        activityDates.UnionWith(ReadNumbers(newDataFromCloud.GetString(WinsKey, "")));
        MergeFreezes(newDataFromCloud);
        // Comes last because it needs the merged number of freezes: with none left, the badge goes
        // out even if a device still had it.
        showUiTrackerBadge = (showUiTrackerBadge || newDataFromCloud.GetBool(BadgeKey, false)) && streakFreezeInventory.freezesAvailable > 0;
    }

    public void ResetPlayerAccountData()
    {
        showUiTrackerBadge = false;
        // HasEverWon takes MinValue for no win yet, and any later date beats it in the next merge.
        lastDayAttemptedShowStreakHubStartup = lastSeenWinAnimationsDate = lastWinDate = lastGenericNextDayScheduled = DateTime.MinValue;
        highestWinStreak = nextGenericDailyStreakNotificationIndex = 0;
        lastPopupStreakShown = -1;
        activityDates.Clear();
        freezeDates.Clear();
        streakFreezeInventory.SetFreezes(0);
        streakSubscriptionInventory.ForceEndStreakSubscription();
    }

    /// <summary>What follows the player to other devices.</summary>
    void KeepDays(KeptValues kept)
    {
        lastWinDate = kept.Keep(LastWinKey, lastWinDate);
        lastSeenWinAnimationsDate = kept.Keep(LastSeenKey, lastSeenWinAnimationsDate);
        highestWinStreak = kept.Keep(HighestKey, highestWinStreak);
        lastDayAttemptedShowStreakHubStartup = kept.Keep(HubKey, lastDayAttemptedShowStreakHubStartup);
        seenFreezePrompt = kept.Keep(SeenFreezeKey, seenFreezePrompt);
        seenNoAdsPrompt = kept.Keep(SeenNoAdsKey, seenNoAdsPrompt);
        // The sets and, below, the inventories are filled in place, so nothing is assigned back.
        kept.Keep(WinsKey, activityDates);
        kept.Keep(FreezesKey, freezeDates);
        showUiTrackerBadge = kept.Keep(BadgeKey, showUiTrackerBadge);
        kept.Keep(streakFreezeInventory, FreezePrefix);
        kept.Keep(streakSubscriptionInventory, SubscriptionPrefix);
    }

    void KeepPrompts(KeptValues kept)
    {
        // The key says seen, but holds whether it is still to come.
        shouldShowDailyStreakNewFeaturePopup = kept.Keep("SeenDailyStreakNewFeaturePopup", shouldShowDailyStreakNewFeaturePopup, true);
        areRemindersEnabled = kept.Keep("dailyStreakReminders", areRemindersEnabled);
        lastGenericNextDayScheduled = kept.Keep("lastGenericDailyStreakNotificationDate", lastGenericNextDayScheduled);
        nextGenericDailyStreakNotificationIndex = kept.Keep("nextGenericDailyStreakNotificationIndex", nextGenericDailyStreakNotificationIndex);
        seenGenericDailyStreakNotification = kept.Keep("seenGenericDailyStreakNotification", seenGenericDailyStreakNotification);
        lastPopupStreakShown = kept.Keep("lastPopupStreakShown", lastPopupStreakShown, -1);
        kept.Keep("seenStreakNotificationPopUps", seenStreakPopUps);
        KeepPicture("lastSavedGoldTextureInfo", DailyStreakNotificationTextureType.GoldBadgeWithNumber);
        KeepPicture("lastSavedSilverTextureInfo", DailyStreakNotificationTextureType.SilverBadgeWithNumber);

        void KeepPicture(string key, DailyStreakNotificationTextureType type) =>
            lastSavedTextureInfo[type] = kept.Keep(key, lastSavedTextureInfo.GetValueOrDefault(type));
    }

    /// <summary>Each day that this device froze since the last win took one of those freezes that the other still counts.</summary>
    void MergeFreezes(KTRIStorageReader incoming)
    {
        var inventory = new KTRStreakFreezeInventory();
        incoming.LoadMyDataWithPrefix(inventory, FreezePrefix);
        // Copied before the union, so that days which only the other device has as frozen are not
        // taken for freezes spent here.
        var spentHere = freezeDates.ToArray();
        // A day in both sets would not count towards the streak, so days won are taken out again
        // before GetCurrentStreak runs.
        freezeDates.UnionWith(ReadNumbers(incoming.GetString(FreezesKey, "")));
        // A computer that was off froze the days on which the player won elsewhere.
        freezeDates.ExceptWith(activityDates);
        // With the last win on Monday, and Tuesday and Wednesday frozen here, 2 are spent. If the
        // other device still counts 2, it contributes 0 and the number here stands. With no streak
        // left, nothing is deducted.
        var spentSinceWin = GetCurrentStreak() < 1 ? 0
            : spentHere.Count(day => day > KTRUtil.ConvertDateToInt(lastWinDate) && day <= KTRUtil.ConvertDateToInt(KTRDateTime.Today));
        streakFreezeInventory.SetFreezes(Math.Max(streakFreezeInventory.freezesAvailable, inventory.freezesAvailable - spentSinceWin));
    }

    /// <summary>
    /// Negative numbers are left out, and a day listed twice counts once.
    /// </summary>
    static HashSet<int> ReadNumbers(string? text) => [.. KTRUtil.SplitAtCommas(text).Where(static day => day >= 0)];

    static DateTime DateTimeMax(DateTime a, DateTime b) => a > b ? a : b;
}
