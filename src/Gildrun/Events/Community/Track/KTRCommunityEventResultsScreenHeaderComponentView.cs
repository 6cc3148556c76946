using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The steps of the total, in the results of a won game.</summary>
public sealed class KTRCommunityEventResultsScreenHeaderComponentView : Component, KTRResultsController.IModularContent
{
    public KTRCommunityEventRewardGroupView rewardView = null!;

    public KTRLayout layoutType { get; } = new();

    public void ContainerWasShown(KTRResultsController results) => rewardView.AnimateToLatestServerValue();
}
