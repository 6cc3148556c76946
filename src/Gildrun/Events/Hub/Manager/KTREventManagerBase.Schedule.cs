using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

// Which occurrence comes, runs or is over.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
{
    // Of those that are over. Each takes its room in every save.
    const int MostSetAside = 3;

    protected readonly EventClock clock = new();

    // Left before the one that was over last, or begun too early. Each goes on if its time comes again: the clock was wrong.
    readonly List<TEventInstance> eventsSetAside = [];

    float secondsSinceCheck;

    protected virtual float UPDATE_INTERVAL => 1;

    /// <summary>From one start to the next.</summary>
    protected virtual TimeSpan eventInterval => TimeSpan.FromDays(7);
    protected virtual TimeSpan eventDuration => eventInterval;
    protected virtual DayOfWeek eventRefreshDayOfWeek => DayOfWeek.Sunday;
    protected virtual int eventRefreshHour => 0;

    /// <summary>The first start after the day of a date.</summary>
    public virtual DateTime GetNextRefreshDate(DateTime date) =>
        KTRUtil.FindNextDayAfterDate(date.CalendarDay(), eventRefreshDayOfWeek).AddHours(eventRefreshHour);

    /// <summary>From 1 on; weeks begin on Sundays.</summary>
    public static int GetWeekIndexForDate(DateTime date) => KTRUtil.GetWeekOfYear(date, CalendarWeekRule.FirstFullWeek, DayOfWeek.Sunday);

    /// <summary>
    /// What an occurrence with this start is made from; null when there is none. A definition whose number is a Sunday, such as
    /// 20261220, is for that week. In all other weeks they take turns through the year.
    /// </summary>
    protected virtual TDefinition? DefinitionFor(DateTime start)
    {
        var sunday = SundayOf(start);
        return GetEventDefinitionByIdTyped(KTRUtil.ConvertDateToInt(sunday))
            ?? (GetEventDefinitionsTyped() is { Count: > 0 } all ? all[(GetWeekIndexForDate(sunday) - 1) % all.Count] : null);
    }

    static DateTime SundayOf(DateTime date) => date.Date.AddDays(-(int)date.DayOfWeek);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!IsFeatureAvailable()) return;

        secondsSinceCheck += timeVals.deltaRealTime;
        // An event that ended now would take the deal away, and its win with it.
        if (secondsSinceCheck <= UPDATE_INTERVAL || IsCelebratingWin) return;

        secondsSinceCheck = 0;
        CheckEventsStatus();
    }

    /// <summary>No event ends meanwhile.</summary>
    protected virtual bool IsCelebratingWin => Logic.IsWaitingOnAnimationForGameWon() || Logic.IsDoingWinningSequence();

    protected virtual void CheckEventsStatus()
    {
        // First, or an event of three days would begin anew the moment it ends.
        clock.UpdateLatestDateTimeEver();
        DropImpossibleEvents();
        CheckForExpiredEvents();
        CheckForActiveEvents();
        CheckForUpcomingEvents();
    }

    // Their definition may have gone with an older version, or the clock is or was wrong. What was reached in them stays.
    void DropImpossibleEvents()
    {
        if (activeEvent is { } active && (!active.IsValid() || active.GetEventStartTime() > clock.latestDateTimeEver))
        {
            activeEvents.Remove(active);
            if (active.IsValid())
            {
                HandleEventLeft(active);
                SetAside(active);
                if (active.HasMadeProgressInEvent()) RecordEventArchive(active);
            }
        }
        upcomingEvents.RemoveAll(upcoming => !upcoming.IsValid() || upcoming.GetEventStartTime() > clock.latestDateTimeEver && !IsPlanned(upcoming));
    }

    // Its day or its length may have been changed from afar.
    bool IsPlanned(TEventInstance upcoming)
    {
        var start = GetNextStart();
        return (upcoming.GetEventStartTime(), upcoming.GetEventEndTime()) == (start, start + eventDuration);
    }

    /// <summary>No occurrence begins before the one that runs has ended.</summary>
    DateTime GetNextStart()
    {
        var start = GetNextRefreshDate(clock.latestDateTimeEver);
        while (start < activeEvent?.GetEventEndTime()) start = GetNextRefreshDate(start);
        return start;
    }

    void CheckForExpiredEvents()
    {
        if (activeEvent is not { } ended || !ended.IsEventExpired()) return;

        if (expiredEvent is { } earlier) SetAside(earlier);
        expiredEvents.Clear();
        expiredEvents.Add(ended);
        activeEvents.Remove(ended);
        HandleEventLeft(ended);
        HandleEventExpired(ended);
    }

    void CheckForActiveEvents()
    {
        if (activeEvent is not null) return;

        var begun = upcomingEvent is { } next && next.IsEventInProgress() ? next : MakeRunningEvent();
        if (begun is null || IsRepetition(begun)) return;

        upcomingEvents.Remove(begun);
        if (TakeBack(begun) is { } played) begun = played;
        else PrepareEvent(begun);
        activeEvents.Add(begun);
        HandleEventStarted(begun);
    }

    void SetAside(TEventInstance left)
    {
        eventsSetAside.Add(left);
        // What is still to come waits for its time.
        var over = eventsSetAside.FindAll(static other => other.IsEventExpired());
        if (over.Count > MostSetAside) eventsSetAside.Remove(over[0]);
    }

    /// <summary>What the player has reached in an occurrence that a wrong clock had ended, or begun too early. It counts once.</summary>
    TEventInstance? TakeBack(TEventInstance begun)
    {
        if (expiredEvents.Concat(eventsSetAside).FirstOrDefault(left => IsSameEvent(left, begun)) is not { } played) return null;

        expiredEvents.Remove(played);
        eventsSetAside.Remove(played);
        // Its real end is still to be told.
        played.ResetEventEndedPopupSeenFlag();
        // The shelf showed the record's badge meanwhile.
        if (archives.TakeBack(CreateEventArchive(played)) is { } record) played.GetRewardsStatus().SetNewlyEarned(record.rewardsStatus.IsNewlyEarned());
        return played;
    }

    void CheckForUpcomingEvents()
    {
        upcomingEvents.RemoveAll(static next => !next.IsEventUpcoming());
        if (upcomingEvent is not null || MakeEvent(GetNextStart()) is not { } next || IsRepetition(next)) return;

        upcomingEvents.Add(next);
        HandleEventQueued(next);
    }

    // With another day or length, what the player has just had would come again in the same week.
    bool IsRepetition(TEventInstance next) => (activeEvent ?? expiredEvent) is { } last && (last == activeEvent || last.IsEventExpired())
        && next.eventDefinitionId == last.eventDefinitionId && next.GetEventStartTime() - last.GetEventStartTime() < eventInterval
        && SundayOf(next.GetEventStartTime()) == SundayOf(last.GetEventStartTime());

    /// <summary>The occurrence that began while the game was closed, if it still runs.</summary>
    TEventInstance? MakeRunningEvent()
    {
        var start = GetNextRefreshDate(clock.latestDateTimeEver - eventInterval);
        return clock.latestDateTimeEver > start && clock.latestDateTimeEver < start + eventDuration ? MakeEvent(start) : null;
    }

    TEventInstance? MakeEvent(DateTime start)
    {
        if (DefinitionFor(start) is not { } definition) return null;

        var made = CreateEventInstance(definition);
        made.SetEventStartTime(start);
        made.SetEventEndTime(start + eventDuration);
        return made;
    }
}
