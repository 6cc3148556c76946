/*
 * Builds the shelf of rewards from one recipe, For, called for each orientation with its own panel
 * width and number of columns. The grid starts empty; tiles come later through AddTile, which
 * makes the frame common to all rewards and leaves the reward itself to a callback. AddBadge
 * supplies that callback for badges.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The look of the shelf: badges side by side, each with its event below.</summary>
static class EventsRewardCollectionView
{
    const float PortraitWidth = 1880, LandscapeWidth = 2400;
    const float BadgeSize = 300;

    public static readonly Template<KTREventsRewardCollectionElements> Portrait = For(LayoutOrientations.Portrait, PortraitWidth, columns: 3);
    public static readonly Template<KTREventsRewardCollectionElements> Landscape = For(LayoutOrientations.Landscape, LandscapeWidth, columns: 4);

    public static KTREventsRewardCollectionBadgeReward AddBadge(SceneObject shelf) =>
        AddTile<KTREventsRewardCollectionBadgeReward>(shelf, static (tile, size) => tile.badgeWidget = KTREventHubBadgeWidget.AddTo(tile.Object, size));

    /// <summary>A reward with its event below.</summary>
    /// <param name="addReward">Makes it in a size.</param>
    public static T AddTile<T>(SceneObject shelf, Action<T, float> addReward) where T : KTREventsRewardCollectionRewardBase, new() => shelf.AddElement("Reward", made =>
    {
        made.StandInColumn(Style.Tight).Padding = new(0, Style.Near, 0, Style.Near);
        made.Add<T>(tile =>
        {
            // Runs before the two lines are added, so that the reward stands above them in the
            // column.
            addReward(tile, BadgeSize);
            tile.eventNameText = made.AddLine(Style.RowText with { Align = TextAlign.Center }, "", Style.Spruce);
            tile.dateText = made.AddLine(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
        });
    }).Get<T>()!;

    static Template<KTREventsRewardCollectionElements> For(LayoutOrientations orientation, float width, int columns) =>
        Template.For<KTREventsRewardCollectionElements>("Shelf", shelf =>
        {
            shelf.layoutType = new(orientation: orientation);
            var panel = shelf.AddPanel(LocKey.KTR.EVENTS_REWARD_COLLECTION_TITLE, width);
            shelf.year = panel.AddYearSelector();
            var page = SceneObject.ForInterface("Page", panel);
            // Has no least height of its own; SetRewardsPageYearToShow gives it a preferred height
            // once there is more than one year to turn to.
            shelf.pageSize = page.Add<LayoutElement>(static size => (size.MinHeight, size.FlexibleWidth) = (0, 1));
            page.StandInColumn(0, ChildAlignment.MiddleCenter);
            // Shares the page with the grid; SetRewardsPageYearToShow turns it on just when the
            // shown year has no rewards.
            shelf.rewardScreenEmptyContainer = page.AddBody(LocKey.KTR.EVENTS_REWARD_COLLECTION_EMPTY, Style.SoftInk).Object;
            shelf.rewards = page.AddGrid(columns);
        });
}
