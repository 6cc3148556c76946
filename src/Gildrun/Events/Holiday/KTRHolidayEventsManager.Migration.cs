/*
 * Carries the weeks of KTRWeeklyEventsManager over into this event, a single time. The week that
 * matches the active one goes on in GoOnWith, and the others become archives through
 * MakePastEvent; both use TakeProgress. A saved flag keeps it from running again, and a deal of
 * the old type still on the table is replaced one frame later.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Events;

// Once, it takes over what the player reached in the event that was there before it.
public sealed partial class KTRHolidayEventsManager
{
    const string MigratedKey = "HasMigratedFromWeeklyEvents";

    bool hasMigratedFromWeeklyEvents;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(AppendEventsTypePrefix(MigratedKey), hasMigratedFromWeeklyEvents);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        hasMigratedFromWeeklyEvents = reader.GetBool(AppendEventsTypePrefix(MigratedKey), false);
    }

    void MigrateDataFromWeeklyEvents()
    {
        // While the old event does not exist the flag stays unset, so a later call looks again.
        if (hasMigratedFromWeeklyEvents || !KTRWeeklyEventsManager.instance.Exists()) return;

        var weeks = KTRWeeklyEventsManager.instance.archives;
        foreach (var week in weeks.GetWeekArchives())
        {
            // Old ids count from 0 and the definitions here from 1: old id 0 becomes week 1. A
            // week without a definition is skipped.
            if (activeEvent is { } active && active.GetEventStartTime().Ticks == week.startDate.Ticks) GoOnWith(active, week);
            else if (GetEventDefinitionByIdTyped(week.definitionId + 1) is { } definition) RecordEventArchive(MakePastEvent(definition, week));
        }
        // One completed deal is enough to count as a player who knows the game.
        if (weeks.GetNumDealsCompleted() > 0)
        {
            holidayJourney.EndTutorials();
            KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        }
        hasMigratedFromWeeklyEvents = true;
        // Not before all others are ready for a deal.
        if (Logic.currDeal is { type: KTRDealBase.Type.WeeklyEvent }) KTRTimerManager.instance.StartFrameTimer(1, _ => ReplaceWeeklyDeal());
    }

    void GoOnWith(KTRHolidayEventInstance active, KTRWeeklyEventsWeekArchive week)
    {
        active.MarkEventStartedPopupSeen();
        // With 5 levels won here, an old week with 5 or fewer changes nothing more; one with 8
        // sets the progress to 8.
        if (week.dealsCompleted > 0) active.MarkEventAttempted();
        // What was won here meanwhile is not lost to it.
        if (week.dealsCompleted <= active.GetEventProgress()) return;

        TakeProgress(active, week.dealsCompleted, week);
        // Comes after the new progress is set, so that the journey starts again from it.
        journey.Restart();
    }

    KTRHolidayEventInstance MakePastEvent(KTRHolidayEventDefinition definition, KTRWeeklyEventsWeekArchive week)
    {
        var past = CreateEventInstance(definition);
        past.SetEventStartTime(week.startDate);
        past.SetEventEndTime(week.startDate + eventDuration);
        // A completed week gets the full number of levels of this event, even if its own count of
        // deals was another.
        TakeProgress(past, week.hasBeenCompleted ? past.GetNumberOfLevelsInEvent() : week.dealsCompleted, week);
        past.rewardsStatus.useLegacyTravelBadge = week.eventType == KTRWeeklyEventType.TRAVEL;
        return past;
    }

    static void TakeProgress(KTRHolidayEventInstance instance, int progress, KTRWeeklyEventsWeekArchive week)
    {
        instance.SetEventProgress(progress);
        // The step is copied from the old status and not worked out from the progress, so the
        // badge stays as it was earned.
        instance.rewardsStatus.badgeStep = (int)week.badgeEarnedStatus;
    }

    void ReplaceWeeklyDeal()
    {
        Logic.SetDontShowNextInterstitial();
        // If the journey is not open, a random game takes the place of the old deal.
        if (journey.IsOpen) Logic.DealLevel(journey);
        else Logic.DealNewRandomGame();
    }
}
