/*
 * Chooses the reminder for one evening from groups of texts. The caller first sets the properties
 * to the state of the streak and then asks day by day. The first evening of an unbroken streak
 * gets a milestone or an ordinary text; later ones tell of freezes left, then of none left, then
 * of the lost streak. Taking an ordinary text changes lastGenericNotificationIndex, which the
 * caller reads to plan the next turn.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>All reminders of the streak, and which of them fits an evening.</summary>
public sealed class KTRDailyStreakNotificationData(IReadOnlyDictionary<KTRDailyStreakNotificationData.GroupId, KTRDailyStreakNotificationObject[]> notificationsGroups)
{
    public enum GroupId
    {
        Milestone_100, Milestone_30, Milestone_15, Milestone_10, Milestone_7, MilestoneAlmostPerfectWeek, MilestoneLongestStreak, GenericNextDay,
        OneDayAfterLosingStreak, DaysAfterLosingStreak, StreakFreezesRemaining, StreakFreezesEmpty,
    }

    public int currentStreak { get; set; }
    public int highestWinStreak { get; set; }
    public bool isAlmostPerfectWeek { get; set; }
    public int streakFreezesAvailable { get; set; }
    public int daysSinceStreakOrFreeze { get; set; }

    /// <summary>The ordinary reminder to try first, and then the one that was taken.</summary>
    public int lastGenericNotificationIndex { get; set; }

    public bool IsGeneric(KTRDailyStreakNotificationObject reminder) => notificationsGroups[GroupId.GenericNextDay].Contains(reminder);
    public int GenericCount => notificationsGroups[GroupId.GenericNextDay].Length;

    /// <param name="day">1 for the next evening on which a win is missing.</param>
    /// <param name="isTodayWon">Then that is tomorrow's.</param>
    public KTRDailyStreakNotificationObject? GetNotificationDataForDay(int day, bool isTodayWon)
    {
        // Today isn't over while its win is missing, so it is taken off. With the last win or
        // freeze three days ago that gives 3 - 1 = 2, and days 1 and 2 get no reminder.
        var missed = daysSinceStreakOrFreeze - (isTodayWon ? 0 : 1);
        if (day == 1 && missed == 0) return GetFirstStreakNotificationMessage();
        if (missed >= day) return null;

        var freezes = streakFreezesAvailable;
        // With 2 freezes, day 2 tells of 1 left, day 3 of none, day 4 of the lost streak, and day
        // 5 takes index 2 of the later texts. Without freezes, day 2 tells of the loss and day 3
        // takes index 0.
        if (freezes > 0 && day < freezes + 2) return GetStreakFreezeMessage(freezes - day + 1, day - 1);

        return day == freezes + 2 ? GetRandomMessage(GroupId.OneDayAfterLosingStreak) : GetMessageByIndex(GroupId.DaysAfterLosingStreak, day - 3).Found;
    }

    KTRDailyStreakNotificationObject? GetFirstStreakNotificationMessage()
    {
        var today = KTRDateTime.Today;
        var daysInMonth = DateTime.DaysInMonth(today.Year, today.Month);
        if (currentStreak < 1) return null;
        // The first match wins, so the order counts: a streak of 6 on the 14th gets the text for 7
        // days, not the one for the date.
        if (currentStreak == 99) return GetRandomMessage(GroupId.Milestone_100);
        if (currentStreak == daysInMonth - 1 && today.Day == daysInMonth - 1) return GetRandomMessage(GroupId.Milestone_30);
        if (currentStreak == 6) return GetRandomMessage(GroupId.Milestone_7);
        if (today.Day == 14) return GetRandomMessage(GroupId.Milestone_15);
        if (isAlmostPerfectWeek) return GetRandomMessage(GroupId.MilestoneAlmostPerfectWeek);
        if (currentStreak == highestWinStreak - 1) return GetRandomMessage(GroupId.MilestoneLongestStreak);
        if (currentStreak == 10) return GetRandomMessage(GroupId.Milestone_10);

        var (found, index) = GetMessageByIndex(GroupId.GenericNextDay, lastGenericNotificationIndex);
        // Differs from the start when texts for other months were skipped.
        lastGenericNotificationIndex = index;
        return found;
    }

    KTRDailyStreakNotificationObject? GetStreakFreezeMessage(int remaining, int used) => remaining == 0
        ? GetRandomMessage(GroupId.StreakFreezesEmpty)
        : GetMessageByIndex(GroupId.StreakFreezesRemaining, (used - 1) % notificationsGroups[GroupId.StreakFreezesRemaining].Length).Found;

    KTRDailyStreakNotificationObject? GetRandomMessage(GroupId group) => notificationsGroups[group].SelectRandom();

    /// <summary>The first one from there on that suits the month.</summary>
    (KTRDailyStreakNotificationObject? Found, int Index) GetMessageByIndex(GroupId group, int start)
    {
        var reminders = notificationsGroups[group];
        // Covers an empty group as well, which would otherwise divide by zero below.
        if (start < 0 || start >= reminders.Length) return (null, start);

        for (var i = 0; i < reminders.Length; i++)
        {
            // Wraps round, so each text is tried once: from 2 in a group of 4, the order is 2, 3,
            // 0, 1.
            var index = (start + i) % reminders.Length;
            var months = reminders[index].monthsRangeToShowMessage;
            if (months.Length == 0 || months.Contains(KTRDateTime.Today.Month)) return (reminders[index], index);
        }
        return (null, start);
    }
}
