/*
 * Builds the results panel as a template and hands its parts to the fields of KTRResultsElements,
 * through which they can be filled and shown later. The lambda in Any works from the head of the
 * panel down to its buttons. AddTable makes the titles and the three rows with the same column
 * helper, so that both line up. Texts start empty, and several optional parts start inactive. The
 * star in a row plays a clip of its own, which waits before it shows anything.
 */
using Gildrun.Daily;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>The look of the results.</summary>
static class ResultsView
{
    /// <summary>Moss, for the time until the next piece.</summary>
    public const string TimeColor = "#2F6B4F";

    /// <summary>
    /// Titles and values both take it through AddColumnText; a width set in only one place would
    /// push them out of line.
    /// </summary>
    const float ValueWidth = 250;
    const float StreakSize = 168, StreakInset = 150;
    const float StarSize = 72;
    // As in the rows.
    const float ColumnGap = 30;

    // The number has arrived, then its star.
    const float StarDelay = 1.3f;
    /// <summary>
    /// The clip lasts 1.3 + 0.4 = 1.7. The star shrinks from 2.5 to 0.9 at 1.54 and settles at 1 at
    /// 1.7, while it is fully visible from 1.46 on.
    /// </summary>
    const float StarTime = 0.4f;

    static readonly TextStyle valueText = Style.NumberText with { Align = TextAlign.Right };
    static readonly TextStyle bestText = Style.BodyText with { Align = TextAlign.Right, Wraps = false };

    // It comes down like a stamp.
    static readonly Clip starAppears = new Clip("Star appears", StarDelay + StarTime)
        .Scale("", new(new CurveKey(StarDelay, 2.5f, 0, -8), new(StarDelay + StarTime * 0.6f, 0.9f), new(StarDelay + StarTime, 1)))
        .Fade("", Curve.Linear(StarDelay, 0, StarDelay + StarTime * 0.4f, 1));

    /// <summary>
    /// Static fields are set from top to bottom, so the text styles and the clip stand above this
    /// one, whose lambda reads them.
    /// </summary>
    public static readonly Template<KTRResultsElements> Any = Template.For<KTRResultsElements>("Results", static results =>
    {
        var panel = results.AddPanel(LocKey.KTR.RESULTS, Style.MenuWidth, Resources.Load<Sprite>("Images/Interface/pictures/won"));
        // AddPanel has to have made the medallion; the ! checks nothing, so without one this field
        // would be null.
        results.resultIcon = panel.Get<Medallion>()!;
        // The buttons lead on; there is nothing to go back to.
        results.closeButton.Object.Active = false;
        results.leaderboardButton = panel.AddSideButton(ImageBanks.Leaderboards[ImageBanks.LeaderboardImages.Winning]!).AddTooltip(LocKey.KTR.LEADERBOARD);
        results.leaderboardButton.Object.Active = false;
        results.puzzlePieceButton = panel.AddSideButton(Icons.Jigsaw);
        results.puzzlePieceButton.Object.Active = false;
        results.streak = AddStreak(panel);
        results.contentTopContainer = AddRoom(panel);
        results.subHeaderLabel = panel.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        results.infoLabel = panel.AddBody("", Style.SoftInk);
        // Holds the objects and not the labels, so that the header texts can be switched as a
        // group, like the table below.
        results.embeddedContentHeaders = [results.subHeaderLabel.Object, results.infoLabel.Object];
        var table = panel.AddColumn(Style.Tight);
        results.embeddedContentStats = [table];
        AddTable(results, table);
        results.textCountdownTimer = panel.AddBody("", Style.SoftInk);
        results.textCountdownTimer.Object.Active = false;
        results.contentBottomContainer = AddRoom(panel);

        var buttons = panel.AddButtonRow();
        results.buttonOne = buttons.AddButton(ButtonStyle.Ivory, "");
        results.buttonTwo = buttons.AddButton(ButtonStyle.Green, "", Icons.NewDeal);
        results.nextDealFlasher = results.buttonTwo.AddFlasher(Style.SoftGlow);
    });

    // Takes no place until there is something in it.
    static SceneObject AddRoom(SceneObject panel)
    {
        // Whoever puts something in has to make the room active, too.
        var room = panel.AddColumn();
        room.Active = false;
        return room;
    }

    static StreakBadge AddStreak(SceneObject panel)
    {
        var streak = panel.AddStreakBadge(StreakSize);
        streak.Object.Pin(Vector2.One, new(-StreakInset));
        return streak;
    }

    static void AddTable(KTRResultsElements results, SceneObject table)
    {
        var titles = SceneObject.ForInterface("Titles", table);
        // The row takes the whole width, and its titles gather at the right end: 250 + 30 + 250 =
        // 530, over the two value columns.
        titles.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        titles.StandInRow(ColumnGap, ChildAlignment.MiddleRight).Padding = new(0, 0, Style.Near, 0);
        results.leftColumnTitle = AddColumnTitle(titles);
        results.rightColumnTitle = AddColumnTitle(titles);
        // The place in the array is the meaning of a row: 0 score, 1 time, 2 moves. Code that
        // fills them by index depends on this order.
        results.resultRows = [AddRow(table, Icons.Score), AddRow(table, Icons.Clock), AddRow(table, Icons.Moves)];
    }

    static KTRResultsElementsRow AddRow(SceneObject table, Sprite icon)
    {
        var line = table.AddRow("", icon);
        return line.Add<KTRResultsElementsRow>(row =>
        {
            (row.normalColor, row.highlightedColor) = (Style.Spruce, Style.GoldInk);
            // Fetched before the ranking and the values are added, as long as the line has no
            // labels but its own; later the search could find one of those.
            row.rowTitle = line.GetInChildren<Label>(inactiveToo: true)!;
            row.leaderboardRanking = line.AddLine(Style.CaptionText, "", Style.GoldInk);
            row.personalRecordStar = line.AddIcon(Icons.Star, StarSize, Style.Gold).Object.Add<ClipPlayer>(static star => star.DefaultClip = starAppears);
            row.leftColumnValue = AddColumnText(line, valueText, Style.Spruce);
            row.rightColumnValue = AddColumnText(line, bestText, Style.Spruce);
        });
    }

    static Label AddColumnTitle(SceneObject row)
    {
        var title = AddColumnText(row, Style.CaptionText with { Align = TextAlign.Right }, Style.SoftInk);
        // It stays whole, however many rows there are below.
        title.Get<TextHeight>()!.Most = null;
        return title;
    }

    static Label AddColumnText(SceneObject row, TextStyle style, Color color)
    {
        var text = row.AddLine(style, "", color);
        // The width is fixed, so a column keeps its place even while its text is empty.
        text.Object.TakeSize(ValueWidth, 0);
        return text;
    }
}
