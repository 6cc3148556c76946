/*
 * Connects the event's window to its data. Fill hands the event to both views, and has to come
 * before ViewWasShown and DoUpdate, which work on what it has set. The steps are animated only in
 * ViewWasShown, so that the player sees them being completed, while DoUpdate keeps the countdown
 * running.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Shows how far all players are. The player comes here from the bar above the toolbar.</summary>
public sealed class KTRCommunityEventHubController : KTRCommunityEventControllerBase<KTRCommunityEventHubElements>
{
    public override string shownReport => KTRAnalyticsKeys.COMMUNITY_EVENT_HUB_SHOWN;
    protected override IReadOnlyList<Template<KTRCommunityEventHubElements>> layoutPrefabs => [CommunityHubView.Any];

    public override KTRAudioHook GetAlternativeWindowInAudioHook() => Sounds.hubWindowIn;
    public override void ViewWasShown() => currentlyDisplayedElement.rewardView.AnimateToLatestServerValue();
    public override void DoUpdate(KTRTimeVals timeVals) => currentlyDisplayedElement.rankingView.DoUpdate(timeVals);

    protected override void Fill(KTRCommunityEventHubElements popup)
    {
        popup.title.Text = eventData.GetSelectedVariantName();
        popup.rewardView.Init(eventData);
        popup.rankingView.Show(eventData);
    }
}
