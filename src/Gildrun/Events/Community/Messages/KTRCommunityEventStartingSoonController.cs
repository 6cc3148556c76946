/*
 * Announces an event ahead of its start, with a running countdown and pictures of the rewards.
 * Fill creates the timer and gives it the time that is left, and DoUpdate drives it from then on;
 * before Fill there is none, and DoUpdate does nothing.
 */
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Events;

/// <summary>Counts down to the first day.</summary>
public sealed class KTRCommunityEventStartingSoonController : KTRCommunityEventControllerBase<CommunityMessageElements>
{
    const float RewardHeight = 300;

    KTRTimedEventCountdownTimer? countdownTimer;

    public override string shownReport => KTRAnalyticsKeys.COMMUNITY_EVENT_FIRST_PROMPT;
    protected override string closedReport => KTRAnalyticsKeys.COMMUNITY_EVENT_CONFIRM_PRESS;
    protected override IReadOnlyList<Template<CommunityMessageElements>> layoutPrefabs => [CommunityMessageView.StartingSoon];

    public override void DoUpdate(KTRTimeVals timeVals) => countdownTimer?.DoUpdate(timeVals);

    /// <summary>
    /// Close and not Dismiss, because Close also reports the press.
    /// </summary>
    protected override void Connect(CommunityMessageElements popup) => popup.actionButton.Clicked.Add(Close);

    protected override void Fill(CommunityMessageElements popup)
    {
        popup.noteText.Object.Active = true;
        countdownTimer = new(popup.noteText, "");
        // Before play this is startDate minus now: at noon on the day before a start at midnight,
        // 12 hours.
        countdownTimer.Init(eventData.GetCountdownTimeSpan(KTRDateTime.Now));
        RewardPictures.Show(popup.rewards, eventData.GetSelectedVariant()?.GetPreviewDefinitionsForRewards() ?? [], RewardHeight);
    }
}
