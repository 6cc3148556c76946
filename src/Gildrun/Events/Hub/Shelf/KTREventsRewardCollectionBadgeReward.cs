/*
 * Fills a badge tile: the base class sets name, date and progress, then the widget gets the event,
 * its rewards status and whether the badge is newly earned.
 */
namespace Gildrun.Events;

/// <summary>A badge on the shelf.</summary>
public sealed class KTREventsRewardCollectionBadgeReward : KTREventsRewardCollectionRewardBase
{
    public KTREventHubBadgeWidget badgeWidget = null!;

    /// <summary>
    /// Needs data with a definition, which the base class reads as well.
    /// </summary>
    public override void Init(KTREventsRewardCollectionData data)
    {
        base.Init(data);
        badgeWidget.SetEvent(data.eventDefinition!, data.rewardsStatus);
        badgeWidget.SetNewlyEarned(data.rewardsStatus.IsNewlyEarned());
    }
}
