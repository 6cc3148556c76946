/*
 * Each public method fills an empty page object with one sample screen, mostly by opening a popup
 * and adding rows, buttons or pictures to its panel. What goes into the object that AddList or
 * AddGrid returns scrolls; what goes into the panel itself stays outside the scrolling part. The
 * values are fixed samples and no control gets a handler, so the pages can be built again at any
 * time. AddStates and AddOutlined are the shared helpers for a row of buttons and for a cell with
 * an outlined picture.
 */
using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>What the gallery shows, in texts of the game; also examples of how a screen is put together.</summary>
static class GalleryPages
{
    /// <summary>
    /// Used twice in AddGrid, as padding of the cell and as overhang of the frame; the two must
    /// match, or the frame leaves its cell or stands too far from it.
    /// </summary>
    const float ChosenOutset = 12;

    public static void AddButtons(SceneObject page)
    {
        var panel = page.AddPopup(LocKey.KTR.MENU, width: 1900).Panel;
        AddStates(panel, ButtonStyle.Green, LocKey.KTR.PLAY, Icons.Play);
        AddStates(panel, ButtonStyle.Gold, LocKey.KTR.PUZZLE_EVENTS_COLLECT, Icons.Gift);
        AddStates(panel, ButtonStyle.Blue, LocKey.KTR.INFORMATION, Icons.Information);
        AddStates(panel, ButtonStyle.Red, LocKey.KTR.QUIT, Icons.Bin);
        AddStates(panel, ButtonStyle.Ivory, LocKey.KTR.CANCEL, Icons.Undo);
        var round = panel.AddButtonRow();
        // Runs over the enum, so a new style turns up here by itself, while the rows above name
        // their styles one by one and need a new line for it.
        foreach (var style in Enum.GetValues<ButtonStyle>()) new SceneObject("Cell", round).AddRoundButton(style, Icons.Star);
    }

    public static void AddControls(SceneObject page)
    {
        var list = page.AddPopup(LocKey.Game.PREFERENCES_SETTINGS_HEADER, Style.ListWidth).Panel.AddList();
        // Both columns lie inside the list and scroll with it. The left one holds the toggles that
        // are on, the right one those that are off, each once usable and once locked.
        var (left, right) = list.AddColumns();
        left.AddToggleRow(LocKey.KTR.AUTO_HINTS, isOn: true);
        left.AddToggleRow(LocKey.KTR.GOAL_ANIMATIONS, isOn: true).Interactable = false;
        right.AddToggleRow(LocKey.KTR.RIGHT_HANDED);
        right.AddToggleRow(LocKey.KTR.SETTINGS_REDUCE_ANIMATIONS).Interactable = false;
        left.AddChoiceRow(LocKey.KTR.PORTRAIT, isOn: true);
        right.AddChoiceRow(LocKey.KTR.LANDSCAPE);
        list.AddRow(LocKey.KTR.ORIENTATION).AddSelector([LocKey.KTR.PORTRAIT, LocKey.KTR.LANDSCAPE], width: 620);
        list.AddRow(LocKey.KTR.LEADERBOARD)
            .AddSelector([LocKey.KTR.LOCAL_LEADERBOARD_WEEK_TAB, LocKey.KTR.LOCAL_LEADERBOARD_MONTH_TAB, LocKey.KTR.LOCAL_LEADERBOARD_ALL_TIME_TAB], 1, 620)
            .SetIsInteractable(false);
        list.AddTextField(LocKey.KTR.NAME_PROMPT_TEXTFIELD_PLACEHOLDER);
        list.AddRow(LocKey.KTR.WINNING_DEALS_SETTING_TITLE).AddSlider(0.6f);
        // The same value as the row before, so that the locked slider can be compared with the
        // usable one.
        list.AddRow(LocKey.KTR.WINNING_DEALS_SETTING_TITLE).AddSlider(0.6f).Interactable = false;
        list.AddRow(LocKey.KTR.DAILY_STREAK_HUB_FREEZE_TITLE, Icons.Star).Mark().AddBadge("3");
        list.AddRow(LocKey.KTR.TROPHIES, Icons.Gift).AddBadge(LocKey.KTR.TROPHY_BADGE_TEXT);
        list.AddRow(LocKey.Game.EXPEDITION_DAILY_REWARD_CURRENT_LABEL, Icons.Coin).AddSmallButton(ButtonStyle.Gold, LocKey.KTR.PUZZLE_EVENTS_COLLECT);
        list.AddLinkRow(LocKey.KTR.GOALS, Icons.Goals, LocKey.KTR.GOALS_BONUS_EARNED);
        list.AddLinkRow(LocKey.KTR.PUZZLE_IS_LOCKED, Icons.Lock, LocKey.KTR.EVENTS_HUB_COMING_SOON).Interactable = false;
        list.AddRow(LocKey.KTR.LEVELING).AddProgress(0.62f);
        // Nearly empty and in the small height: the case in which the filled part has the least
        // room for its shape.
        list.AddRow(LocKey.KTR.XP_TO_NEXT_LEVEL).AddProgress(0.02f, Style.SmallProgressHeight);
        list.AddRow(LocKey.KTR.HOLIDAY_EVENTS_DEALS_COMPLETED).AddMeter(0.4f);
    }

    public static void AddSettings(SceneObject page)
    {
        var list = page.AddPopup(LocKey.KTR.SETTINGS, Style.ListWidth).Panel.AddList();
        // Sections and rows are all added to the same list, so only the order of the calls decides
        // which rows stand under which heading.
        list.AddSection(LocKey.Game.GAME_MODE_SETTINGS_HEADER);
        list.AddRow(LocKey.Game.STOCK_RUNS, Icons.CardFace).AddSelector(["1", "3"], width: 410);
        list.AddToggleRow(LocKey.Game.HOUSE_RULES_COVERED_CARDS, Icons.Hint, LocKey.Game.HOUSE_RULES_COVERED_CARDS_DESC, isOn: true);
        list.AddToggleRow(LocKey.Game.CARD_HIGHLIGHTING_SETTING, Icons.Warning);
        list.AddSection(LocKey.Game.VISUAL_STYLE_SETTINGS_HEADER);
        list.AddLinkRow(LocKey.KTR.SETTINGS_CUSTOMIZE_BACKGROUND, Icons.Palette, LocKey.KTR.COMMUNITY_EVENTS_VARIANT_NORTHERN_LIGHTS);
        list.AddLinkRow(LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Icons.CardBack, LocKey.KTR.COMMUNITY_EVENTS_VARIANT_ORCHARD);
        list.AddRow(LocKey.KTR.ORIENTATION, Icons.Person).AddSelector([LocKey.KTR.PORTRAIT, LocKey.KTR.LANDSCAPE], 1, 620);
        list.AddSection(LocKey.Game.PREFERENCES_SETTINGS_HEADER);
        list.AddRow(LocKey.KTR.SOUNDS, Icons.SoundOn).AddSlider(0.7f);
        list.AddRow(LocKey.KTR.NOTIFICATIONS, Icons.Bell).AddSlider(0.35f);
        list.AddToggleRow(LocKey.KTR.DAILY_CHALLENGES_REMINDER_SWITCH, Icons.Moon, isOn: true);
        list.AddSection(LocKey.KTR.GDPR_SETTINGS_DATA);
        list.AddLinkRow(LocKey.KTR.GDPR_SETTINGS_PORTABILITY, Icons.Cloud);
        list.AddLinkRow(LocKey.KTR.GDPR_SETTINGS_RTBF, Icons.Bin);
    }

    public static void AddMenu(SceneObject page)
    {
        var menu = page.AddPopup(LocKey.KTR.PLAY_MENU_TITLE, Style.MenuWidth).Panel.AddColumn();
        menu.AddLargeButton(ButtonStyle.Green, Icons.Play, LocKey.KTR.NEW_DEAL, LocKey.KTR.PLAY_MENU_NEW_DEAL_DESC);
        menu.AddLargeButton(ButtonStyle.Gold, Icons.Calendar, LocKey.KTR.DAILY_CHALLENGE, LocKey.KTR.PLAY_MENU_DAILY_CHALLENGE_DESC);
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Star, LocKey.KTR.PLAY_MENU_EVENTS, LocKey.KTR.PLAY_MENU_EVENTS_DESC);
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Map, LocKey.Game.PLAY_MENU_EXPEDITION, LocKey.Game.PLAY_MENU_EXPEDITION_DESC);
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Replay, LocKey.KTR.PLAY_MENU_REPLAY, LocKey.KTR.PLAY_MENU_REPLAY_DESC);
        menu.AddTextLink(LocKey.KTR.HOW_TO_PLAY);
    }

    public static void AddResult(SceneObject page)
    {
        var panel = page.AddPopup(LocKey.KTR.CONGRATULATIONS_HEADER, Style.MenuWidth, Resources.Load<Sprite>("Images/Interface/pictures/won")).Panel;
        panel.AddBody(LocKey.KTR.CONGRATS_NEW_BEST_SCORE_TIME);
        var results = panel.AddList();
        results.AddRow(LocKey.KTR.SCORE, Icons.Score).Mark().AddNumber(1640.ToDelimitedString());
        results.AddRow(LocKey.KTR.TIME, Icons.Clock).AddNumber(KTRLocalization.ToTimeString(246));
        results.AddRow(LocKey.KTR.MOVES, Icons.Moves).AddNumber("31");
        // Added to the panel and not to the results, so the bar and the buttons below stay in view
        // when the list has to scroll.
        panel.AddProgress(0.66f);
        var buttons = panel.AddButtonRow();
        buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.LEADERBOARD, Icons.Leaderboard);
        buttons.AddButton(ButtonStyle.Green, LocKey.KTR.NEXT_DEAL, Icons.Play);
    }

    public static void AddGrid(SceneObject page)
    {
        var grid = page.AddPopup(LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Style.ListWidth).Panel.AddGrid(columns: 4);
        // Twelve cells in four columns make three rows. There are six backs, so i % 6 shows each
        // twice: cells 1 and 7 both have b1.
        for (var i = 0; i < 12; i++)
        {
            var cell = SceneObject.ForInterface("Cell", grid);
            cell.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(ChosenOutset);
            var back = cell.AddPicture(Resources.Load<Sprite>($"Images/Cards/backs/b{i % 6}"), 240, 360);
            // Negative insets push the frame 12 beyond the picture on each side, which is just the
            // padding of the cell. Only the second cell has it, so chosen and plain cells stand
            // side by side.
            if (i == 1) back.Object.AddCover("Chosen", Frames.Chosen, -ChosenOutset, -ChosenOutset, -ChosenOutset, -ChosenOutset);
        }
    }

    /// <summary>Words that are longer than in English, as other languages have them.</summary>
    public static void AddLongTexts(SceneObject page)
    {
        // Written out instead of taken from LocKey, so the page looks the same whatever the
        // language of the game. The one long word has no space at which a line could break, and it
        // serves as title, button, row and description.
        const string text = "Auswahl der Kartenrückseitensammlung";
        var panel = page.AddPopup(text).Panel;
        panel.AddBody("Wenn keine Paare mehr offen liegen und der Stapel leer ist, endet das Spiel. Die letzten Züge lassen sich zurücknehmen.");
        panel.AddLargeButton(ButtonStyle.Ivory, Icons.CardBack, text, $"{text} und Spieltischhintergründe");
        var list = panel.AddList();
        list.AddToggleRow(text, Icons.CardBack, text);
        list.AddRow(text, Icons.CardBack).AddSelector(["Linkshänder", "Rechtshänder"], width: 620);
        list.AddLinkRow(text, Icons.Palette, "Fichtengrüner Filz");
        var buttons = panel.AddButtonRow();
        buttons.AddButton(ButtonStyle.Ivory, "Abbrechen", Icons.Undo);
        buttons.AddButton(ButtonStyle.Green, text, Icons.Play);
    }

    /// <summary>Bands around pictures of any shape, and in a text a picture that no file knows.</summary>
    public static void AddOutlines(SceneObject page)
    {
        var panel = page.AddPopup(LocKey.KTR.PUZZLE_EVENTS_COLLECT, Style.ListWidth).Panel;
        var grid = panel.AddGrid(columns: 4);
        // The four calls cover different mixes: a solid band with a blurry one around it, solid
        // only, blurry only, and both on a card, whose shape is a plain upright one.
        AddOutlined(grid, Occasions.Star, Style.Gold, solid: 25, blurry: 25);
        AddOutlined(grid, Occasions.GiftClosed, Style.Moss, solid: 8, blurry: 0);
        AddOutlined(grid, Occasions.Freeze, Style.Spruce, solid: 0, blurry: 40);
        AddOutlined(grid, Resources.Load<Sprite>("Images/Cards/backs/b3")!, Style.Gold, solid: 12, blurry: 12);

        // Joins the registration to the tag in the text: both must use the same number, or the
        // text does not find the picture.
        const int made = 1;
        var picture = new RenderTexture(64, 64);
        // The star of the show is only drawn on top, so the ground must be made transparent first;
        // what a new render texture holds is not defined.
        picture.Clear(Color.Clear);
        picture.Draw(Occasions.Chest.Texture, new(0, 0, 64, 64));
        // The page is built again on each visit and each turn of the window, and registers the
        // same number every time; hence no warnings about duplicates.
        KTRTMPDynamicSprites.RegisterSprite(made, new(picture), argIgnoreDuplicateWarnings: true);
        // The wording is looked up here and not left to AddBody, because the tag has to be joined
        // to the finished text.
        panel.AddBody($"{KTRLocalization.Get(LocKey.KTR.GOALS_BONUS_EARNED)} {KTRTMPDynamicSprites.GetSpriteTag(made)}");
    }

    public static void AddNight(SceneObject page)
    {
        // No popup here: a column over the whole page centres the night panel, and the toast is
        // added to that column, not to the panel. The light text colours are named one by one to
        // stand out on the dark ground.
        var middle = SceneObject.ForInterface("Middle", page);
        middle.Rect.Fill();
        middle.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter);
        var panel = middle.AddPanel(isNight: true);
        panel.AddTitle(LocKey.KTR.YOU_WON, Style.LightGold);
        panel.AddText(Style.DisplayText with { Align = TextAlign.Center }, KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_LEVEL, 12), Style.LightGold);
        panel.AddBody(LocKey.KTR.COMMUNITY_EVENTS_CHOICE_POPUP_BODY, Style.Ivory);
        panel.AddProgress(0.5f, isNight: true);
        middle.AddToast(LocKey.KTR.GOALS_PROGRESS_TOAST, Icons.Goals);
    }

    static void AddOutlined(SceneObject grid, Sprite sprite, Color color, float solid, float blurry)
    {
        // The cell takes 200 + 2 * 60 = 320 in each direction. The margin must hold the widest
        // band, which is 25 solid + 25 blurry = 50 among the calls above.
        const float size = 200, margin = 60;
        var cell = SceneObject.ForInterface("Cell", grid);
        cell.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(margin);
        var picture = cell.AddPicture(sprite, size, size);
        // The frame is square but the sprites need not be; without this a card would be stretched
        // to 200 by 200.
        picture.KeepsAspect = true;
        picture.Object.Add<KTROutlineEffect>(outline =>
            (outline.outlineColor, outline.solidOutlineSize, outline.blurryOutlineExtraSize) = (color, solid, blurry));
    }

    /// <summary>
    /// Puts the same button four times in a row: at rest, highlighted, pressed and locked. The
    /// middle two only have their face told to show a state, since no pointer is on them; the last
    /// is really switched off. Showing at once leaves out the transition, so the page is right from
    /// its first frame.
    /// </summary>
    static void AddStates(SceneObject panel, ButtonStyle style, Wording text, Sprite icon)
    {
        var row = panel.AddButtonRow();
        row.AddButton(style, text, icon);
        row.AddButton(style, text, icon).Face!.Show(ControlState.Highlighted, instant: true);
        row.AddButton(style, text, icon).Face!.Show(ControlState.Pressed, instant: true);
        row.AddButton(style, text, icon).Interactable = false;
    }
}
