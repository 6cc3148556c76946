/*
 * Plans the evening reminders for the coming days and turns each into a notification. The state of
 * the streak is first copied into notificationData, which then chooses a text for each evening.
 * Ordinary texts take turns: the index taken is read back from notificationData, and the one after
 * it is kept with the date for the next day's planning. SetRemindersEnabled stores the player's
 * choice and asks the notification manager, where this class is registered as a provider, to
 * refresh.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Progression;
using Gildrun.Services;
using static Gildrun.Daily.KTRDailyStreakNotificationObject;

namespace Gildrun.Daily;

// In the evening, as long as the day's win is missing.
public sealed partial class KTRDailyStreakManager : KTRINotificationProvider
{
    const int DEFAULT_NOTIFICATION_HOUR = 19;

    // Without a win for longer than that, the player is left alone.
    const int FewestDaysAhead = 6;

    DateTime lastGenericNextDayScheduled;
    int nextGenericDailyStreakNotificationIndex;

    public KTRDailyStreakNotificationData notificationData { get; } = GildrunStreakReminders.All;

    /// <summary>The player wants them. To be set with <see cref="SetRemindersEnabled"/>.</summary>
    public bool areRemindersEnabled { get; private set; }

    public void SetRemindersEnabled(bool enabled)
    {
        // Set before the refresh, since planning reads it: when off, the list comes back empty.
        areRemindersEnabled = enabled;
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }

    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule()
    {
        if (!IsFeatureEnabled() || !HasEverWon || !areRemindersEnabled) return [];

        PrepareNotificationData();
        var isTodayWon = IsActivityLogged(KTRDateTime.Today);
        // Read before the loop, which may change the date itself. When planning repeats on one
        // day, the turn must not move on again.
        var wasGenericScheduledToday = IsToday(lastGenericNextDayScheduled);
        var reminders = new List<KTRNotification>();
        // Far enough to use up the freezes: 2 of them give 6 evenings, 7 give 8.
        for (var day = 1; day <= Math.Max(FewestDaysAhead, streakFreezeInventory.freezesAvailable + 1); day++)
        {
            // With today won, day 1 is tomorrow at 19:00, otherwise today at 19:00. Past that
            // hour, today's is dropped below without using up an ordinary text.
            var time = KTRDateTime.Today.AddDays(isTodayWon ? day : day - 1).AddHours(DEFAULT_NOTIFICATION_HOUR);
            if (time < KTRDateTime.Now || notificationData.GetNotificationDataForDay(day, isTodayWon) is not { } reminder) continue;

            reminders.Add(CreateNotification(reminder, day, time));
            if (wasGenericScheduledToday || !notificationData.IsGeneric(reminder)) continue;

            lastGenericNextDayScheduled = KTRDateTime.Now;
            nextGenericDailyStreakNotificationIndex = (notificationData.lastGenericNotificationIndex + 1) % notificationData.GenericCount;
        }
        return reminders;
    }

    void PrepareNotificationData()
    {
        // GetCurrentStreak can raise highestWinStreak, so it has to run before that is copied.
        notificationData.currentStreak = GetCurrentStreak();
        notificationData.highestWinStreak = highestWinStreak;
        notificationData.isAlmostPerfectWeek = IsAlmostPerfectWeek();
        notificationData.streakFreezesAvailable = streakFreezeInventory.freezesAvailable;
        notificationData.daysSinceStreakOrFreeze = GetDaysSinceLastStreakOrFreeze();
        // Planned again on the same day, the words stay.
        var index = nextGenericDailyStreakNotificationIndex - (IsToday(lastGenericNextDayScheduled) ? 1 : 0);
        // If the last text of the group was taken today, the next index is already 0, and 0 - 1
        // wraps back to that last text.
        notificationData.lastGenericNotificationIndex = index < 0 ? notificationData.GenericCount - 1 : index;
    }

    KTRNotification CreateNotification(KTRDailyStreakNotificationObject reminder, int day, DateTime time)
    {
        // Day 1 has used no freeze yet, and each further evening one more: of 2 freezes, day 2
        // tells of 1.
        var values = Array.ConvertAll(reminder.messageReplacementKeys, key => GetReplacement(key, freezesUsed: day - 1));
        return new(reminder.requestCodeId, KTRNotificationManager.NOTIFICATION_CHANNEL_ID_DAILY_STREAK, KTRLocalization.Get(LocKey.Game.APP_TITLE),
            KTRLocalization.Get(reminder.message, values), time)
        {
            largeIcon = GetBadge(reminder.notificationTextureType),
            userInfo =
            {
                ["KTRDailyStreakNotificationObjectName"] = reminder.message.ToString(),
                [KTRNotificationManager.IdKey] = (int)reminder.requestCodeId,
                [KTRNotificationManager.IntervalKey] = day,
            },
        };
    }

    object GetReplacement(MessageReplacementKey key, int freezesUsed) => key switch
    {
        MessageReplacementKey.CurrentStreak => GetCurrentStreak(),
        MessageReplacementKey.CurrentStreakPlusOne => GetCurrentStreak() + 1,
        MessageReplacementKey.LongestStreak => highestWinStreak,
        MessageReplacementKey.UserLevel => KTRProgressionManager.instance.GetPlayerLevel(),
        MessageReplacementKey.FreezesAvailable => streakFreezeInventory.freezesAvailable - freezesUsed,
        _ => KTRLocalization.Get(LocKey.Game.APP_TITLE),
    };
}
