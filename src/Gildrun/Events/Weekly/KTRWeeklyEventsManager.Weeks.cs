using Gildrun.Core;

namespace Gildrun.Events;

// A week begins on Sunday at midnight, and ends with the next one.
public sealed partial class KTRWeeklyEventsManager
{
    const int EVENT_LOCKOUT_DAYS = 7;

    static readonly TimeSpan week = TimeSpan.FromDays(7);

    // How many levels the last two weeks had, more for a week that was done early.
    float paceOfPrevEvent = -1, paceOfTwicePrevEvent = -1;

    // Null until the first level is dealt.
    DateTime? tutorialEndDate;
    DateTime delayedStartDate;
    bool delayedStartHasPassed;

    /// <summary>In the player's first week each kind of task is met once.</summary>
    internal bool IsTutorialActive => tutorialEndDate is not { } end || end > clock.latestDateTimeEver;

    /// <summary>New players are left alone with the event for some days. Its weeks go on meanwhile.</summary>
    public bool ShouldWeeklyEventsBeDelayed() => !delayedStartHasPassed && KTRDateTime.Now < delayedStartDate;

    public void ForceDelayedStartHasPassed() => delayedStartHasPassed = true;

    void DelayWeeklyEventsOnFreshInstall() => delayedStartDate = KTRGameManagerBase.instance.freshInstallDateTime.AddDays(EVENT_LOCKOUT_DAYS);

    /// <summary>Begins a new week when the old one is over, or when it would end too late: the clock was wrong.</summary>
    void RefreshEventIfNeeded()
    {
        var nextRefresh = GetNextRefreshDate();
        if (activeEvent is { } active && !active.IsEventExpired() && active.GetEventEndTime() <= nextRefresh) return;

        var wasThere = journey.IsPlayingEventDeal() || journey.IsSagaMapShowing;
        if (wasThere) journey.LeaveOldEvent();
        if (activeEvent is { } ended) EndWeek(ended);
        else shouldShowNewEventPopupForCurrEvent = true;
        activeEvent = MakeWeek(nextRefresh);
        activeEvent.HandleEventStarted(GetLevelsForNextEvent());
        journey.Restart();
        OnEventRefreshed(wasThere);
    }

    void EndWeek(KTRWeeklyEventInstance ended)
    {
        shouldShowEndEventPopupForCurrEvent = ended.HasEventBeenAttempted() && !ended.IsEventCompleted();
        shouldShowNewEventPopupForCurrEvent = !shouldShowEndEventPopupForCurrEvent;
        if (!ended.IsEventCompleted()) RecordPaceOfCurrentEvent();
    }

    DateTime GetNextRefreshDate() => KTRUtil.FindNextDayAfterDate(clock.latestDateTimeEver.CalendarDay(), DayOfWeek.Sunday);

    KTRWeeklyEventInstance MakeWeek(DateTime end)
    {
        var made = new KTRWeeklyEventInstance(GetDefinitionFor(end - week), clock);
        made.SetEventStartTime(end - week);
        made.SetEventEndTime(end);
        return made;
    }

    static KTRWeeklyEventDefinition GetDefinitionFor(DateTime start) => KTRWeeklyEventDefinition.All[GetWeekIndexForDate(start)];

    /// <summary>From 0 on.</summary>
    static int GetWeekIndexForDate(DateTime date) => (KTRHolidayEventsManager.GetWeekIndexForDate(date) - 1) % KTRWeeklyEventDefinition.All.Count;

    // The first week has its own tasks, and as many levels as these.
    EventLevels GetLevelsForNextEvent() =>
        IsTutorialActive ? MakeUsualLevels() : EventLevels.ForNextEvent(RemoteValues, KTRHolidayEventsObjectives.maxObjectivesPerWeek, MakeUsualLevels);

    /// <summary>Levels without a lock are named from afar, and count in a running week, too.</summary>
    void UpdateExcludedBlockerLevels()
    {
        var excluded = activeEvent!.levels.blockerDefinition.excludedBlockerLevels;
        excluded.Clear();
        excluded.AddRange(GetLevelsForNextEvent().blockerDefinition.excludedBlockerLevels);
    }

    static EventLevels MakeUsualLevels() => new()
    {
        numberOfNodes = 10, badgeLevels = [3, 6, 10], decorationLevels = [2, 4, 8], challengeLevels = [], blockerDefinition = { blockerLevelsDistance = 4 },
    };

    void RecordPaceOfCurrentEvent()
    {
        if (activeEvent is not { } active || !active.HasMadeProgressInEvent()) return;

        paceOfTwicePrevEvent = paceOfPrevEvent;
        paceOfPrevEvent = active.GetEventProgress() * (active.GetTimeRemainingInEvent().Days switch { >= 4 => 1.4f, >= 2 => 1.2f, _ => 1 });
    }
}
