/*
 * Builds the two rows of other games, one inside the results and one behind the toolbar. InResults
 * and AddToolbarTray both go through AddGames, which makes a sideways scrolling row with one cell
 * for each tag of the manager's games, and AddGame makes the cell. The cells start without picture
 * or name; KTRCrossPromoButton fills them later from its tag. AddGames assigns the tray's view and
 * buttons, so whatever adds to them has to come after it.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

/// <summary>The look of the trays.</summary>
static class CrossPromoTrayView
{
    /// <summary>
    /// A toolbar cell is 220 + 64 = 284 high; one in the results is 116 + 52 = 168.
    /// </summary>
    const float PictureSize = 220, NameHeight = 64;

    // The results leave little room.
    const float SmallPictureSize = 116, SmallNameHeight = 52;

    const float TrayWidth = 1700, TrayHeight = 440, PipSize = 18;
    /// <summary>
    /// The number is fixed and does not follow the number of games.
    /// </summary>
    const int Pips = 3;

    /// <summary>
    /// Names stay on one line and are shortened; AddGame turns wrapping on for cells with a higher
    /// name.
    /// </summary>
    static readonly TextStyle NameText = Style.CaptionText with { Align = TextAlign.Center, Wraps = false, Shortens = true };

    /// <summary>
    /// The height is that of one cell, 168, and the width takes what the results leave. The
    /// program's own games are appended to the buttons that AddGames has just assigned, so they
    /// stand after the server's games in the same scrolling content. Without a
    /// KTRTamskCrossPromoManager there are none.
    /// </summary>
    public static readonly Template<KTRCrossPromoResultScreenTray> InResults = Template.For<KTRCrossPromoResultScreenTray>("Other games", static tray =>
    {
        tray.Object.TakeSize(0, SmallPictureSize + SmallNameHeight).FlexibleWidth = 1;
        AddGames(tray, tray.Object, KTRCrossPromoManager.instance.resultsGames.Tags, SmallPictureSize, SmallNameHeight, Style.Ink);
        if (KTRTamskCrossPromoManager.instance.OrNull() is { tamskCrossPromoConfig.crossPromoTrayAppDataList: var own })
            tray.crossPromoButtons = [.. tray.crossPromoButtons, .. own.Select((_, i) => AddOwnGame(tray.view.Content.Object, i, SmallPictureSize, SmallNameHeight))];
    });

    /// <summary>Above the toolbar, behind which it comes out.</summary>
    public static KTRCrossPromoTrayScrolling AddToolbarTray(this SceneObject hud, float toolbarHeight) => hud.AddElement("Tray of games", made =>
    {
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        (made.Rect.SizeOffset, made.Rect.AnchoredPosition) = (new(TrayWidth, TrayHeight), new(0, toolbarHeight));
        made.Add<Picture>(static ground => (ground.Sprite, ground.TakesHits) = (Frames.NightPanel, true));
        made.Add<KTRCrossPromoTrayScrolling>(tray =>
        {
            tray.container = made.Add<KTRToggleableAnchorContainer>(toggle => (toggle.toggleDistance, toggle.fadeCanvasGroup) = (-0.5f * Vector2.UnitY, made.Add<Group>()));
            var frame = SceneObject.ForInterface("Frame", made);
            frame.Rect.Fill(Style.Wide, Style.Wide + Style.Near, Style.Wide, Style.Gap);
            AddGames(tray, frame, KTRCrossPromoManager.instance.toolbarGames.Tags, PictureSize, NameHeight, Style.Ivory);
            tray.pips = AddPips(made);
        });
    }).Get<KTRCrossPromoTrayScrolling>()!;

    /// <summary>
    /// Every tag gets a cell, even if no game has its place yet, because the games may arrive after
    /// the tray is built.
    /// </summary>
    static void AddGames(KTRCrossPromoTray tray, SceneObject frame, IEnumerable<string> tags, float size, float nameHeight, Color ink)
    {
        frame.Add<ClipArea>();
        frame.Add<HitArea>();
        var content = SceneObject.ForInterface("Games", frame);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 0), new(0, 1), new(0, 0.5f));
        // With the anchors on the left edge, the zero offset makes the content as high as the
        // frame; its width comes from the fitter below, so the row grows to the right and can be
        // scrolled.
        content.Rect.SizeOffset = default;
        content.StandInRow(Style.Near);
        content.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
        tray.view = frame.Add<ScrollView>(view => (view.Content, view.Vertical) = (content.Rect, false));
        tray.crossPromoButtons = [.. tags.Select(tag => AddGame<KTRCrossPromoButton>(content, tag, size, nameHeight, ink, game => game.crossPromoTag = tag))];
    }

    /// <summary>A place for the game with this number among those that the program names.</summary>
    public static KTRTamskCrossPromoButton AddOwnGame(SceneObject games, int index, float size = PictureSize, float nameHeight = NameHeight) =>
        AddGame<KTRTamskCrossPromoButton>(games, "Own game", size, nameHeight, Style.Ink, game => game.tamskDataIndex = index);

    /// <summary>
    /// Wrapping needs a name height above 64. Both sizes used here, 64 and 52, give a single line;
    /// only a caller of AddOwnGame that passes more gets two.
    /// </summary>
    static T AddGame<T>(SceneObject games, string name, float size, float nameHeight, Color ink, Action<T> author)
        where T : KTRCrossPromoButton, new() => games.AddElement(name, made =>
    {
        // The cell is wider than its square picture by one gap on each side, and the name may use
        // that width too.
        var width = size + 2 * Style.Near;
        made.TakeSize(width, size + nameHeight);
        made.StandInColumn(Style.Tight);
        var place = SceneObject.ForInterface("Place", made);
        place.TakeSize(size, size);
        var picture = place.AddCover("Picture", null);
        // Where there is room, long names take a second line.
        var title = nameHeight > NameHeight ? made.AddText(NameText with { Wraps = true }, "", ink) : made.AddLine(NameText, "", ink);
        title.Object.TakeSize(width, 0);
        made.Add<HitArea>();
        var button = made.Add<Button>(button => (button.Target, button.CanBeSelected) = (picture, false));
        // KTRCrossPromoButton uses its button in OnCreated, so the fields are set in this
        // initializer and not after Add has returned.
        made.Add<T>(game =>
        {
            (game.image, game.title, game.button) = (picture, title, button);
            author(game);
        });
    }).Get<T>()!;

    /// <summary>
    /// The row is anchored to the bottom edge from left to right, so the zero in its size means the
    /// full width of the tray.
    /// </summary>
    static Picture[] AddPips(SceneObject tray)
    {
        var row = SceneObject.ForInterface("Pips", tray);
        row.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        (row.Rect.AnchorMin, row.Rect.AnchorMax, row.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        (row.Rect.SizeOffset, row.Rect.AnchoredPosition) = (new(0, PipSize), new(0, Style.Gap));
        return [.. Enumerable.Range(0, Pips).Select(_ => row.AddPicture(Frames.Plate, PipSize, PipSize))];
    }
}
