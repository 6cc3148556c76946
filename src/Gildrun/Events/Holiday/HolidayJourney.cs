/*
 * Gives the weekly event's journey its map and texts, and keeps the tutorial tasks within one
 * event. The first deal ties them to the active event, and enough wins in it end them.
 */
using Gildrun.CardGame;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>The levels of the weekly event.</summary>
sealed partial class HolidayJourney(IJourneyOwner owner) : HubJourney(owner, KTRDealBase.Type.HolidayEvent)
{
    protected override string videoRewardName => "holiday_event";
    protected override string mapName => "HolidaySagaMap";

    protected override MapTexts texts { get; } = new(
        PlayLevel: HOLIDAY_EVENTS_PLAY_LEVEL_X, OpenWay: HOLIDAY_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON, AllDone: HOLIDAY_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        Locked: HOLIDAY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, OpenNow: HOLIDAY_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON);

    public override void OnEventGameDealt()
    {
        base.OnEventGameDealt();
        // Set once, while the id is still negative; later events leave it alone.
        if (tutorialStartedDefinitionID < 0 && Event is { } active) tutorialStartedDefinitionID = active.eventDefinitionId;
    }

    protected override void CountWin()
    {
        base.CountWin();
        // The base counts the win first. With four tutorial tasks, levels 0 to 3 use them, and the
        // fourth win ends them.
        if (tutorialStartedDefinitionID == Event?.eventDefinitionId && levelsWon >= tasks.tutorialDealObjectives.Count) tutorialsAreActive = false;
    }
}
