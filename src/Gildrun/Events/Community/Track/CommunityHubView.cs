/*
 * Builds the event window's panel from a body text, the steps at the wider card size, and a copy
 * of the results' Details template, leaving texts and values to Fill in
 * KTRCommunityEventHubController.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The look of the event's own window.</summary>
static class CommunityHubView
{
    public static readonly Template<KTRCommunityEventHubElements> Any = Template.For<KTRCommunityEventHubElements>("Community event", static popup =>
    {
        var panel = popup.AddPanel("", Style.MenuWidth);
        panel.AddBody(LocKey.KTR.COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_BODY);
        popup.rewardView = CommunityTrackView.AddTrack(panel, CommunityTrackView.InOwnWindow);
        popup.rankingView = CommunityResultsView.Details.Copy(panel);
    });
}
