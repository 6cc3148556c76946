using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Events;

// The shelf with the rewards of all events.
public partial class KTREventsHubManager
{
    public KTREventsRewardCollectionController? eventsRewardCollectionController { get; private set; }

    /// <summary>A list of the caller's own.</summary>
    public virtual List<KTREventsRewardCollectionData> GetEventsRewardCollectionData() =>
        [.. eventManagers.SelectMany(static manager => manager.GetEventsRewardCollectionData())];

    /// <param name="year">The present one if none is named.</param>
    public void ShowEventsRewardCollection(int? year = null)
    {
        if (eventsRewardCollectionController.Exists() && Hud.IsViewDisplayed(eventsRewardCollectionController)) return;

        var earned = GetEventsRewardCollectionData().Where(static data => data.rewards is not null && data.rewardsStatus.IsRewardEarned());
        var shelf = eventsRewardCollectionController = Hud.InstantiateMultiLayoutUI<KTREventsRewardCollectionController>();
        shelf.closed = ResetBadgeNewlyEarnedIndicators;
        shelf.Configure([.. earned], year ?? KTRDateTime.Now.Year);
        Hud.ShowView(shelf, playDefaultSound: false);
    }

    /// <summary>Whether there is something new on the shelf.</summary>
    public bool ShouldBadgeRewardCollection() => GetEventsRewardCollectionData().Exists(static data => data.rewardsStatus.IsNewlyEarned());

    /// <summary>The player has seen all that is there.</summary>
    public void ResetBadgeNewlyEarnedIndicators()
    {
        foreach (var data in GetEventsRewardCollectionData()) data.rewardsStatus.SetNewlyEarned(false);
        eventsHubController.OrNull()?.UpdateRewardsCollectionIconBadge();
    }

    /// <summary>To be called for each reward.</summary>
    public void LogRewardEarnedAnalytics() => KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.EventsBadgeEarned,
        GetEventsRewardCollectionData().Where(static data => data.rewardsStatus.IsRewardEarned()).Sum(static data => data.rewardsStatus.GetCurrentRewardStatusValue()));
}
