using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of a week in which the player has won a level.</summary>
public sealed class KTRWeeklyEventsWeekArchive : KTRISaveable
{
    const string ID_KEY = "Id";
    const string START_DATE_KEY = "StartDate";
    const string END_DATE_KEY = "EndDate";
    const string BADGE_EARNED_KEY = "BadgeEarned";
    const string VIEWED_KEY = "Viewed";
    const string DEALS_COMPLETED_KEY = "DealsCompleted";
    const string EVENT_COMPLETED = "EventCompleted";
    const string EVENT_TYPE_KEY = "EventType";

    /// <summary>The place of its definition, counted from 0.</summary>
    public int definitionId;

    /// <summary>The last moment still belongs to it.</summary>
    public DateTime startDate, endDate;

    public KTRWeeklyEventBadgeStatus badgeEarnedStatus;

    /// <summary>The player has seen the badge on the shelf.</summary>
    public bool viewed;

    public int dealsCompleted;
    public KTRWeeklyEventType eventType = KTRWeeklyEventType.HOLIDAY;

    /// <summary>All levels were won.</summary>
    public bool hasBeenCompleted;

    public static bool IsSameWeek(KTRWeeklyEventsWeekArchive weekA, KTRWeeklyEventsWeekArchive weekB) =>
        (weekA.definitionId, weekA.startDate.Ticks, weekA.endDate.Ticks) == (weekB.definitionId, weekB.startDate.Ticks, weekB.endDate.Ticks);

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(ID_KEY, definitionId);
        writer.SetDateTime(START_DATE_KEY, startDate);
        writer.SetDateTime(END_DATE_KEY, endDate);
        writer.SetBool(VIEWED_KEY, viewed);
        writer.SetInt(BADGE_EARNED_KEY, (int)badgeEarnedStatus);
        writer.SetInt(DEALS_COMPLETED_KEY, dealsCompleted);
        writer.SetBool(EVENT_COMPLETED, hasBeenCompleted);
        writer.SetInt(EVENT_TYPE_KEY, (int)eventType);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        definitionId = reader.GetInt(ID_KEY, 0);
        startDate = reader.GetDateTime(START_DATE_KEY, default);
        endDate = reader.GetDateTime(END_DATE_KEY, default);
        viewed = reader.GetBool(VIEWED_KEY, false);
        badgeEarnedStatus = (KTRWeeklyEventBadgeStatus)reader.GetInt(BADGE_EARNED_KEY, 0);
        dealsCompleted = reader.GetInt(DEALS_COMPLETED_KEY, 0);
        // The first records did not say so; the third badge was the last one then.
        hasBeenCompleted = reader.GetBool(EVENT_COMPLETED, badgeEarnedStatus == KTRWeeklyEventBadgeStatus.ThirdBadge);
        eventType = (KTRWeeklyEventType)reader.GetInt(EVENT_TYPE_KEY, (int)KTRWeeklyEventType.HOLIDAY);
    }
}
