/*
 * Announces the rewards of one step, and on being dismissed asks the manager for the next
 * announcement. Fill picks the step and marks it as told, so a chain of these windows works
 * through the steps that are still open.
 */
namespace Gildrun.Events;

/// <summary>Tells of one step of the total, then makes way for the next.</summary>
public sealed class KTRCommunityEventRewardUnlockedController : KTRCommunityEventControllerBase<CommunityMessageElements>
{
    const float RewardHeight = 420;

    KTRCommunityEventTierReward[] rewards = [];

    protected override IReadOnlyList<Template<CommunityMessageElements>> layoutPrefabs => [CommunityMessageView.RewardUnlocked];

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        manager.ShowNextUnlockedPopupIfNeeded();
    }

    /// <summary>
    /// The window stays until the preview calls back: Dismiss is handed over for both of its
    /// callbacks.
    /// </summary>
    protected override void Connect(CommunityMessageElements popup) =>
        popup.actionButton.Clicked.Add(() => KTRCommunityEventManager.PreviewRewards(rewards, Dismiss, Dismiss));

    protected override void Fill(CommunityMessageElements popup)
    {
        var tier = eventData.GetTierForNextUnlockPopup();
        // Marked only after the step was picked. Each Fill uses up a step, so this relies on there
        // being a single layout.
        eventData.hasShownUnlockedPopupForTier[tier] = true;
        rewards = eventData.GetSelectedVariant()?.tierRewards[tier] ?? [];
        RewardPictures.Show(popup.rewards, rewards, RewardHeight);
    }
}
