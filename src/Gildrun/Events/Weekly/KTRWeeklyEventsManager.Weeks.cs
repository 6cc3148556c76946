using Gildrun.Core;

namespace Gildrun.Events;

// A week begins on Sunday at midnight, and ends with the next one.
public sealed partial class KTRWeeklyEventsManager
{
    const int EVENT_LOCKOUT_DAYS = 7;

    static readonly TimeSpan week = TimeSpan.FromDays(7);

    /// <summary>How long new tasks are introduced.</summary>
    public TutorialType tutorialType { get; set; }

    /// <summary>New players wait for the first whole week, and not for a number of days.</summary>
    public bool useOldEventLockout { get; set; }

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

    void DelayWeeklyEventsOnFreshInstall() => delayedStartDate = GetDelayedStart(KTRGameManagerBase.instance.freshInstallDateTime);

    internal DateTime GetDelayedStart(DateTime install)
    {
        if (!useOldEventLockout) return install.AddDays(EVENT_LOCKOUT_DAYS);

        // On a Saturday the next week is too near.
        var sunday = GetNextRefreshDate(install);
        return install.DayOfWeek == DayOfWeek.Saturday ? sunday + week : sunday;
    }

    /// <summary>Begins a new week when the old one is over, or when it would end too late: the clock was wrong.</summary>
    void RefreshEventIfNeeded()
    {
        var nextRefresh = GetNextRefreshDate(clock.latestDateTimeEver);
        if (activeEvent is { } active && !active.IsEventExpired() && active.GetEventEndTime() <= nextRefresh) return;

        var wasThere = journey.IsPlayingEventDeal() || journey.IsSagaMapShowing;
        if (wasThere) journey.LeaveOldEvent();
        if (activeEvent is { } ended) EndWeek(ended);
        else shouldShowNewEventPopupForCurrEvent = true;
        activeEvent = MakeWeek(nextRefresh);
        activeEvent.HandleEventStarted(GetLevelsForNextEvent());
        // A clock that was wrong had ended this very week.
        if (archives.GetArchiveForWeek(activeEvent.GetEventStartTime()) is { } record)
        {
            activeEvent.Resume(record.dealsCompleted, !record.viewed);
            shouldShowNewEventPopupForCurrEvent = false;
        }
        journey.Restart();
        OnEventRefreshed(wasThere);
    }

    void EndWeek(KTRWeeklyEventInstance ended)
    {
        shouldShowEndEventPopupForCurrEvent = ended.HasEventBeenAttempted() && !ended.IsEventCompleted();
        shouldShowNewEventPopupForCurrEvent = !shouldShowEndEventPopupForCurrEvent;
        if (!ended.IsEventCompleted()) RecordPaceOfCurrentEvent();
    }

    static DateTime GetNextRefreshDate(DateTime date) => KTRUtil.FindNextDayAfterDate(date.CalendarDay(), DayOfWeek.Sunday);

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

    EventLevels GetLevelsForNextEvent()
    {
        var (usual, levels) = (MakeUsualLevels(), EventLevels.ForNextEvent(RemoteValues, KTRHolidayEventsObjectives.maxObjectivesPerWeek, MakeUsualLevels));
        // The first week has as many levels as it has tasks of its own. What is meant for more or fewer doesn't fit there.
        return IsTutorialActive && tutorialType == TutorialType.Date && levels.numberOfNodes != usual.numberOfNodes ? usual : levels;
    }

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
