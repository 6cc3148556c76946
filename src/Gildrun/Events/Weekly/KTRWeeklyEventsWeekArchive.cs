using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of a week in which the player has won a level.</summary>
public sealed class KTRWeeklyEventsWeekArchive : KTRISaveable
{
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

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        definitionId = kept.Keep("Id", definitionId);
        startDate = kept.Keep("StartDate", startDate);
        endDate = kept.Keep("EndDate", endDate);
        viewed = kept.Keep("Viewed", viewed);
        badgeEarnedStatus = (KTRWeeklyEventBadgeStatus)kept.KeepCount("BadgeEarned", (int)badgeEarnedStatus);
        dealsCompleted = kept.KeepCount("DealsCompleted", dealsCompleted);
        // The first records did not say so; the third badge was the last one then.
        hasBeenCompleted = kept.Keep("EventCompleted", hasBeenCompleted, badgeEarnedStatus == KTRWeeklyEventBadgeStatus.ThirdBadge);
        eventType = kept.Keep("EventType", eventType, KTRWeeklyEventType.HOLIDAY);
    }
}
