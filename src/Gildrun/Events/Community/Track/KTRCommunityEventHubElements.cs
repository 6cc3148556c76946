using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The steps of the total, and the player's part in it.</summary>
public sealed class KTRCommunityEventHubElements : PanelElements
{
    public KTRCommunityEventRewardGroupView rewardView = null!;
    public KTRCommunityEventRankingView rankingView = null!;
}
