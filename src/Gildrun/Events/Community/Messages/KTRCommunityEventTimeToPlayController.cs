/*
 * Announces that play has begun and leads to the event's hub. Fill puts the name of the chosen
 * theme into the title and shows its rewards; the button dismisses the window before it opens the
 * hub.
 */
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Tells on the first day that wins count from now on.</summary>
public sealed class KTRCommunityEventTimeToPlayController : KTRCommunityEventControllerBase<CommunityMessageElements>
{
    const float RewardHeight = 300;

    public override string shownReport => KTRAnalyticsKeys.COMMUNITY_EVENT_TIME_TO_PLAY_PROMPT;
    protected override string closedReport => KTRAnalyticsKeys.COMMUNITY_EVENT_TTP_CLOSE_PRESS;
    protected override IReadOnlyList<Template<CommunityMessageElements>> layoutPrefabs => [CommunityMessageView.TimeToPlay];

    /// <summary>
    /// Dismiss and not Close: Close would report closedReport too, and a press for the hub has a
    /// report of its own.
    /// </summary>
    protected override void Connect(CommunityMessageElements popup) => popup.actionButton.Clicked.Add(() =>
    {
        Report(KTRAnalyticsKeys.COMMUNITY_EVENT_TTP_HUB_PRESS);
        Dismiss();
        manager.ShowHub();
    });

    protected override void Fill(CommunityMessageElements popup)
    {
        popup.title.Text = KTRLocalization.Get(LocKey.KTR.COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_TITLE, eventData.GetSelectedVariantName());
        RewardPictures.Show(popup.rewards, eventData.GetSelectedVariant()?.GetPreviewDefinitionsForRewards() ?? [], RewardHeight);
    }
}
