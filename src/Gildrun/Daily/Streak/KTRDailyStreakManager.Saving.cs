using Gildrun.Core;

namespace Gildrun.Daily;

public sealed partial class KTRDailyStreakManager : KTRICloudSaveable
{
    const string LastWinKey = "lastWinDate";
    const string LastSeenKey = "lastSeenWinAnimationsDate";
    const string HighestKey = "highestWinStreak";
    const string HubKey = "lastDayAttemptedShowStreakHubStartup";
    const string BadgeKey = "showUiTrackerBadge";
    const string SeenFreezeKey = "seenFreezePrompt";
    const string SeenNoAdsKey = "seenNoAdsPrompt";
    const string WinsKey = "dailyWinStreakWeekData";
    const string FreezesKey = "dailyWinStreakFreezeWeekData";
    const string RemindersKey = "dailyStreakReminders";
    const string GenericDateKey = "lastGenericDailyStreakNotificationDate";
    const string GenericIndexKey = "nextGenericDailyStreakNotificationIndex";
    const string SeenGenericPopupKey = "seenGenericDailyStreakNotification";
    const string LastPopupKey = "lastPopupStreakShown";
    const string SeenPopupsKey = "seenStreakNotificationPopUps";
    const string GoldKey = "lastSavedGoldTextureInfo";
    const string SilverKey = "lastSavedSilverTextureInfo";
    const string FreezePrefix = "StreakFreeze";
    const string SubscriptionPrefix = "StreakSubscription";

    // Says seen, but holds whether it is still to come.
    const string NewFeatureKey = "SeenDailyStreakNewFeaturePopup";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        SaveFreeToTamskCloudData(writer);
        writer.SetBool(NewFeatureKey, shouldShowDailyStreakNewFeaturePopup);
        writer.SetBool(RemindersKey, areRemindersEnabled);
        writer.SetDateTime(GenericDateKey, lastGenericNextDayScheduled);
        writer.SetInt(GenericIndexKey, nextGenericDailyStreakNotificationIndex);
        writer.SetBool(SeenGenericPopupKey, seenGenericDailyStreakNotification);
        writer.SetInt(LastPopupKey, lastPopupStreakShown);
        writer.SetString(SeenPopupsKey, KTRUtil.JoinWithCommas(seenStreakPopUps));
        writer.SetString(GoldKey, lastSavedTextureInfo.GetValueOrDefault(DailyStreakNotificationTextureType.GoldBadgeWithNumber));
        writer.SetString(SilverKey, lastSavedTextureInfo.GetValueOrDefault(DailyStreakNotificationTextureType.SilverBadgeWithNumber));
    }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(LastWinKey, lastWinDate);
        writer.SetDateTime(LastSeenKey, lastSeenWinAnimationsDate);
        writer.SetInt(HighestKey, highestWinStreak);
        writer.SetDateTime(HubKey, lastDayAttemptedShowStreakHubStartup);
        writer.SetBool(SeenFreezeKey, seenFreezePrompt);
        writer.SetBool(SeenNoAdsKey, seenNoAdsPrompt);
        writer.SetString(WinsKey, KTRUtil.JoinWithCommas(activityDates));
        writer.SetString(FreezesKey, KTRUtil.JoinWithCommas(freezeDates));
        writer.SetBool(BadgeKey, showUiTrackerBadge);
        writer.SaveMyDataWithPrefix(streakFreezeInventory, FreezePrefix);
        writer.SaveMyDataWithPrefix(streakSubscriptionInventory, SubscriptionPrefix);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        lastWinDate = reader.GetDateTime(LastWinKey, DateTime.MinValue);
        lastSeenWinAnimationsDate = reader.GetDateTime(LastSeenKey, DateTime.MinValue);
        highestWinStreak = reader.GetInt(HighestKey, 0);
        lastDayAttemptedShowStreakHubStartup = reader.GetDateTime(HubKey, DateTime.MinValue);
        showUiTrackerBadge = reader.GetBool(BadgeKey, false);
        seenFreezePrompt = reader.GetBool(SeenFreezeKey, false);
        seenNoAdsPrompt = reader.GetBool(SeenNoAdsKey, false);
        Replace(activityDates, ReadNumbers(reader.GetString(WinsKey, "")));
        Replace(freezeDates, ReadNumbers(reader.GetString(FreezesKey, "")));
        reader.LoadMyDataWithPrefix(streakFreezeInventory, FreezePrefix);
        reader.LoadMyDataWithPrefix(streakSubscriptionInventory, SubscriptionPrefix);
        shouldShowDailyStreakNewFeaturePopup = reader.GetBool(NewFeatureKey, true);
        areRemindersEnabled = reader.GetBool(RemindersKey, false);
        lastGenericNextDayScheduled = reader.GetDateTime(GenericDateKey, DateTime.MinValue);
        nextGenericDailyStreakNotificationIndex = reader.GetInt(GenericIndexKey, 0);
        seenGenericDailyStreakNotification = reader.GetBool(SeenGenericPopupKey, false);
        lastPopupStreakShown = reader.GetInt(LastPopupKey, -1);
        seenStreakPopUps.Clear();
        seenStreakPopUps.AddRange(ReadNumbers(reader.GetString(SeenPopupsKey, "")));
        lastSavedTextureInfo[DailyStreakNotificationTextureType.GoldBadgeWithNumber] = reader.GetString(GoldKey, "");
        lastSavedTextureInfo[DailyStreakNotificationTextureType.SilverBadgeWithNumber] = reader.GetString(SilverKey, "");
    }

    /// <summary>Days won or frozen on any device count. Time without adverts stays where it was earned.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        lastWinDate = DateTimeMax(lastWinDate, newDataFromCloud.GetDateTime(LastWinKey, DateTime.MinValue));
        lastSeenWinAnimationsDate = DateTimeMax(lastSeenWinAnimationsDate, newDataFromCloud.GetDateTime(LastSeenKey, DateTime.MinValue));
        lastDayAttemptedShowStreakHubStartup = DateTimeMax(lastDayAttemptedShowStreakHubStartup, newDataFromCloud.GetDateTime(HubKey, DateTime.MinValue));
        highestWinStreak = Math.Max(highestWinStreak, newDataFromCloud.GetInt(HighestKey, 0));
        seenFreezePrompt |= newDataFromCloud.GetBool(SeenFreezeKey, false);
        seenNoAdsPrompt |= newDataFromCloud.GetBool(SeenNoAdsKey, false);
        activityDates.UnionWith(ReadNumbers(newDataFromCloud.GetString(WinsKey, "")));
        MergeFreezes(newDataFromCloud);
        showUiTrackerBadge = (showUiTrackerBadge || newDataFromCloud.GetBool(BadgeKey, false)) && streakFreezeInventory.freezesAvailable > 0;
    }

    public void ResetPlayerAccountData()
    {
        showUiTrackerBadge = false;
        lastDayAttemptedShowStreakHubStartup = lastSeenWinAnimationsDate = lastWinDate = lastGenericNextDayScheduled = DateTime.MinValue;
        highestWinStreak = nextGenericDailyStreakNotificationIndex = 0;
        lastPopupStreakShown = -1;
        activityDates.Clear();
        freezeDates.Clear();
        streakFreezeInventory.SetFreezes(0);
        streakSubscriptionInventory.ForceEndStreakSubscription();
    }

    /// <summary>Each day that this device froze since the last win took one of those freezes that the other still counts.</summary>
    void MergeFreezes(KTRIStorageReader incoming)
    {
        var inventory = new KTRStreakFreezeInventory();
        incoming.LoadMyDataWithPrefix(inventory, FreezePrefix);
        var spentHere = freezeDates.ToArray();
        freezeDates.UnionWith(ReadNumbers(incoming.GetString(FreezesKey, "")));
        // A computer that was off froze the days on which the player won elsewhere.
        freezeDates.ExceptWith(activityDates);
        var spentSinceWin = GetCurrentStreak() < 1 ? 0
            : spentHere.Count(day => day > KTRUtil.ConvertDateToInt(lastWinDate) && day <= KTRUtil.ConvertDateToInt(KTRDateTime.Today));
        streakFreezeInventory.SetFreezes(Math.Max(streakFreezeInventory.freezesAvailable, inventory.freezesAvailable - spentSinceWin));
    }

    static HashSet<int> ReadNumbers(string? text) => [.. KTRUtil.SplitAtCommas(text).Where(static day => day >= 0)];

    static void Replace(HashSet<int> days, HashSet<int> others)
    {
        days.Clear();
        days.UnionWith(others);
    }

    static DateTime DateTimeMax(DateTime a, DateTime b) => a > b ? a : b;
}
