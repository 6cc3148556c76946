using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Maps;

namespace Gildrun.Trial;

/// <summary>Begins with a level of a weekly event: the one after "--wins".</summary>
static class TrialLevel
{
    public static void Deal()
    {
        if (KTRHolidayEventsManager.instance.activeEvent is not { } active) return;

        var journey = Journey.Of(KTRDealBase.Type.HolidayEvent)!;
        SetWins(active, journey);
        GameManager.instance.gameLogic.DealLevel(journey);
    }

    /// <summary>On the map of an event that comes for some days. Between two journeys the hub says when the next one begins.</summary>
    public static void ShowJourney<T>(JourneyEventsManager<T> journeys, KTRDealBase.Type dealType) where T : JourneyEventsManager<T>
    {
        if (journeys.activeEvent is { } active) SetWins(active, Journey.Of(dealType)!);
        journeys.ShowEventViewOrHub("Trial");
    }

    /// <summary>On the map of the event that other games have in place of all those of the hub.</summary>
    public static void ShowWeek()
    {
        var weeks = KTRWeeklyEventsManager.instance;
        weeks.ForceDelayedStartHasPassed();
        SetWins(weeks.activeEvent!, Journey.Of(KTRDealBase.Type.WeeklyEvent)!);
        weeks.ShowWeeklyEvent();
    }

    static void SetWins(KTRHolidayEventInstance active, Journey journey)
    {
        if (!int.TryParse(App.Arguments["wins"], out var wins)) return;

        active.SetEventProgress(wins);
        active.rewardsStatus.badgeStep = active.levels.GetBadgeStatusForLevel(wins);
        active.levels.blockerDefinition.blockerTimerState = KTRSagaMapBlockerDefinition.BlockerState.NotStarted;
        journey.Restart();
        // The saved deal is that of another level.
        if (journey.IsPlayingEventDeal()) GameManager.instance.gameLogic.DealLevel(journey);
    }
}
