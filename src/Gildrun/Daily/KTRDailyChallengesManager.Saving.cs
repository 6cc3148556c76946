using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Daily;

public sealed partial class KTRDailyChallengesManager
{
    const string CachedDealPrefix = "GDR_DCM_DEAL_0";
    const string CacheCountKey = "GDR_DCM_CACHE_COUNT";
    const string HasViewedMenuKey = "HasViewedDailyChallengeMenu";
    const string MenuLastShownKey = "DailyChallengeMenuLastShown";
    const string IsReplayKey = "DailyChallengeCurrentDealIsReplay";
    const string FailedHintsKey = "DailyChallengeNumConsecutiveFailedHints";
    const string StuckPromptShownKey = "DailyChallengeHasShownStuckPromptThisDeal";
    const string ViewedFirstTrophyKey = "DailyChallengeHasViewedFirstTrophy";
    const string NonJeweledPromptKey = "DailyChallengeNeedToSeeNonJeweledPrompt";
    const string DealtAtKey = "DailyChallengeLastDealtAtTime";
    const string CalendarViewKey = "DailyChallengeLastCalendarViewTime";
    const string BadgeRemovedKey = "DailyChallengeBadgeRemovedCount";
    const string NotificationsKey = "DailyChallengeNotificationsEnabled";
    const string NotificationHourKey = "DailyChallengeNotificationTime_Hour";
    const string NotificationMinuteKey = "DailyChallengeNotificationTime_Minute";
    const string ScheduledDateKey = "DailyChallengeNotificationScheduledDate";
    const string CrownCloudPromptKey = "DailyChallengeHasSeenCloudSavePromptForJeweledCrown";
    const string TrophyCloudPromptKey = "DailyChallengeHasSeenCloudSavePromptForTrophy";
    const string ArchivesPrefix = "DailyChallengesArchives";
    const string NotificationPromptPrefix = "DailyChallengeNotificationPrompt";
    const string ReminderPrefix = "DailyChallengeInGameReminder";
    const string StuckPromptPrefix = "DailyChallengeStuckPrompt";
    const string CampaignPrefix = "DailyChallengeCampaign";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        if (cachedDeal is not null) writer.SaveMyDataWithPrefix(cachedDeal, CachedDealPrefix);
        writer.SetInt(CacheCountKey, cachedDeal is null ? 0 : 1);
        writer.SetBool(HasViewedMenuKey, hasViewedDailyChallengeMenu);
        writer.SetDateTime(MenuLastShownKey, uiLastShown);
        writer.SetBool(IsReplayKey, currentDailyChallengeIsReplay);
        writer.SetInt(FailedHintsKey, numConsecutiveFailedHints);
        writer.SetBool(StuckPromptShownKey, hasShownStuckPromptThisDeal);
        writer.SetBool(ViewedFirstTrophyKey, hasViewedFirstTrophy);
        writer.SetBool(NonJeweledPromptKey, needsToSeeNonJeweledPrompt);
        writer.SetDateTime(DealtAtKey, lastDailyChallengeDealtAtTime);
        writer.SetDateTime(CalendarViewKey, lastDailyChallengeCalendarViewTime);
        writer.SetInt(BadgeRemovedKey, numTimesBadgeRemoved);
        writer.SetBool(NotificationsKey, notificationsEnabled);
        writer.SetInt(NotificationHourKey, notificationHour);
        writer.SetInt(NotificationMinuteKey, notificationMinute);
        writer.SetDateTime(ScheduledDateKey, notificationsScheduledDate);
        if (hasSeenCloudSavePromptForJeweledCrown) writer.SetBool(CrownCloudPromptKey, true);
        if (hasSeenCloudSavePromptForTrophy) writer.SetBool(TrophyCloudPromptKey, true);
        writer.SaveMyDataWithPrefix(archives, ArchivesPrefix);
        namelessWins.SaveMyData(writer);
        writer.SaveMyDataWithPrefix(notificationPrompt, NotificationPromptPrefix);
        writer.SaveMyDataWithPrefix(inGameReminder, ReminderPrefix);
        writer.SaveMyDataWithPrefix(stuckPrompt, StuckPromptPrefix);
        writer.SaveMyDataWithPrefix(dailyChallengeCampaign, CampaignPrefix);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        cachedDeal = reader.GetInt(CacheCountKey, 0) > 0 ? LoadCachedDeal(reader) : null;
        hasViewedDailyChallengeMenu = reader.GetBool(HasViewedMenuKey, false);
        uiLastShown = reader.GetDateTime(MenuLastShownKey, default);
        currentDailyChallengeIsReplay = reader.GetBool(IsReplayKey, false);
        numConsecutiveFailedHints = reader.GetInt(FailedHintsKey, 0);
        hasShownStuckPromptThisDeal = reader.GetBool(StuckPromptShownKey, false);
        hasViewedFirstTrophy = reader.GetBool(ViewedFirstTrophyKey, false);
        needsToSeeNonJeweledPrompt = reader.GetBool(NonJeweledPromptKey, false);
        lastDailyChallengeDealtAtTime = reader.GetDateTime(DealtAtKey, default);
        lastDailyChallengeCalendarViewTime = reader.GetDateTime(CalendarViewKey, default);
        numTimesBadgeRemoved = reader.GetInt(BadgeRemovedKey, 0);
        notificationsEnabled = reader.GetBool(NotificationsKey, false);
        reminders.TimeOfDay = new(Math.Clamp(reader.GetInt(NotificationHourKey, EveningReminders.UsualTime.Hours), 0, 23),
            Math.Clamp(reader.GetInt(NotificationMinuteKey, 0), 0, 59), 0);
        notificationsScheduledDate = reader.GetDateTime(ScheduledDateKey, default);
        hasSeenCloudSavePromptForJeweledCrown = reader.GetBool(CrownCloudPromptKey, false);
        hasSeenCloudSavePromptForTrophy = reader.GetBool(TrophyCloudPromptKey, false);
        reader.LoadMyDataWithPrefix(archives, ArchivesPrefix);
        namelessWins.LoadMyData(reader);
        reader.LoadMyDataWithPrefix(notificationPrompt, NotificationPromptPrefix);
        reader.LoadMyDataWithPrefix(inGameReminder, ReminderPrefix);
        reader.LoadMyDataWithPrefix(stuckPrompt, StuckPromptPrefix);
        reader.LoadMyDataWithPrefix(dailyChallengeCampaign, CampaignPrefix);
    }

    /// <summary>Adds what the player has won elsewhere.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        var (wonElsewhere, wonBefore) = (new KTRDailyChallengesArchives(this), new KTRDailyChallengesArchives(this));
        newDataFromCloud.LoadMyDataWithPrefix(wonElsewhere, ArchivesPrefix);
        prevDataFromCloud.LoadMyDataWithPrefix(wonBefore, ArchivesPrefix);
        archives.MergeNewDataFromCloud(wonElsewhere, wonBefore);
        needsToSeeNonJeweledPrompt &= newDataFromCloud.GetBool(NonJeweledPromptKey, false);
        hasViewedDailyChallengeMenu |= newDataFromCloud.GetBool(HasViewedMenuKey, false);
        hasViewedFirstTrophy |= newDataFromCloud.GetBool(ViewedFirstTrophyKey, false);
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        archives.ClearAllData();
        namelessWins.Clear();
        hasViewedDailyChallengeMenu = hasViewedFirstTrophy = notificationsEnabled = false;
        currentDailyChallengeIsReplay = hasShownStuckPromptThisDeal = needsToSeeNonJeweledPrompt = false;
        uiLastShown = notificationsScheduledDate = lastDailyChallengeDealtAtTime = lastDailyChallengeCalendarViewTime = default;
        numConsecutiveFailedHints = 0;
        reminders.TimeOfDay = EveningReminders.UsualTime;
    }

    static Deal? LoadCachedDeal(KTRIStorageReader reader)
    {
        var deal = new Deal();
        reader.LoadMyDataWithPrefix(deal, CachedDealPrefix);
        // Checked against the deck when that stands.
        if (deal.cardOrderList.Count > 0) return deal;

        KTRLogger.LogError("Bad cached winning deal");
        return null;
    }
}
