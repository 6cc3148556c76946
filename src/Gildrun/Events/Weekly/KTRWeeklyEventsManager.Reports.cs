/*
 * Fills the analytics columns about weekly events: totals from the archives, the state of the
 * present week and, while the player is in a level or on the map, details of that level. Nothing
 * is added when the feature is off or no week is active. Columns set with TryAdd keep a value that
 * the caller or an earlier step has put there, while those set by index are overwritten, so the
 * order of the steps matters.
 */
using System.Globalization;
using Gildrun.Ads;

namespace Gildrun.Events;

public sealed partial class KTRWeeklyEventsManager
{
    /// <summary>Adds what is known of the player's weeks, and of the level that is played.</summary>
    public void PopulatePlayerData(IDictionary<string, object> columns)
    {
        if (!IsFeatureEnabled() || activeEvent is not { } active) return;

        if (journey.IsPlayingEventDeal() || journey.IsSagaMapShowing) DescribeLevel(columns, active);
        columns["stat_totalobjectiveeventscompleted"] = archives.GetTotalNumCompletedEvents();
        columns["stat_badges"] = archives.GetNumBadgesEarned();
        columns["stat_totalobjectivedealscompleted"] = archives.GetNumDealsCompleted();
        columns["parameter_objective_event_status"] = GetCurrentEventStatus(active);
        columns.TryAdd("parameter_num_objectives_in_event", active.GetNumberOfLevelsInEvent());
        if (journey.IsPlayingEventDeal()) columns["parameter_is_weekly_event_tutorial_deal"] = IsTutorialActive;
        columns["parameter_last_one_event_objs_completed"] = WinsBefore(weeks: 1);
        columns["parameter_last_two_event_objs_completed"] = WinsBefore(weeks: 2);

        // Steps back whole weeks from the start of the present one and reads that record. A week
        // in which the player took no part has no record and is reported as "0".
        string WinsBefore(int weeks) =>
            (archives.GetArchiveForWeek(active.GetEventStartTime() - weeks * week)?.dealsCompleted ?? 0).ToString(CultureInfo.InvariantCulture);
    }

    void DescribeLevel(IDictionary<string, object> columns, KTRWeeklyEventInstance active)
    {
        // The level of the next lock, or one past the last level if none is ahead. The difference
        // below is then the number of levels open to play: from level 12 of 30 a lock at 15 leaves
        // 15 - 12 = 3, and no lock leaves 31 - 12 = 19.
        var blocked = active.levels.blockerDefinition.GetNextBlockerLevel(journey.highestUnlockedLevel, journey.levels) is var level and > 0 ? level : journey.levels + 1;
        columns.TryAdd("parameter_current_event", $"{active.eventDefinition!.GetEventName().GetEnglish()}-{active.GetEventStartTime().Year}");
        columns.TryAdd("parameter_current_event_type", "objective event");
        // A level that was just won still counts as the one that is played.
        columns.TryAdd("parameter_objective_event_deal_number", journey.Goal is { isAwarded: true } ? journey.levelsWon : journey.highestUnlockedLevel);
        columns.TryAdd("parameter_is_objective_event_tutorial_deal", IsTutorialActive);
        columns.TryAdd("parameter_rv_watched_current_session", KTRAdManager.instance.rvsWatchedInCurrentSession);
        // Without a goal the type and details are empty text, so the columns exist all the same.
        columns["parameter_deal_objective_type"] = journey.Goal?.name ?? "";
        columns["parameter_current_event_week"] = $"Week {active.eventDefinitionId}";
        columns["parameter_deal_objective_details"] = journey.Goal?.GetGoalDisplayDescription() ?? "";
        columns["parameter_objective_event_deals_available"] = blocked - journey.highestUnlockedLevel;
    }

    /// <summary>
    /// Progress 0 and 1 are settled first; completion is asked only from 2 on.
    /// </summary>
    static string GetCurrentEventStatus(KTRWeeklyEventInstance active) =>
        active.GetEventProgress() == 0 ? "NONE" : active.GetEventProgress() == 1 ? "STARTED" : active.IsEventCompleted() ? "COMPLETE" : "MIDWAY";
}
