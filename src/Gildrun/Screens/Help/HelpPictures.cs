/*
 * Draws the five pictures of the help pages, one method for each; HelpView hands them to its pages
 * as delegates. The private helpers below do the placing, and nearly all of it ends in Place or
 * AddCaption, which set a distance from the middle of the table, with y growing upwards. Cards are
 * named by a letter for the suit and the rank from 1 to 13, and those shown as pairs add up to 13.
 */
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Small tables with real cards, one for each rule. Places are distances from the middle.</summary>
static class HelpPictures
{
    public const float Height = 520;

    const float CardWidth = 122, CardHeight = 183;
    const float FrameOutset = 8;
    const float HelperSize = 168;

    // From card to card in a row, from row to row, and from card to card in a pair.
    const float Column = 150, Row = 82, PairStep = 125;

    static readonly Color Covered = Color.FromHex("#9A9384");

    /// <summary>Some rows of a deal; two free cards that pair are chosen.</summary>
    public static void DrawFreeCards(SceneObject table)
    {
        // Each row has one card more than the row above, which gives the shape of a pyramid.
        string[][] rows = [["s13"], ["h9", "d12"], ["h4", "c10", "s2"], ["d8", "c11", "s5", "h3"]];
        for (var row = 0; row < rows.Length; row++)
        {
            for (var i = 0; i < rows[row].Length; i++)
            {
                // Centres each row and the rows as a whole. The four cards of the last row stand
                // at -225, -75, 75 and 225, and the rows go down from 123 to -123 in steps of 82.
                var place = new Vector2((i - (rows[row].Length - 1) / 2f) * Column, (rows.Length - 1) * Row / 2 - row * Row);
                var card = table.AddCard(rows[row][i], place);
                // Cards above the last row are partly covered, since the step of 82 is less than
                // their height of 183, and are darkened. In the last row 8 and 5 make 13.
                if (row < rows.Length - 1) card.Color = Covered;
                else if (rows[row][i] is "d8" or "s5") card.Choose();
            }
        }
    }

    /// <summary>All pairs, and the card that needs none.</summary>
    public static void DrawPairs(SceneObject table)
    {
        // The four upper pairs stand at -411, -137, 137 and 411. A pair is 125 + 122 = 247 wide,
        // so a step of 274 leaves 27 between neighbours.
        const float step = 274, lift = 106;
        table.AddPair("s1", "h12", new(-1.5f * step, lift));
        table.AddPair("d2", "c11", new(-0.5f * step, lift));
        table.AddPair("c3", "d10", new(0.5f * step, lift));
        table.AddPair("h4", "s9", new(1.5f * step, lift));
        table.AddPair("s5", "d8", new(-step, -lift));
        table.AddPair("h6", "c7", new(0, -lift));
        table.AddCard("d13", new(step, -lift));
    }

    /// <summary>The stock, both piles, and the button that draws.</summary>
    public static void DrawStock(SceneObject table)
    {
        const float lift = 84;
        // Counts down so that the card farthest to the left is added first. They stand at -109,
        // -101 and -93, and the open card follows at -85, which leaves a strip of 8 of each to be
        // seen.
        for (var i = 3; i > 0; i--) table.AddCard("s4", new(-Column / 2 - 10 - 8 * i, lift));
        table.AddCard("h1", new(-Column / 2 - 10, lift));
        table.AddMark(Icons.Forward, 36, new(0, lift));
        table.AddCard("c2", new(Column / 2 + 10, lift));
        var button = table.Place(Skin.Draw.Normal, 460, 148, new(0, -130));
        // Lets the picture stretch to 460 by 148, whatever shape the sprite has.
        button.KeepsAspect = false;
        button.Object.AddCaption(Style.ButtonText, LocKey.KTR.DRAW_HINT, Skin.Draw.Ink, default);
    }

    /// <summary>What a pair brings, and what a cleared row does.</summary>
    public static void DrawScore(SceneObject table)
    {
        const float lift = 48, below = -120;
        table.AddPair("c6", "h7", new(-270, lift));
        // Both numbers come from GameLogic, so the picture follows the rules for the score when
        // those change.
        table.AddNumber(GameLogic.SCORE_PER_MATCH, new(-270, below));
        // Three empty places in a row, at 80, 230 and 380, with the bonus below the middle one.
        for (var i = -1; i <= 1; i++) table.AddSpot(new(230 + i * Column, lift));
        table.AddNumber(GameLogic.CalcRowClearBonus(0, 1), new(230, below));
    }

    /// <summary>The buttons for a hint and for a move back.</summary>
    public static void DrawHelpers(SceneObject table)
    {
        table.AddHelper(Icons.Hint, LocKey.KTR.HINT, -220);
        table.AddHelper(Icons.Undo, LocKey.KTR.UNDO, 220);
    }

    static void AddPair(this SceneObject table, string lower, string upper, Vector2 place)
    {
        // Each card moves 62.5 from the middle of the pair, which leaves 3 between two cards of
        // 122.
        table.AddCard(lower, place - new Vector2(PairStep / 2, 0));
        table.AddCard(upper, place + new Vector2(PairStep / 2, 0));
    }

    /// <summary>
    /// The name is the last part of the resource path, so it has to match a sprite there exactly.
    /// </summary>
    static Picture AddCard(this SceneObject table, string name, Vector2 place) =>
        table.Place(Resources.Load<Sprite>($"Images/Cards/standard/{name}"), CardWidth, CardHeight, place);

    /// <summary>
    /// Negative insets let the frame stand out by 8 on each side of the card.
    /// </summary>
    static void Choose(this Picture card) =>
        card.Object.AddCover("Chosen", Frames.Chosen, -FrameOutset, -FrameOutset, -FrameOutset, -FrameOutset);

    static void AddSpot(this SceneObject table, Vector2 place) =>
        table.Place(Resources.Load<Sprite>("Images/Cards/suits/spot"), CardWidth, CardHeight, place);

    static Picture AddMark(this SceneObject table, Sprite icon, float size, Vector2 place)
    {
        var mark = table.Place(icon, size, size, place);
        mark.Color = Style.LightGold;
        return mark;
    }

    static void AddNumber(this SceneObject table, int number, Vector2 place) =>
        table.AddCaption(Style.ValueText, $"+{number.ToDelimitedString()}", Style.LightGold, place);

    static void AddHelper(this SceneObject table, Sprite icon, Wording name, float x)
    {
        // AddMark has already painted the icon gold, so the ivory must be set afterwards.
        table.AddMark(icon, HelperSize, new(x, 40)).Color = Style.Ivory;
        table.AddCaption(Style.RowText, name, Style.PaleInk, new(x, -90));
    }

    static void AddCaption(this SceneObject table, TextStyle style, Wording text, Color color, Vector2 place)
    {
        var caption = table.AddLine(style with { Align = TextAlign.Center }, text, color);
        (caption.Rect.SizeOffset, caption.Rect.AnchoredPosition) = (new(420, 100), place);
    }

    static Picture Place(this SceneObject table, Sprite? sprite, float width, float height, Vector2 place)
    {
        var picture = table.AddPicture(sprite, width, height);
        picture.Rect.AnchoredPosition = place;
        return picture;
    }
}
