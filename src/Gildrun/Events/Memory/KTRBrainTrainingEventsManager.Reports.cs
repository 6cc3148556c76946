/*
 * Fills the report columns that describe the player's standing in the active event, and names the
 * event's week for other reports. Without an active event no column is written. The week is added
 * only during the mini game or a deal that counts for the event, while points, badges and totals
 * are added regardless.
 */
using System.Globalization;

namespace Gildrun.Events;

public abstract partial class KTRBrainTrainingEventsManager
{
    const string ReportedName = "BrainTrainingEvent";

    public virtual void PopulatePlayerData(IDictionary<string, object> columns)
    {
        if (activeEvent is not { } days) return;

        if (GetMiniGame().isActive) columns["parameter_gamemode"] = ReportedName;
        if (GetMiniGame().isActive || IsPlayingEventDeal())
        {
            // TryAdd keeps what the columns already hold under these keys, whereas the assignments
            // below overwrite.
            foreach (var (key, value) in DescribeWeek()) columns.TryAdd(key, value);
            columns.TryAdd("parameter_shuffle", ReportedName);
        }
        columns["parameter_brain_training_event_card_point_earned"] = days.GetTotalPointsEarned(days.cardGame);
        columns["parameter_brain_training_event_mini_game_point_earned"] = days.GetTotalPointsEarned(days.miniGame);
        columns["parameter_brain_training_event_card_point_needed"] = days.GetTotalPointsNeeded(days.cardGame);
        columns["parameter_brain_training_event_mini_game_point_needed"] = days.GetTotalPointsNeeded(days.miniGame);
        columns["parameter_brain_training_event_badge_tier"] = days.rewardsStatus.badgeStep;
        columns["parameter_brain_training_event_start_day_of_week"] = (int)days.GetEventStartTime().DayOfWeek;
        // The cast drops part days: 2.5 days are reported as 2.
        columns["parameter_brain_training_event_num_of_days"] = (int)days.GetEventDuration().TotalDays;
        columns["stat_total_brain_training_events_completed"] = Archives.GetTotalNumCompletedEvents();
        // With this space it has always been counted.
        columns["stat_brain_training_badges "] = GetNumRewardsEarned();
        // Counts finished mini games, those of the archives plus those of the active event.
        columns["stat_total_brain_training_event_deals_completed"] = GetNumMiniGamesCompleted();
    }

    /// <summary>
    /// The week is that of the clock's latest known time, not of the event's start.
    /// HandleEventSelectedTyped sends the same values.
    /// </summary>
    Dictionary<string, string> DescribeWeek() => new()
    {
        ["parameter_current_event"] = ReportedName,
        ["parameter_current_event_type"] = ReportedName,
        ["parameter_current_event_week"] = string.Create(CultureInfo.InvariantCulture, $"Week {GetWeekIndexForDate(clock.latestDateTimeEver)}"),
    };
}
