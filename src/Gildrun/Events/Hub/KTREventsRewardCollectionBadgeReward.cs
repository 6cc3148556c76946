/*
 * Shows one occurrence as a badge: Init passes the definition and the rewards status to the badge
 * widget, then tells it whether the reward is newly earned.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A badge on the shelf, with the event that it comes from.</summary>
public sealed class KTREventsRewardCollectionBadgeReward : KTREventsRewardCollectionRewardBase
{
    public KTREventHubBadgeWidget badgeWidget = null!;
    public Label eventNameText = null!, dateText = null!;

    public override void Init(KTREventsRewardCollectionData data)
    {
        // Needs a definition; ShowEventsRewardCollection leaves out occurrences without one.
        badgeWidget.SetEvent(data.eventDefinition!, data.rewardsStatus);
        badgeWidget.SetNewlyEarned(data.rewardsStatus.IsNewlyEarned());
        eventNameText.Text = data.eventDefinition!.GetEventName().Get();
        dateText.Text = KTRUtil.GetCultureAppropriateDateTimeString(data.startTime);
    }
}
