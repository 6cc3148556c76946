/*
 * Builds the trophy room as two templates, one for each orientation. Both go through For, which
 * makes the panel and the help button and then lets the orientation place the same two blocks,
 * AddOverview and AddYear: one above the other in portrait, side by side in landscape. The
 * builders only create objects and store them in the fields of KTRTrophyRoomPopupElement, with
 * texts left empty; its SetYear and SelectMonth bring the content later.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Daily;

/// <summary>The look of the trophy room: the chosen month, and a grid with all months of a year.</summary>
static class TrophyRoomView
{
    const float PortraitWidth = 1880, LandscapeWidth = 2720;
    const float OverviewWidth = 820;
    const float LargeTrophy = 560, LightSize = 760;
    const float TileHeight = 372, TileTrophy = 216;

    /// <summary>
    /// The frame is the same in all three states, so a chosen month does not change under the
    /// pointer.
    /// </summary>
    public static readonly Skin ChosenMonth = Skin.Row with { Normal = Frames.MarkedRow, Hover = Frames.MarkedRow, Pressed = Frames.MarkedRow };

    public static readonly Template<KTRTrophyRoomPopupElement> Portrait = For(LayoutOrientations.Portrait, PortraitWidth, static (room, panel) =>
    {
        var overview = SceneObject.ForInterface("Overview", panel);
        overview.StandInRow(Style.Gap, ChildAlignment.MiddleCenter);
        AddOverview(room, overview);
        AddYear(room, panel, columns: 3);
    });

    public static readonly Template<KTRTrophyRoomPopupElement> Landscape = For(LayoutOrientations.Landscape, LandscapeWidth, static (room, panel) =>
    {
        var row = SceneObject.ForInterface("Columns", panel);
        row.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        row.StandInRow(Style.Wide, ChildAlignment.MiddleLeft);
        var overview = SceneObject.ForInterface("Overview", row);
        // Of the 2720 of the panel this leaves less than 1900 to the year, which is shared by four
        // columns.
        overview.TakeSize(OverviewWidth, 0);
        overview.StandInColumn(Style.Gap);
        AddOverview(room, overview);
        AddYear(room, row.AddColumn(), columns: 4);
    });

    static Template<KTRTrophyRoomPopupElement> For(LayoutOrientations orientation, float width, Action<KTRTrophyRoomPopupElement, SceneObject> fill) =>
        Template.For<KTRTrophyRoomPopupElement>("Trophies", room =>
        {
            room.layoutType = new(orientation: orientation);
            var panel = room.AddPanel(LocKey.KTR.TROPHY_ROOM_TITLE, width);
            room.helpButton = panel.AddHelpButton();
            fill(room, panel);
        });

    static void AddOverview(KTRTrophyRoomPopupElement room, SceneObject parent) =>
        room.selectedTrophyOverview = parent.Add<KTRSelectedTrophyOverview>(overview => FillOverview(parent, overview));

    static void FillOverview(SceneObject parent, KTRSelectedTrophyOverview overview)
    {
        overview.trophyMonthView = parent.AddTrophy(LargeTrophy);
        overview.rays = overview.trophyMonthView.Object.AddPicture(Occasions.Rays, LightSize, LightSize);
        // The rays are added after the parts of the trophy and would cover them; as first child
        // they lie behind.
        overview.rays.Object.MoveFirst();
        var words = parent.AddColumn(Style.Near);
        overview.monthYearText = words.AddText(Style.SectionText with { Size = 64, Align = TextAlign.Center }, "", Style.Spruce);
        overview.solvedText = words.AddBody("");
        overview.numberUntilNextText = words.AddBody("", Style.GoldInk);
    }

    static void AddYear(KTRTrophyRoomPopupElement room, SceneObject parent, int columns)
    {
        room.year = parent.AddYearSelector();
        var grid = parent.AddGrid(columns);
        // Relies on AddGrid putting the grid directly into the object that scrolls. SetYear uses
        // this to go back to the top.
        room.scrollRect = grid.Parent!.Get<ScrollView>()!;
        // The order counts: SetYear gives place i the month 12 - i, so the first tile is December
        // and the last, at 11, is January.
        room.months = [.. Enumerable.Range(0, 12).Select(_ => AddMonth(grid))];
        // These come after all tiles, so the months shown fill the first places. With 5 months to
        // see, 5 tiles and 7 spacers are active, again 12 places.
        room.spacers = [.. room.months.Select(_ => grid.AddEmptyPlace())];
    }

    static KTRTrophyMonthButton AddMonth(SceneObject grid)
    {
        var button = grid.AddPressable<KTRTMPButton>(Skin.Row, default, 0, static (made, face) =>
        {
            // No width of its own, only a share of the row. The height leaves 372 - 216 = 156 for
            // the two lines and the gaps.
            made.TakeSize(0, TileHeight).FlexibleWidth = 1;
            made.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
            var column = SceneObject.ForInterface("Column", made);
            column.StandInColumn(Style.Tight);
            made.Add<KTRTrophyMonthButton>(tile =>
            {
                tile.monthTitle = column.AddLine(Style.RowText with { Align = TextAlign.Center }, "", Style.Spruce);
                tile.trophyView = column.AddTrophy(TileTrophy);
                tile.crownCount = column.AddLine(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
            });
        });
        // The button exists only once AddPressable has returned, so the tile made inside it is
        // fetched and linked here; the popup controller listens to that button.
        var month = button.Get<KTRTrophyMonthButton>()!;
        month.button = button;
        return month;
    }
}
