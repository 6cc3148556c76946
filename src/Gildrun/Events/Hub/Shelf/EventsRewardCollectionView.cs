/*
 * Builds the two layouts of the shelf and the places in its grid. For makes the panel with the
 * year selector, the grid and the text for an empty year, and hands these to the elements that
 * fill them later. AddTile builds what tiles have in common and leaves the reward itself to its
 * caller, as AddBadge does; AddMissing makes an empty place of the same height, so that both kinds
 * line up in a row.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The look of the shelf: a tile for each badge, with its event.</summary>
static class EventsRewardCollectionView
{
    const float PortraitWidth = 1880, LandscapeWidth = 2400;
    const float BadgeSize = 240;
    const float ProgressWidth = 300;
    const float TileHeight = 492, MissingBadge = 130;

    public static readonly Template<KTREventsRewardCollectionElements> Portrait = For(LayoutOrientations.Portrait, PortraitWidth, columns: 3);
    public static readonly Template<KTREventsRewardCollectionElements> Landscape = For(LayoutOrientations.Landscape, LandscapeWidth, columns: 4);

    public static KTREventsRewardCollectionBadgeReward AddBadge(SceneObject shelf) =>
        AddTile<KTREventsRewardCollectionBadgeReward>(shelf, static (tile, size) => tile.badgeWidget = KTREventHubBadgeWidget.AddTo(tile.Object, size));

    /// <summary>A reward below the name of its event.</summary>
    /// <param name="addReward">Makes it in a size.</param>
    public static T AddTile<T>(SceneObject shelf, Action<T, float> addReward) where T : KTREventsRewardCollectionRewardBase, new() => shelf.AddElement("Reward", made =>
    {
        made.Add<Picture>(static face => (face.Sprite, face.TakesHits) = (Frames.Row, false));
        // The same height as in AddMissing; change both together through the constant.
        made.TakeSize(0, TileHeight);
        // The mark of a new badge lies over its lower edge.
        made.StandInColumn(Style.Near, ChildAlignment.MiddleCenter).Padding = new(Style.Near, Style.Tight, Style.Near, Style.Tight);
        made.Add<T>(tile =>
        {
            // The order of these calls is the order in the column: name, reward, progress, date.
            tile.eventNameText = made.AddLine(Style.RowText with { Align = TextAlign.Center }, "", Style.Spruce);
            addReward(tile, BadgeSize);
            tile.progress = made.AddProgress(height: Style.SmallProgressHeight);
            // The fill lies inside the bar, so size and visibility are set on its parent and hold
            // for the whole bar.
            var bar = tile.progress.Object.Parent!;
            bar.TakeSize(ProgressWidth, Style.SmallProgressHeight).FlexibleWidth = 0;
            // Invisible at first, yet still taking up room. Init raises it to 1 only for a running
            // event that has a next reward.
            tile.progressBar = bar.Add<Group>(static group => group.Alpha = 0);
            tile.dateText = made.AddLine(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
        });
    }).Get<T>()!;

    /// <summary>A place on the shelf for the next badge.</summary>
    public static void AddMissing(SceneObject shelf)
    {
        var place = shelf.AddEmptyPlace();
        place.TakeSize(0, TileHeight);
        place.StandInRow(0, ChildAlignment.MiddleCenter);
        place.AddIcon(Icons.Badge, MissingBadge, Style.Line);
    }

    static Template<KTREventsRewardCollectionElements> For(LayoutOrientations orientation, float width, int columns) =>
        Template.For<KTREventsRewardCollectionElements>("Shelf", shelf =>
        {
            shelf.layoutType = new(orientation: orientation);
            // Width and columns are stored with the panel because the shelf gets narrower with
            // three rewards or fewer, and needs these values to become wide again.
            var panel = shelf.AddPanel(LocKey.KTR.EVENTS_REWARD_COLLECTION_TITLE, width);
            (shelf.panelSize, shelf.fullWidth, shelf.fullColumns) = (panel.Get<LayoutElement>()!, width, columns);
            shelf.year = panel.AddYearSelector();
            var page = SceneObject.ForInterface("Page", panel);
            // A minimum of zero lets the page shrink below its content. Its preferred height is
            // set later, once the rewards span more than one year.
            shelf.pageSize = page.Add<LayoutElement>(static size => (size.MinHeight, size.FlexibleWidth) = (0, 1));
            page.StandInColumn(Style.Close);
            shelf.rewards = page.AddGrid(columns);
            // Switched on only for a year without rewards.
            shelf.rewardScreenEmptyContainer = page.AddBody(LocKey.KTR.EVENTS_REWARD_COLLECTION_EMPTY, Style.SoftInk).Object;
        });
}
