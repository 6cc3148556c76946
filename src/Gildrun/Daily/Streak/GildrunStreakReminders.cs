/*
 * Holds the table of messages from which the reminders of the streak are made, sorted by the
 * occasion they suit: a milestone ahead, an ordinary next day, a lost streak, or freezes that were
 * used or have run out. Each entry joins the key of a text, a request code and the values that the
 * text needs. Gold and Silver build the entries that come with a numbered badge, and plain
 * constructor calls build the rest. Nothing here chooses or sends a message; the table is only
 * data, built once when the class is first used.
 */
using Gildrun.Engagement;
using Gildrun.Services;
using static Gildrun.Daily.KTRDailyStreakManager.DailyStreakNotificationTextureType;
using static Gildrun.Daily.KTRDailyStreakNotificationData;
using static Gildrun.Daily.KTRDailyStreakNotificationObject;
using static Gildrun.Daily.KTRDailyStreakNotificationObject.MessageReplacementKey;
using static Gildrun.Engagement.KTRNotificationManager.KTRRequestCodes;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Daily;

/// <summary>What the reminders of the streak say. They invite; nobody is scolded for a day off.</summary>
static class GildrunStreakReminders
{
    /// <summary>
    /// The entries name their values by key, such as CurrentStreakPlusOne, and hold no numbers, so
    /// a table built once still fits a streak that grows. Groups are set through the indexer: a
    /// group written twice would not throw, but the later list would silently replace the earlier.
    /// Request codes may repeat within a group, as all three texts of Milestone_10 show, so a code
    /// does not tell which text was used. The winter text is written out with new because it also
    /// sets its months, which Gold has no parameter for. The two groups for a lost streak set no
    /// badge type.
    /// </summary>
    public static readonly KTRDailyStreakNotificationData All = new(new Dictionary<GroupId, KTRDailyStreakNotificationObject[]>
    {
        [GroupId.Milestone_100] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_100_1, DailyStreak_Milestone_100_1),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_100_2, DailyStreak_Milestone_100_2),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_100_3, DailyStreak_Milestone_100_2, CurrentStreakPlusOne),
        ],
        [GroupId.Milestone_30] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_30_1, DailyStreak_Milestone_30_1),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_30_2, DailyStreak_Milestone_30_2, CurrentStreak),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_30_3, DailyStreak_Milestone_30_2, CurrentStreakPlusOne),
        ],
        [GroupId.Milestone_15] =
        [
            Silver(DAILY_STREAK_NOTIFICATION_MILESTONE_15_1, DailyStreak_Milestone_15th, CurrentStreak),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_15_2, DailyStreak_Milestone_15th, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_15_3, DailyStreak_Milestone_15th, CurrentStreakPlusOne),
        ],
        [GroupId.Milestone_10] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_10_1, DailyStreak_Milestone_10),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_10_2, DailyStreak_Milestone_10, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_10_3, DailyStreak_Milestone_10, CurrentStreakPlusOne),
        ],
        [GroupId.Milestone_7] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_7_1, DailyStreak_Milestone_7_1),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_7_2, DailyStreak_Milestone_7_2),
            Gold(DAILY_STREAK_NOTIFICATION_MILESTONE_7_3, DailyStreak_Milestone_7_2, CurrentStreakPlusOne),
        ],
        [GroupId.MilestoneAlmostPerfectWeek] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_ALMOST_PERFECT_WEEK_1, DailyStreak_MilestoneAlmostPerfectWeek),
            Gold(DAILY_STREAK_NOTIFICATION_ALMOST_PERFECT_WEEK_2, DailyStreak_MilestoneAlmostPerfectWeek),
            Gold(DAILY_STREAK_NOTIFICATION_ALMOST_PERFECT_WEEK_3, DailyStreak_MilestoneAlmostPerfectWeek),
        ],
        [GroupId.MilestoneLongestStreak] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_LONGEST_STREAK_1, DailyStreak_MilestoneLongestStreak, LongestStreak),
            Gold(DAILY_STREAK_NOTIFICATION_LONGEST_STREAK_2, DailyStreak_MilestoneLongestStreak, LongestStreak),
            Gold(DAILY_STREAK_NOTIFICATION_LONGEST_STREAK_3, DailyStreak_MilestoneLongestStreak, LongestStreak),
        ],
        [GroupId.GenericNextDay] =
        [
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_1, DailyStreak_Generic_1, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_2, DailyStreak_Generic_2, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_3, DailyStreak_Generic_3, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_4, DailyStreak_Generic_4, CurrentStreakPlusOne),
            Silver(DAILY_STREAK_NOTIFICATION_GENERIC_5, DailyStreak_Generic_5, CurrentStreak),
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_6, DailyStreak_Generic_6, CurrentStreakPlusOne),
            Gold(DAILY_STREAK_NOTIFICATION_GENERIC_7, DailyStreak_Generic_7, CurrentStreakPlusOne),
            new(DAILY_STREAK_NOTIFICATION_GENERIC_WINTER, DailyStreak_Generic_Winter, CurrentStreakPlusOne)
            {
                notificationTextureType = GoldBadgeWithNumber, monthsRangeToShowMessage = [12, 1],
            },
        ],
        [GroupId.OneDayAfterLosingStreak] =
        [
            new(DAILY_STREAK_NOTIFICATION_DAY_AFTER_LOSING_1, DailyStreak_DayAfterLosingStreak_1),
            new(DAILY_STREAK_NOTIFICATION_DAY_AFTER_LOSING_2, DailyStreak_DayAfterLosingStreak_2),
            new(DAILY_STREAK_NOTIFICATION_DAY_AFTER_LOSING_3, DailyStreak_DayAfterLosingStreak_1, LongestStreak),
            new(DAILY_STREAK_NOTIFICATION_DAY_AFTER_LOSING_4, DailyStreak_DayAfterLosingStreak_2),
        ],
        [GroupId.DaysAfterLosingStreak] =
        [
            new(DAILY_STREAK_NOTIFICATION_DAYS_AFTER_LOSING_1, DailyStreak_DaysAfterLosingStreak_1),
            new(DAILY_STREAK_NOTIFICATION_DAYS_AFTER_LOSING_2, DailyStreak_DaysAfterLosingStreak_2),
            new(DAILY_STREAK_NOTIFICATION_DAYS_AFTER_LOSING_3, DailyStreak_DaysAfterLosingStreak_3, UserLevel),
            new(DAILY_STREAK_NOTIFICATION_DAYS_AFTER_LOSING_4, DailyStreak_DaysAfterLosingStreak_4, AppName),
        ],
        [GroupId.StreakFreezesRemaining] =
        [
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_1, DailyStreak_Used_Freeze_1, CurrentStreak, FreezesAvailable),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_2, DailyStreak_Used_Freeze_2, CurrentStreak, FreezesAvailable),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_3, DailyStreak_Used_Freeze_3, FreezesAvailable),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_4, DailyStreak_Used_Freeze_4, FreezesAvailable),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_5, DailyStreak_Used_Freeze_5, CurrentStreak, FreezesAvailable),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_LEFT_6, DailyStreak_Used_Freeze_6, CurrentStreakPlusOne),
        ],
        [GroupId.StreakFreezesEmpty] =
        [
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_EMPTY_1, DailyStreak_Freezes_Empty),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_EMPTY_2, DailyStreak_Freezes_Empty, CurrentStreak, CurrentStreakPlusOne),
            Silver(DAILY_STREAK_NOTIFICATION_FREEZES_EMPTY_3, DailyStreak_Freezes_Empty, CurrentStreakPlusOne),
        ],
    });

    /// <summary>
    /// For texts that look ahead to the next win. KTRDailyStreakManager.GetBadge draws the gold
    /// badge with the current streak plus one, so a streak of 6 gives a gold 7. The badge type
    /// settles the number in the picture, while the values settle those in the text; whoever adds
    /// an entry has to choose both. Without values the array is empty, not null, which suits a text
    /// with nothing to fill in.
    /// </summary>
    static KTRDailyStreakNotificationObject Gold(LocKey.KTR message, KTRNotificationManager.KTRRequestCodes code, params MessageReplacementKey[] values) =>
        new(message, code, values) { notificationTextureType = GoldBadgeWithNumber };

    /// <summary>
    /// For texts about the streak as it stands, such as those on freezes. GetBadge adds nothing for
    /// this type, so a streak of 6 gives a silver 6, drawn on the art for a missed day. Apart from
    /// the badge type it builds the same entry as Gold, so changing one for the other alters the
    /// picture and its number but leaves the text, code and values alone.
    /// </summary>
    static KTRDailyStreakNotificationObject Silver(LocKey.KTR message, KTRNotificationManager.KTRRequestCodes code, params MessageReplacementKey[] values) =>
        new(message, code, values) { notificationTextureType = SilverBadgeWithNumber };
}
