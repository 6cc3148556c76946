using Gildrun.CardGame;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>The levels of the weekly event.</summary>
sealed partial class HolidayJourney(KTRHolidayEventsManager manager) : WeekJourney(KTRDealBase.Type.HolidayEvent)
{
    protected override string videoRewardName => "holiday_event";

    protected override MapTexts texts { get; } = new(
        PlayLevel: HOLIDAY_EVENTS_PLAY_LEVEL_X, OpenWay: HOLIDAY_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON, AllDone: HOLIDAY_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        Locked: HOLIDAY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, OpenNow: HOLIDAY_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON);

    protected override KTRHolidayEventInstance? Event => manager.activeEvent;
    protected override string popupPrefix => KTRHolidayEventsManager.PopupPrefix;

    public override void OnEventGameDealt()
    {
        if (Event is not { } active) return;

        active.MarkEventAttempted();
        if (tutorialStartedDefinitionID < 0) tutorialStartedDefinitionID = active.eventDefinitionId;
    }

    protected override void CountWin()
    {
        if (Event is not { } active) return;

        active.IncrementEventProgress();
        // The step is new from now on, also if the game is closed before the map shows it.
        if (active.rewardsStatus.Reach(active.levels.GetBadgeStatusForLevel(active.GetEventProgress()))) KTREventsHubManager.instance.LogRewardEarnedAnalytics();
        if (tutorialStartedDefinitionID == active.eventDefinitionId && active.GetEventProgress() >= tasks.tutorialDealObjectives.Count) tutorialsAreActive = false;
        manager.OnLevelWon();
        StartBlockerTimerIfReached();
    }

    protected override DateTime GetNextUnblockTime() => manager.GetNextUnblockTime();
}
