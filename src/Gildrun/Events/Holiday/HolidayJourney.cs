using Gildrun.CardGame;

namespace Gildrun.Events;

/// <summary>The levels of the weekly event.</summary>
sealed partial class HolidayJourney(KTRHolidayEventsManager manager) : Journey(KTRDealBase.Type.HolidayEvent)
{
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
        StartBlockerTimerIfReached(active);
    }
}
