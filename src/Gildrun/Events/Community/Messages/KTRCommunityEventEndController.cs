/*
 * Shows the closing message of an event, in one of two wordings, with pictures of the chosen
 * theme's rewards. Fill writes all texts, as the template has none; the button closes the window
 * and opens a preview of the rewards. Without a chosen theme both work with an empty list.
 */
using Gildrun.Services;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>Tells that all is unlocked, and later on what that was.</summary>
public sealed class KTRCommunityEventEndController : KTRCommunityEventControllerBase<CommunityMessageElements>
{
    const float RewardHeight = 300;

    protected override IReadOnlyList<Template<CommunityMessageElements>> layoutPrefabs => [CommunityMessageView.End];

    public override KTRAudioHook GetAlternativeWindowInAudioHook() => Sounds.endPopupWindowIn;
    public override void ViewWasShown() => Sounds.endPopupWindowIn.Play();

    protected override void Connect(CommunityMessageElements popup) => popup.actionButton.Clicked.Add(() =>
    {
        Sounds.endPopupCustomize.Play();
        Dismiss();
        // All steps in one list, including those with several rewards, which the pictures in the
        // window leave out.
        var rewards = eventData.GetSelectedVariant()?.tierRewards.SelectMany(static tier => tier) ?? [];
        // The pattern drops looks that the game doesn't have as well as those that aren't active.
        KTRCommunityEventManager.PreviewRewards(rewards.Where(static reward => reward.GetResourceDefinitionForReward() is { IsActive: true }));
    });

    protected override void Fill(CommunityMessageElements popup)
    {
        // The flag is only read here. It has to be set after Fill, or the first showing would
        // already get the later wording.
        var (title, body, action) = eventData.hasShownEventEndPopup
            ? (COMMUNITY_EVENTS_AFTER_POPUP_TITLE, COMMUNITY_EVENTS_AFTER_POPUP_BODY, COMMUNITY_EVENTS_AFTER_POPUP_BUTTON)
            : (COMMUNITY_EVENTS_END_POPUP_TITLE, COMMUNITY_EVENTS_END_POPUP_BODY_UNLOCKED, COMMUNITY_EVENTS_END_POPUP_BUTTON);
        popup.title.Text = KTRLocalization.Get(title);
        popup.bodyText.Text = KTRLocalization.Get(body, eventData.GetSelectedVariantName());
        popup.actionButton.label.Text = KTRLocalization.Get(action);
        popup.noteText.Object.Active = true;
        popup.noteText.Text = KTRLocalization.Get(COMMUNITY_EVENTS_END_POPUP_BODY_HELPER, eventData.GetHelperRankingTopPlayersNumberText(argGetMax: true));
        RewardPictures.Show(popup.rewards, eventData.GetSelectedVariant()?.GetPreviewDefinitionsForRewards() ?? [], RewardHeight);
    }
}
