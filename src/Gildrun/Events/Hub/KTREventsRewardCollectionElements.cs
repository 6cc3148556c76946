using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>A year of rewards.</summary>
public sealed class KTREventsRewardCollectionElements : PanelElements
{
    // As far as the window has room for it.
    const float PageHeight = 1960;

    public YearSelector year = null!;
    public LayoutElement pageSize = null!;
    public SceneObject rewards = null!, rewardScreenEmptyContainer = null!;

    /// <summary>The latest comes first. The present year can always be reached.</summary>
    public void SetRewardsPageYearToShow(int shownYear, IReadOnlyList<KTREventsRewardCollectionData> earned)
    {
        var years = earned.Select(static reward => reward.startTime.Year).Append(KTRDateTime.Now.Year).ToArray();
        year.Show(shownYear, years.Min(), years.Max());
        // Whoever turns the pages finds the arrows where they were.
        if (years.Min() < years.Max()) pageSize.PreferredHeight = PageHeight;
        foreach (var tile in rewards.Children.ToArray()) tile.Destroy();
        var page = earned.Where(reward => reward.startTime.Year == shownYear).OrderByDescending(EarnedDate).ToArray();
        foreach (var reward in page) reward.rewards!.AddTile(rewards)?.Init(reward);
        rewardScreenEmptyContainer.Active = page.Length == 0;
        rewards.Parent!.Get<ScrollView>()!.VerticalPosition = 1;
    }

    // Some rewards don't know their day.
    static DateTime EarnedDate(KTREventsRewardCollectionData reward) =>
        reward.rewardsStatus.GetRewardEarnedDateTime() is var date && date == DateTime.MinValue ? reward.startTime : date;
}
