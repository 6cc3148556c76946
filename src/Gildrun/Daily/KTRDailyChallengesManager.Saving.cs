/*
 * Saves, loads, merges and resets the state of the daily challenges. SaveMyData and LoadMyData
 * both go through Keep, which names the values that are treated alike in both directions, and then
 * handle by hand those that need a condition or a check. MergeNewDataFromCloud adds another
 * device's progress to the live state, and ResetPlayerAccountData empties it for another player. A
 * new field has to be considered in each of these paths.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Daily;

public sealed partial class KTRDailyChallengesManager
{
    const string CachedDealPrefix = "GDR_DCM_DEAL_0";
    const string CacheCountKey = "GDR_DCM_CACHE_COUNT";
    /// <summary>
    /// This key, the next two and ArchivesPrefix serve both Keep and MergeNewDataFromCloud, so the
    /// two must use the same text. Values stored under an old name are not found after a rename.
    /// </summary>
    const string HasViewedMenuKey = "HasViewedDailyChallengeMenu";
    const string ViewedFirstTrophyKey = "DailyChallengeHasViewedFirstTrophy";
    const string NonJeweledPromptKey = "DailyChallengeNeedToSeeNonJeweledPrompt";
    const string NotificationHourKey = "DailyChallengeNotificationTime_Hour";
    const string NotificationMinuteKey = "DailyChallengeNotificationTime_Minute";
    const string CrownCloudPromptKey = "DailyChallengeHasSeenCloudSavePromptForJeweledCrown";
    const string TrophyCloudPromptKey = "DailyChallengeHasSeenCloudSavePromptForTrophy";
    const string ArchivesPrefix = "DailyChallengesArchives";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        if (cachedDeal is not null) writer.SaveMyDataWithPrefix(cachedDeal, CachedDealPrefix);
        // Written even without a deal: 0 tells LoadMyData not to look for one, and so not to log a
        // bad deal.
        writer.SetInt(CacheCountKey, cachedDeal is null ? 0 : 1);
        writer.SetInt(NotificationHourKey, notificationHour);
        writer.SetInt(NotificationMinuteKey, notificationMinute);
        // Written only once true, since LoadMyData takes a missing flag as false.
        if (hasSeenCloudSavePromptForJeweledCrown) writer.SetBool(CrownCloudPromptKey, true);
        if (hasSeenCloudSavePromptForTrophy) writer.SetBool(TrophyCloudPromptKey, true);
        namelessWins.SaveMyData(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        cachedDeal = reader.GetInt(CacheCountKey, 0) > 0 ? LoadCachedDeal(reader) : null;
        // Clamped because a stored number may lie outside the clock: hour 30 becomes 23 and minute
        // -5 becomes 0. A missing hour gives the usual one, a missing minute 0.
        reminders.TimeOfDay = new(Math.Clamp(reader.GetInt(NotificationHourKey, EveningReminders.UsualTime.Hours), 0, 23),
            Math.Clamp(reader.GetInt(NotificationMinuteKey, 0), 0, 59), 0);
        hasSeenCloudSavePromptForJeweledCrown = reader.GetBool(CrownCloudPromptKey, false);
        hasSeenCloudSavePromptForTrophy = reader.GetBool(TrophyCloudPromptKey, false);
        namelessWins.LoadMyData(reader);
    }

    /// <summary>Adds what the player has won elsewhere.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // Two temporary archives, one for the new cloud data and one for the previous. The live
        // archives get both, so that the merge can compare them, and are not themselves
        // overwritten by the loading.
        var (wonElsewhere, wonBefore) = (new KTRDailyChallengesArchives(this), new KTRDailyChallengesArchives(this));
        newDataFromCloud.LoadMyDataWithPrefix(wonElsewhere, ArchivesPrefix);
        prevDataFromCloud.LoadMyDataWithPrefix(wonBefore, ArchivesPrefix);
        archives.MergeNewDataFromCloud(wonElsewhere, wonBefore);
        // The explanation stays due only if it is due on both sides; local true and cloud false
        // give false. The two flags below work the other way: seen on either side counts as seen.
        needsToSeeNonJeweledPrompt &= newDataFromCloud.GetBool(NonJeweledPromptKey, false);
        hasViewedDailyChallengeMenu |= newDataFromCloud.GetBool(HasViewedMenuKey, false);
        hasViewedFirstTrophy |= newDataFromCloud.GetBool(ViewedFirstTrophyKey, false);
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        // The cached deal is left alone, as a day's deal does not depend on the player.
        archives.ClearAllData();
        namelessWins.Clear();
        hasViewedDailyChallengeMenu = hasViewedFirstTrophy = notificationsEnabled = false;
        currentDailyChallengeIsReplay = hasShownStuckPromptThisDeal = needsToSeeNonJeweledPrompt = false;
        // The zero date means "never": PopulatePlayerData then leaves the last challenge date out,
        // and ShouldBadgeFeature sees far more than its seven days gone by.
        uiLastShown = notificationsScheduledDate = lastDailyChallengeDealtAtTime = lastDailyChallengeCalendarViewTime = default;
        numConsecutiveFailedHints = 0;
        reminders.TimeOfDay = EveningReminders.UsualTime;
    }

    /// <summary>
    /// One list for both directions: KeptValues is made from a writer or a reader, and each value
    /// is handed in and assigned back. A line added here is therefore both saved and loaded, and
    /// its key can't differ between the two.
    /// </summary>
    void Keep(KeptValues kept)
    {
        hasViewedDailyChallengeMenu = kept.Keep(HasViewedMenuKey, hasViewedDailyChallengeMenu);
        uiLastShown = kept.Keep("DailyChallengeMenuLastShown", uiLastShown);
        currentDailyChallengeIsReplay = kept.Keep("DailyChallengeCurrentDealIsReplay", currentDailyChallengeIsReplay);
        numConsecutiveFailedHints = kept.Keep("DailyChallengeNumConsecutiveFailedHints", numConsecutiveFailedHints);
        hasShownStuckPromptThisDeal = kept.Keep("DailyChallengeHasShownStuckPromptThisDeal", hasShownStuckPromptThisDeal);
        hasViewedFirstTrophy = kept.Keep(ViewedFirstTrophyKey, hasViewedFirstTrophy);
        needsToSeeNonJeweledPrompt = kept.Keep(NonJeweledPromptKey, needsToSeeNonJeweledPrompt);
        lastDailyChallengeDealtAtTime = kept.Keep("DailyChallengeLastDealtAtTime", lastDailyChallengeDealtAtTime);
        lastDailyChallengeCalendarViewTime = kept.Keep("DailyChallengeLastCalendarViewTime", lastDailyChallengeCalendarViewTime);
        numTimesBadgeRemoved = kept.Keep("DailyChallengeBadgeRemovedCount", numTimesBadgeRemoved);
        notificationsEnabled = kept.Keep("DailyChallengeNotificationsEnabled", notificationsEnabled);
        notificationsScheduledDate = kept.Keep("DailyChallengeNotificationScheduledDate", notificationsScheduledDate);
        // These objects have no setter, so they are passed in whole and not assigned back. Each
        // has a prefix of its own.
        kept.Keep(archives, ArchivesPrefix);
        kept.Keep(notificationPrompt, "DailyChallengeNotificationPrompt");
        kept.Keep(inGameReminder, "DailyChallengeInGameReminder");
        kept.Keep(stuckPrompt, "DailyChallengeStuckPrompt");
        kept.Keep(dailyChallengeCampaign, "DailyChallengeCampaign");
    }

    static Deal? LoadCachedDeal(KTRIStorageReader reader)
    {
        // The deal is filled in place, so an empty card list is the sign that nothing usable was
        // read. Null then leaves the cache empty, as if the stored count had been 0.
        var deal = new Deal();
        reader.LoadMyDataWithPrefix(deal, CachedDealPrefix);
        // Checked against the deck when that stands.
        if (deal.cardOrderList.Count > 0) return deal;

        KTRLogger.LogError("Bad cached winning deal");
        return null;
    }
}
