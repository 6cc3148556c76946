using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A year of rewards.</summary>
public sealed class KTREventsRewardCollectionElements : PanelElements
{
    // As far as the window has room for it.
    const float PageHeight = 1960;
    const int FewColumns = 3;

    public YearSelector year = null!;
    public LayoutElement panelSize = null!, pageSize = null!;

    /// <summary>With few rewards the shelf is narrower.</summary>
    public float fullWidth;
    public int fullColumns;
    public SceneObject rewards = null!, rewardScreenEmptyContainer = null!;

    /// <summary>The latest comes first. The present year can always be reached.</summary>
    public void SetRewardsPageYearToShow(int shownYear, IReadOnlyList<KTREventsRewardCollectionData> earned)
    {
        var years = earned.Select(static reward => reward.startTime.Year).Append(KTRDateTime.Now.Year).ToArray();
        year.Show(shownYear, years.Min(), years.Max());
        // Whoever turns the pages finds the arrows where they were.
        if (years.Min() < years.Max()) pageSize.PreferredHeight = PageHeight;
        var columns = earned.Count <= FewColumns ? FewColumns : fullColumns;
        panelSize.PreferredWidth = earned.Count <= FewColumns ? Style.ListWidth : fullWidth;
        rewards.Get<KTRDynamicGridGroupLayout>()!.columnConstraint = columns;
        foreach (var tile in rewards.Children.ToArray()) tile.Destroy();
        var page = earned.Where(reward => reward.startTime.Year == shownYear).OrderByDescending(EarnedDate).ToArray();
        foreach (var reward in page) reward.rewards!.AddTile(rewards)?.Init(reward);
        // The last row is filled up, and there is always one.
        for (var place = page.Length; place == 0 || place % columns > 0; place++) EventsRewardCollectionView.AddMissing(rewards);
        rewardScreenEmptyContainer.Active = page.Length == 0;
        rewards.Parent!.Get<ScrollView>()!.VerticalPosition = 1;
    }

    // Some rewards don't know their day.
    static DateTime EarnedDate(KTREventsRewardCollectionData reward) =>
        reward.rewardsStatus.GetRewardEarnedDateTime() is var date && date == DateTime.MinValue ? reward.startTime : date;
}
