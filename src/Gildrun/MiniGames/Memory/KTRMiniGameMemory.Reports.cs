/*
 * Counts a won game towards the running event and adds that event's fields to the game's
 * analytics. With the feature unavailable or no event active, Days is null: the win is not counted
 * and the event fields are left out. The end-of-game report adds its time first and then passes
 * through the base report, so the time is there even without an event.
 */
using System.Globalization;
using Gildrun.Events;

namespace Gildrun.MiniGames;

// What the memory days hear of the game, and add to its reports.
public abstract partial class KTRMiniGameMemory
{
    static KTRBrainTrainingEventInstance? Days => KTRBrainTrainingEventsManager.IsFeatureAvailable() ? KTRBrainTrainingEventsManager.instance.activeEvent : null;

    protected override void HandleMiniGameWon(Dictionary<string, string>? data = null)
    {
        base.HandleMiniGameWon(data);
        Days?.IncrementCompletedMiniGames();
    }

    protected override Dictionary<string, string> GetMiniGameBaseRelatedAnalytics(Dictionary<string, string> data)
    {
        if (Days is not { } days) return data;

        data["deal_entry_point"] = KTRBrainTrainingEventsManager.instance.lastKnownEntryPoint;
        data["parameter_brain_training_event_is_maxed_out_point"] = days.HasCollectedAll(days.miniGame).ToString();
        return data;
    }

    protected override Dictionary<string, string> GetMiniGameEndGameRelatedAnalytics(Dictionary<string, string> data)
    {
        // The cast drops the fraction: 59.9 is reported as "59".
        data["parameter_deal_time"] = ((int)miniGameplayTimer.time).ToString(CultureInfo.InvariantCulture);
        return GetMiniGameBaseRelatedAnalytics(data);
    }
}
