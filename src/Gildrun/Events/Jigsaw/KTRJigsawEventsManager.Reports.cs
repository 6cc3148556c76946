/*
 * Gathers the player's jigsaw progress for analytics. CreateJigsawAnalyticsParams describes the
 * running week as text and is the common source for Report, for the parameters of a new deal and
 * for the details of the invitation. PopulatePlayerData goes its own way, with typed values and
 * totals over past weeks as well. Without a running week the first gives an empty dictionary and
 * the last just its general values.
 */
using System.Globalization;
using Gildrun.Engagement;

namespace Gildrun.Events;

public sealed partial class KTRJigsawEventsManager
{
    /// <summary>How far the player is in this week; belongs to whoever asks.</summary>
    public Dictionary<string, string> CreateJigsawAnalyticsParams()
    {
        if (activeEvent is not { } week) return [];

        // Earned pieces are the placed ones plus those still waiting: 7 placed and 2 waiting give
        // 9.
        return new()
        {
            [KTRAnalyticsKeys.JIGSAW_PARAM_PUZZLE_ID] = Text(week.eventDefinitionId),
            [KTRAnalyticsKeys.JIGSAW_PARAM_PIECES_REQUIRED] = Text(week.GetTotalNumberOfPieces()),
            [KTRAnalyticsKeys.JIGSAW_PARAM_PIECES_EARNED_IN_EVENT] = Text(week.GetTotalCompletedPieces() + week.GetTotalPendingAwardedPieces()),
            [KTRAnalyticsKeys.JIGSAW_PARAM_CURRENT_JIGSAW_EVENT] = week.eventDefinition!.GetEventName().GetEnglish(),
            [KTRAnalyticsKeys.JIGSAW_PARAM_PUZZLE_PIECES_PLACED] = Text(Math.Max(1, week.GetTotalCompletedPieces())),
        };

        // The same digits and signs in every language the device may use.
        static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
    }

    public void Report(string name, string? key = null, string value = "")
    {
        // A new dictionary for each call, so the extra key below can't leak into another report.
        var parameters = CreateJigsawAnalyticsParams();
        // Set last, so it replaces a week's parameter of the same name.
        if (key is not null) parameters[key] = value;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name, parameters);
    }

    public void AddNewDealParameters(IDictionary<string, string> parameters)
    {
        if (!IsPlayingEventDeal()) return;

        // Assigned, not added: a name that is already there gets the week's value instead of
        // throwing.
        foreach (var (key, value) in CreateJigsawAnalyticsParams()) parameters[key] = value;
    }

    public void PopulatePlayerData(IDictionary<string, object> playerData)
    {
        // TryAdd leaves a value that is already there, whereas the assignments further down
        // replace it.
        playerData.TryAdd("stat_total_jigsaw_events_completed", eventArchiveCollection.GetTotalNumCompletedEvents());
        playerData.TryAdd("stat_total_jigsaw_puzzle_pieces_earned", GetTotalNumPiecesEarned());
        playerData.TryAdd("stat_total_jigsaw_puzzle_pieces_placed", GetTotalNumPiecesCollected());
        playerData.TryAdd("isAutoPlacementToggledOn", IsAutoPlacementEnabled());
        if (activeEvent is not { } week) return;

        playerData.TryAdd(KTRAnalyticsKeys.JIGSAW_PARAM_EVENT_TIER, week.rewardsStatus.badgeStep);
        playerData["parameter_jigsaw_event_start_date"] = week.GetEventStartTime().ToString("d", CultureInfo.CurrentCulture);
        playerData["stat_jigsaw_event_currency_used"] = week.GetTotalCompletedPieces();
        playerData["stat_jigsaw_event_currency_earned"] = week.GetTotalNumPiecesAwarded();
        playerData["setting_jigsaw_event_popup"] = eventPopupSuppression.settingForReports;
    }

    /// <summary>
    /// The method itself is stored, not its result, so the details are worked out when they are
    /// asked for and show the progress of that moment.
    /// </summary>
    void AddInvitationDetails() => KTRAnalyticsManager.instance.popupDetails[KTRAnalyticsKeys.JIGSAW_EVENT_FIRST_PROMPT] = CreateJigsawAnalyticsParams;
}
