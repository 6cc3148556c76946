/*
 * Creates a card for each tier and brings the cards from the progress last viewed to the latest
 * one. Init shows the old state, and AnimateToLatestServerValue then completes the new tiers one
 * by one through timers. Init has to come first and once per view, as it adds cards without
 * removing earlier ones.
 */
using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Events.KTRCommunityEventRewardItemView;

namespace Gildrun.Events;

/// <summary>All steps of the total in a row. Those that were reached since the player has looked last are completed before their eyes.</summary>
public sealed class KTRCommunityEventRewardGroupView : Component
{
    public float cardWidth;

    readonly List<KTRCommunityEventRewardItemView> rewardItems = [];
    KTRCommunityEventData eventData = null!;

    public void Init(KTRCommunityEventData data)
    {
        eventData = data;
        data.UnlockRewardsIfNeeded();
        foreach (var rewards in data.GetSelectedVariant()?.tierRewards ?? []) rewardItems.Add(CommunityTrackView.AddItem(Object, cardWidth, rewards));
        // No new tier means nothing to animate, so the latest value is shown at once.
        if (data.CountTiers(data.serverData.lastViewedCommunityProgress) == data.GetNumberOfTiersCompleted()) data.serverData.DidViewLatestCommunityValue();
        Refresh();
    }

    /// <summary>To be called when the player can see it.</summary>
    public void AnimateToLatestServerValue()
    {
        // Counted before the latest value is marked as viewed, or no tier would be left to
        // animate.
        var seen = eventData.CountTiers(eventData.serverData.lastViewedCommunityProgress);
        eventData.serverData.DidViewLatestCommunityValue();
        Complete(seen, eventData.GetNumberOfTiersCompleted());
    }

    void Complete(int tier, int end)
    {
        // With 1 tier seen and 3 completed, cards 1 and 2 are played, then tier 3 ends the chain.
        if (tier >= Math.Min(end, rewardItems.Count))
        {
            Refresh();
            return;
        }
        KTRTimerManager.instance.StartCountdownTimer(rewardItems[tier].PlayCompletionAnimation(), _ =>
        {
            // The view may be gone when the timer runs out.
            if (!this.Exists()) return;

            RefreshItemsForProgress(eventData.GetDefinition().tierRequirements[tier]);
            Complete(tier + 1, end);
        });
    }

    void Refresh() => RefreshItemsForProgress(eventData.serverData.lastViewedCommunityProgress);

    void RefreshItemsForProgress(int total)
    {
        var reached = eventData.CountTiers(total);
        for (var i = 0; i < rewardItems.Count; i++) rewardItems[i].Refresh(i < reached ? State.Completed : i == reached ? State.InProgress : State.Locked);
        // Once the last tier is reached there is no next card to label.
        if (reached < rewardItems.Count) rewardItems[reached].inProgressPercentageLabel.Text = KTRLocalization.ToPercent(eventData.GetProgressTowardsNextTier(total), 2);
    }
}
