/*
 * Describes the journey for the reports, in two ways. PopulatePlayerData fills a caller's columns
 * with totals and, while an event deal is played, with the level through DescribeDeal;
 * ReportSelection sends an event of its own when the player picks the journey. Both take the
 * common values from Describe, so a change there shows in both.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.Events;

public abstract partial class JourneyEventsManager<TManager>
{
    /// <summary>Names the event in the reports; the others where it needs another name.</summary>
    protected abstract string reportName { get; }
    /// <summary>
    /// Goes only into the column that counts won deals; the other columns named after the event use
    /// reportName.
    /// </summary>
    protected virtual string dealsReportName => reportName;
    protected virtual string eventTypeName => popupPrefix;

    /// <summary>Adds what is known of the player's events, and of the level that is played.</summary>
    public void PopulatePlayerData(IDictionary<string, object> columns)
    {
        // Without an active event no column is touched, not even the totals of past ones.
        if (activeEvent is not { } active) return;

        if (IsPlayingEventDeal()) DescribeDeal(columns);
        columns[$"parameter_{reportName}_event_start_date"] = active.GetEventStartTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        columns[$"stat_total_{reportName}_events_completed"] = Archives.GetEventArchives().Count(static past => past.eventCompleted);
        columns[$"stat_{reportName}_badges"] = GetNumRewardsEarned();
        columns[$"stat_total_{dealsReportName}_deals_completed"] = GetNumDealsCompleted();
        columns[$"setting_{reportName}_event_popup"] = eventPopupSuppression.settingForReports;
    }

    /// <summary>Adds what is known of the level on the table.</summary>
    protected virtual void DescribeDeal(IDictionary<string, object> columns)
    {
        // TryAdd leaves a value that a caller has already set under the same name. The two
        // objective columns below are assigned instead and do replace it.
        foreach (var (name, value) in Describe(activeEvent!)) columns.TryAdd(name, value);
        columns.TryAdd("parameter_num_objectives_in_event", activeEvent!.GetNumberOfLevelsInEvent());
        columns.TryAdd("parameter_rv_watched_current_session", KTRAdManager.instance.rvsWatchedInCurrentSession);
        columns["parameter_deal_objective_type"] = journey.Goal?.name ?? "";
        columns["parameter_deal_objective_details"] = journey.Goal?.GetGoalDisplayDescription() ?? "";
    }

    /// <summary>
    /// The values are sent as text here, while the columns of PopulatePlayerData keep their types.
    /// </summary>
    void ReportSelection(KTRHolidayEventInstance selected) => KTRAnalyticsManager.instance.LogEvent(
        AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CLICKED_EVENT_HUB_PLAY_CURRENT_EVENT,
        Describe(selected).ToDictionary(static column => column.Key, static column => column.Value.ToString()!));

    Dictionary<string, object> Describe(KTRHolidayEventInstance active)
    {
        // The first level that can't be reached: the blocker's, or one past the last when
        // blockerLevel is negative. With 10 levels and level 4 next, 11 - 4 gives 7 available; a
        // blocker at level 6 leaves 6 - 4 = 2, levels 4 and 5.
        var blocked = active.levels.blockerDefinition.blockerLevel is var level and >= 0 ? level : active.GetNumberOfLevelsInEvent() + 1;
        return new()
        {
            ["parameter_current_event"] = $"{active.eventDefinition!.GetEventName().GetEnglish()}-{active.GetEventStartTime().Year}",
            ["parameter_current_event_type"] = eventTypeName,
            ["parameter_current_event_week"] = $"Week {GetWeekIndexForDate(clock.latestDateTimeEver)}",
            // A level that was just won still counts as the one that is played.
            ["parameter_objective_event_deal_number"] = journey.Goal is { isAwarded: true } ? journey.levelsWon : journey.highestUnlockedLevel,
            ["parameter_objective_event_deals_available"] = blocked - journey.highestUnlockedLevel,
            ["parameter_event_start_day_of_week"] = (int)eventRefreshDayOfWeek,
        };
    }
}
