/*
 * Builds the leaderboard window in code and hands out its parts through KTRLeaderboardElements.
 * The template Any makes the panel from top to bottom: the day with its arrows, a room for the
 * results, then the buttons. The room holds two columns, boards and podium, whose parts are stored
 * separately. Texts start empty, to be filled through the stored elements. AddEntry makes one row
 * for a list of results, and HeightOf tells how much height a number of such rows takes.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>The look of leaderboards.</summary>
static class LeaderboardView
{
    const float RankWidth = 220;
    const float PodiumSize = 368;

    /// <summary>
    /// An empty list still gets the height of one row, which leaves a place for the message shown
    /// in it.
    /// </summary>
    const int LeastRows = 1;

    /// <summary>
    /// The order of the calls is the order in the panel, so moving a line here moves that part of
    /// the window.
    /// </summary>
    public static readonly Template<KTRLeaderboardElements> Any = Template.For<KTRLeaderboardElements>("Leaderboard", static board =>
    {
        var panel = board.AddPanel(LocKey.KTR.LEADERBOARD, Style.ListWidth);
        panel.Get<LineGroup>()!.Spacing = Style.Close;
        AddDay(board, panel);
        // The layout element of this column is kept as board.room, and its flexible height is set
        // to 0 so that it claims no spare height by itself.
        var room = panel.AddColumn(0);
        board.room = room.Get<LayoutElement>()!;
        board.room.FlexibleHeight = 0;
        board.boards = room.AddColumn();
        board.leaderboardToggle = board.boards.AddSelector(
            [LocKey.KTR.FIRST_PLAY_LEADERBOARD, LocKey.KTR.BEST_SCORE_LEADERBOARD, LocKey.KTR.FEWEST_MOVES_LEADERBOARD], chosen: 1);
        AddPersonalBest(board, board.boards);
        AddEntries(board, board.boards);
        board.footerText = board.boards.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
        AddPodium(board, room);
        board.buttons = panel.AddButtonRow();
        board.nicknameButton = board.buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.NICKNAME_EDIT_SETTINGS, Icons.Person);
        board.smhtwButton = board.buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_TITLE, Icons.Replay);
    });

    /// <summary>
    /// Adds one row to the given list and returns its elements, with the name, value and rank still
    /// blank.
    /// </summary>
    public static KTRLeaderboardEntryElements AddEntry(SceneObject list)
    {
        var row = list.AddRow("");
        return row.Add<KTRLeaderboardEntryElements>(entry =>
        {
            entry.nameLabel = row.Get<Row>()!.Text;
            // Players may call themselves what they like.
            entry.nameLabel.Style = entry.nameLabel.Style with { IsPlain = true, Wraps = false };
            // A long name takes no room from the result.
            entry.nameLabel.Object.Parent!.Get<LayoutElement>()!.PreferredWidth = 0;
            entry.valueLabel = row.AddNumber("");
            entry.rankLabel = row.AddLine(Style.SecondText, "", Style.GoldInk);
            entry.rankLabel.Object.TakeSize(RankWidth, 0);
            // The rank is added last, because the row brings its name text along, and is then
            // moved to the front to stand before the name.
            entry.rankLabel.Object.MoveFirst();
        });
    }

    /// <summary>
    /// Each row brings one gap with it, and the gap after the last row is taken off again: 3 rows
    /// take 3 row heights and 2 gaps. Both 0 and 1 give a single row height.
    /// </summary>
    public static float HeightOf(int rows) => Math.Max(rows, LeastRows) * (Style.RowHeight + Style.Tight) - Style.Tight;

    static void AddDay(KTRLeaderboardElements board, SceneObject panel)
    {
        board.dayRow = SceneObject.ForInterface("Day", panel);
        board.dayRow.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        board.dayRow.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        board.previousLeaderboardButton = AddArrow(board.dayRow, Icons.Back);
        board.subHeaderLabel = board.dayRow.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        board.nextLeaderboardButton = AddArrow(board.dayRow, Icons.Forward);
    }

    static KTRButtonVisualDisable AddArrow(SceneObject row, Sprite icon)
    {
        // The component sits on the button's own object and points back to it, so the caller gets
        // the component and reaches the button through targetButton.
        var button = row.AddRoundButton(ButtonStyle.Ivory, icon, Style.CloseButton);
        return button.Object.Add<KTRButtonVisualDisable>(arrow => arrow.targetButton = button);
    }

    static void AddPodium(KTRLeaderboardElements board, SceneObject room)
    {
        board.podium = room.AddColumn();
        // In the middle of a window that was higher before.
        board.podium.Get<LayoutElement>()!.FlexibleHeight = 1;
        var column = board.podium.Get<LineGroup>()!;
        (column.Alignment, column.Padding) = (ChildAlignment.MiddleCenter, new(0, Style.Near, 0, 0));
        board.podium.AddPicture(Resources.Load<Sprite>($"Images/{MessageBoxImages.Leaderboard}"), PodiumSize, PodiumSize);
        board.podiumText = board.podium.AddBody("");
    }

    static void AddEntries(KTRLeaderboardElements board, SceneObject panel)
    {
        var area = panel.AddColumn(0);
        board.entryArea = area.Get<LayoutElement>()!;
        (board.entryArea.MinHeight, board.entryArea.FlexibleHeight) = (HeightOf(LeastRows), 0);
        board.entryContainer = area.AddList();
        board.emptyMessageLabel = area.AddBody("", Style.SoftInk);
        // The message takes the height that is left in the area, while the area itself starts at
        // one row and doesn't stretch.
        board.emptyMessageLabel.Get<LayoutElement>()!.FlexibleHeight = 1;
    }

    static void AddPersonalBest(KTRLeaderboardElements board, SceneObject panel)
    {
        // The row's own text serves as the header, and the value is a second text added to the
        // same row.
        var row = board.personalBestParent = panel.AddRow("", Icons.Person);
        // The frames are those of the places.
        row.Get<Picture>()!.Enabled = false;
        board.personalBestHeader = row.Get<Row>()!.Text;
        board.personalBestValueLabel = row.AddLine(Style.ValueText, "", Style.Spruce);
    }
}
