namespace Gildrun.Events;

/// <summary>The present week. It goes by the latest time that was ever seen: a clock that is put back makes no week longer.</summary>
public sealed class KTRWeeklyEventInstance(KTRWeeklyEventDefinition definition, EventClock clock) : KTRHolidayEventInstance(definition)
{
    public override TimeSpan GetTimeRemainingInEvent() => endTime - clock.latestDateTimeEver;
    public override bool IsEventInProgress() => !IsEventExpired();
    public override bool IsEventExpired() => clock.latestDateTimeEver >= endTime;

    /// <summary>Goes on where its record ends.</summary>
    /// <param name="hasNewBadge">The player has not seen the last one yet.</param>
    public void Resume(int progress, bool hasNewBadge)
    {
        MarkEventAttempted();
        SetEventProgress(progress);
        rewardsStatus.Reach(levels.GetBadgeStatusForLevel(eventProgress));
        rewardsStatus.SetNewlyEarned(hasNewBadge);
    }
}
