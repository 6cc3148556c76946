/*
 * Builds the models of the settings list, from top to bottom. Door, Heading, Switch and Choice
 * each turn a few arguments into one kind of model, made of texts and delegates. The list later
 * calls those delegates to ask whether a row is visible, to read its value and to write a new one,
 * so values come straight from the settings, the game logic or a feature's Option, and no copy is
 * kept here. Features that are missing hide their rows by giving null.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;
using static Gildrun.Ui.Kit.ImageBanks;

namespace Gildrun.Screens;

/// <summary>The rows of the settings. What they change holds at once, unless they say otherwise.</summary>
static class SettingsMenu
{
    /// <summary>
    /// Looked up at each use, like the properties below that go through it, so a lambda in a row
    /// reaches the present objects and not those from when the row was made.
    /// </summary>
    static GameManager Game => GameManager.instance;
    /// <summary>
    /// LaterIf compares the running game with the options through it. If hard mode is switched on
    /// during a game without it, the note says that it holds from the next deal. Without a game in
    /// progress, without a deal or with a shared deal the note is empty.
    /// </summary>
    static GameLogic Logic => Game.gameLogic;
    /// <summary>
    /// The Place lambdas return a reference to a member of this object, so such a member has to be
    /// a field; an ordinary property can't be returned by reference.
    /// </summary>
    static GildrunUserSettings Settings => Game.gameSettings;
    /// <summary>
    /// Rows such as the statistics give a method of it as their door. That is never null, so these
    /// rows are always visible, and the method is bound anew at each click.
    /// </summary>
    static UIManager Hud => UIManager.instance;
    /// <summary>
    /// It has the name of its type: Doors.events means this property, Doors.Option the type. A door
    /// is asked again for visibility and for each click, so a feature that opens later needs no new
    /// row. A missing Option reads as false and ignores writes.
    /// </summary>
    static Doors Doors => Hud.doors;
    /// <summary>
    /// NONE hides the heading and all rows about data. Under GDPR the copy, the deletion and the
    /// revocation can show, under CCPA the copy, the deletion and the Californian rights, each only
    /// if its door is open.
    /// </summary>
    static KTRUserDataRightsFlags.UserDataRightsDesignation Law => KTRUserDataRightsFlags.currentUserDataRightsDesignation;

    /// <summary>Where a setting is kept.</summary>
    delegate ref bool Place();

    /// <summary>
    /// Each read builds a new list, so keep the result instead of reading this in a loop. The game
    /// manager, its logic and its settings must exist by then, because headings read their state at
    /// once. Methods passed without a lambda, such as ClearHints or IsRightHandMode, stay bound to
    /// the object of that moment. A heading knows nothing of its rows; they belong to it only by
    /// standing below it, so a new row has to go in the right place.
    /// </summary>
    public static IReadOnlyList<KTRListViewEntryModelBase> Rows =>
    [
        Door("SettingsPuzzleGallery", LocKey.KTR.PUZZLE_GALLERY, Icon(SettingsIconType.PuzzleGallery), () => Doors.puzzleGallery),
        Door("SETTINGS_CUSTOMIZE_BACKGROUND", LocKey.KTR.SETTINGS_CUSTOMIZE_BACKGROUND, Icon(SettingsIconType.Background), () => Doors.backgrounds),
        Door("SETTINGS_CUSTOMIZE_CARD_FACE", LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_FACE, Icon(SettingsIconType.CardFace), () => Doors.cardFaces),
        Door("SETTINGS_CUSTOMIZE_CARD_BACK", LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Icon(SettingsIconType.CardBack), () => Doors.cardBacks),
        Door("OPEN_BADGE_COLLECTION", LocKey.KTR.WEEKLY_EVENT_BADGE_COLLECTION_SETTINGS_BUTTON, Icon(SettingsIconType.BadgeCollection), () => Doors.badgeCollection),
        Door("WINNING_ANIMATION_COLLECTION", LocKey.KTR.WINNING_ANIMATION_COLLECTION_TITLE, Icon(SettingsIconType.WinningAnimationCollection), WinningAnimations),
        Door("STATISTICS", LocKey.KTR.STATISTICS, Icons.Chart, () => Hud.ShowStatisticsMenu),
        Switch("Sounds", LocKey.KTR.SOUNDS, Icons.SoundOn, () => ref Settings.isAudioEnabled),
        Door("CloudSave", LocKey.KTR.CLOUD_SAVE_SAVE_AND_LOAD, Icons.Cloud, () => Doors.progressOnline),
        Door("Nickname", LocKey.KTR.NICKNAME_EDIT_SETTINGS, Icons.Person, () => Doors.nickname),

        Heading("Game_Mode", LocKey.Game.GAME_MODE_SETTINGS_HEADER, () => ref Settings.gameModeHeaderCollapsed),
        Switch("HARD_MODE", LocKey.Game.HARD_MODE, Icons.Crown, () => ref Settings.hardModeOption, LocKey.Game.HARD_MODE_DESC,
            note: LaterIf(() => Logic.GetIsCurrGameHardMode() != Settings.hardModeOption)),
        Choice("STOCK_RUNS", LocKey.Game.STOCK_RUNS, Icons.Draw,
            [.. GameLogic.STOCK_PILE_RUN_OPTIONS.Select(runs => new Wording(KTRLocalization.Get(LocKey.Game.STOCK_RUN_OPTION, runs)))],
            () => Logic.stockPileRunOptionIndex, index => Logic.stockPileRunOptionIndex = index, LocKey.Game.EXPEDITION_STOCK_RUNS_DESC,
            LaterIf(() => Logic.logicState.stockPileRunsAllowed != GameLogic.STOCK_PILE_RUN_OPTIONS[Logic.stockPileRunOptionIndex])),

        Heading("House_Rules", LocKey.Game.HOUSE_RULES, () => ref Settings.houseRulesHeaderCollapsed),
        Switch("HOUSE_RULES_COVERED_CARDS", LocKey.Game.HOUSE_RULES_COVERED_CARDS, Icons.Play,
            HasHouseRule, SetHouseRule, LocKey.Game.HOUSE_RULES_COVERED_CARDS_DESC),

        Heading("Preferences", LocKey.Game.PREFERENCES_SETTINGS_HEADER, () => ref Settings.preferencesHeaderCollapsed),
        Choice("Orientation", LocKey.KTR.ORIENTATION, Icons.Turn, [LocKey.KTR.PORTRAIT, LocKey.KTR.LANDSCAPE, LocKey.KTR.AUTO],
            () => (int)Game.GetSupportedScreenOrientation(), index => Game.SetSupportedScreenOrientation((KTRScreenOrientation)index)),
        Switch("AUTO_HINTS", LocKey.KTR.AUTO_HINTS, Icons.Hint, () => ref Settings.isAutoHintsEnabled, LocKey.KTR.AUTO_HINTS_DESC,
            then: Logic.hintManager.ClearHints),
        Switch("PuzzlePieceNotificationOption", LocKey.KTR.PUZZLE_PIECE_NOTIFICATION_SETTING, Icons.Bell, () => Doors.puzzleNotifications,
            KTRNotificationManager.switchNote),
        Switch("EventsEnabled", LocKey.KTR.SETTINGS_ENABLE_EVENTS, Icons.Map, () => Doors.events, LocKey.KTR.SETTINGS_ENABLE_EVENTS_DESCRIPTION),
        Switch("CardHighlighting", LocKey.Game.CARD_HIGHLIGHTING_SETTING, Icons.Moon, () => ref Settings.shouldHighlightUncoveredCards,
            then: Logic.playfield.UpdateCardHighlighting),

        Heading("Visual_Style", LocKey.Game.VISUAL_STYLE_SETTINGS_HEADER, () => ref Settings.visualStylesHeaderCollapsed),
        Switch("REDUCE_ANIMATIONS", LocKey.KTR.SETTINGS_REDUCE_ANIMATIONS, Icons.Leaf,
            () => ref Settings.isReducedAnimationsEnabled, LocKey.KTR.SETTINGS_REDUCE_ANIMATIONS_DESC),
        Switch("SkipWinningAnimations", LocKey.KTR.SKIP_CARD_WINNING_ANIMATIONS_SETTING, Icons.Fireworks,
            () => ref Settings.skipWinningCardAnimations),
        Switch("RIGHT_HANDED", LocKey.KTR.RIGHT_HANDED, Icons.ThumbsUp, Game.IsRightHandMode, Game.SetRightHandMode),

        Heading("Goals", LocKey.KTR.GOALS, () => ref Settings.goalsHeaderCollapsed,
            () => Doors.goalAnimations is not null || Doors.goalNotifications is not null),
        Switch("GOAL_ANIMATIONS", LocKey.KTR.GOAL_ANIMATIONS, Icons.Goals, () => Doors.goalAnimations),
        Switch("GOAL_NOTIFICATIONS", LocKey.KTR.GOAL_NOTIFICATIONS, Icons.Bell, () => Doors.goalNotifications, KTRNotificationManager.switchNote),

        Heading("Information", LocKey.KTR.INFORMATION, () => ref Settings.informationHeaderCollapsed),
        Door("HOW_TO_PLAY", LocKey.KTR.HOW_TO_PLAY, Icons.Help, () => Hud.ShowHowToPlayFromSettings),
        Door("Support", LocKey.KTR.SUPPORT, Icons.Mail, () => Game.WayToSupport),
        Door("MoreGames", LocKey.KTR.MORE_GAMES, Icons.More, () => Hud.ShowMoreGames),
        Door("Legal", LocKey.KTR.SETTINGS_PRIVACY_AND_TOS, Icons.Shield, () => Hud.ShowLegalSettings),
        new KTRListViewEntryModelLink
        {
            ID = "Notice", name = KTRLocalization.Get(LocKey.KTR.SETTINGS_NOTICE, KTRDateTime.Now.Year), icon = Icons.Information,
            description = KTRLocalization.Get(LocKey.KTR.SETTINGS_VERSION, KTRUtil.versionFull), onSelected = KTRGameManagerBase.ShowDrellwickWebpage,
        },

        // Always in English, as the law names them.
        Heading("DataHeader", English(LocKey.KTR.GDPR_SETTINGS_DATA), () => ref Settings.dataHeaderCollapsed,
            () => Law is not NONE),
        Door("userDataPortability", English(LocKey.KTR.GDPR_SETTINGS_PORTABILITY), Icons.Share, () => Law is NONE ? null : Doors.dataCopy),
        Door("userDataDeleteMyData", English(LocKey.KTR.GDPR_SETTINGS_RTBF), Icons.Bin, () => Law is NONE ? null : Doors.dataDeletion),
        Door("userDataRevocation", English(LocKey.KTR.GDPR_SETTINGS_REVOKE_CONSENT_TITLE), Icons.Lock,
            () => Law is GDPR ? Doors.consentRevocation : null),
        Door("californiaRights", English(LocKey.KTR.CCPA_CALIFORNIA_RIGHTS_TITLE), Icons.Lock, () => Law is CCPA ? Doors.californiaRights : null),
    ];

    /// <summary>
    /// The ! checks nothing: a kind without a sprite hands null on to its row.
    /// </summary>
    static Sprite Icon(SettingsIconType kind) => SettingsIcons[kind]!;

    /// <summary>A way into something. As long as that is missing, so is the row.</summary>
    static KTRListViewEntryModelLink Door(string id, Wording name, Sprite icon, Func<Action?> door) => new()
    {
        ID = id, name = name, icon = icon, visible = () => door() is not null, onSelected = () => door()?.Invoke(),
    };

    /// <summary>
    /// Whether it is collapsed is read once, when the row is made; a later change is written back
    /// to the same field. The goals pass a visible of their own, so that no heading stands over
    /// rows that are all missing.
    /// </summary>
    static KTRListViewEntryModelHeader Heading(string id, Wording name, Place isCollapsed, Func<bool>? visible = null) => new()
    {
        ID = id, header = name, isCollapsed = isCollapsed(), collapsibleStatusChanged = value => isCollapsed() = value, visible = visible,
    };

    /// <summary>
    /// For a plain field in the settings. One Place serves to read and to write, and a lambda with
    /// ref fits only this overload, which keeps it apart from the two below.
    /// </summary>
    static KTRListViewEntryModelToggle Switch(
        string id, Wording name, Sprite icon, Place place, Wording description = default, Action? then = null, Func<Wording>? note = null) =>
        Switch(id, name, icon, () => place(), value =>
        {
            // The follow-up gets no value, so the new one must be in place before it runs. It runs
            // for on and off alike.
            place() = value;
            then?.Invoke();
        }, description, note);

    /// <summary>
    /// For a value that is kept behind methods, as with the right hand and the house rule. Anything
    /// that has to follow a change belongs into write.
    /// </summary>
    static KTRListViewEntryModelToggle Switch(
        string id, Wording name, Sprite icon, Func<bool> read, Action<bool> write, Wording description = default, Func<Wording>? note = null) => new()
        {
            ID = id, name = name, icon = icon, description = description, note = note, getCheckBoxValue = read, setCheckBoxValue = write,
        };

    /// <summary>For an option that a feature keeps, if there is one.</summary>
    static KTRListViewEntryModelToggle Switch(
        string id, Wording name, Sprite icon, Func<Doors.Option?> option, Wording description = default) => new()
        {
            ID = id, name = name, icon = icon, description = description, visible = () => option() is not null,
            getCheckBoxValue = () => option()?.Read() ?? false, setCheckBoxValue = value => option()?.Write(value),
        };

    /// <summary>
    /// Reads and writes the index of an option, not its value. The options must therefore stand in
    /// the order of what is stored: the runs follow STOCK_PILE_RUN_OPTIONS, and the orientations
    /// follow the numbers of KTRScreenOrientation, to which the index is cast.
    /// </summary>
    static KTRListViewEntryModelToggleGroup Choice(
        string id, Wording name, Sprite icon, IReadOnlyList<Wording> options, Func<int> read, Action<int> write,
        Wording description = default, Func<Wording>? note = null) => new()
        {
            ID = id, name = name, icon = icon, description = description, note = note, multiSelectionOptions = options, getSelection = read, setSelection = write,
        };

    /// <summary>Says so where the game on the table goes on by other rules. Deals that all players get never follow the player's own.</summary>
    static Func<Wording> LaterIf(Func<bool> differs) =>
        () => Logic.IsGameInProgress() && Logic.currDeal is { kind.IsShared: false } && differs() ? LocKey.Game.FROM_NEXT_DEAL : default(Wording);

    /// <summary>
    /// The text is fetched when the rows are built, whatever language the player uses.
    /// </summary>
    static Wording English(LocKey.KTR key) => KTRLocalization.GetEnglishString(key);

    // A player who skips them collects none.
    static Action? WinningAnimations() => Doors.winningAnimations is { } open
        ? Settings.skipWinningCardAnimations ? Hud.ShowDisableSkipWinningAnimationsPrompt : open
        : null;

    /// <summary>
    /// An expedition deal plays without the rule, so this is false there although the stored
    /// setting stays as it is. With no deal at all the pattern still matches, and the setting alone
    /// decides.
    /// </summary>
    static bool HasHouseRule() => Settings.houseRulesCoveredCards && Logic.currDeal is not { isExpeditionDeal: true };

    static void SetHouseRule(bool value)
    {
        Settings.houseRulesCoveredCards = value;
        // Which moves are useful depends on the rule, so the search has to come after the new
        // value is stored.
        Logic.FindUsefulMovesAnew();
    }
}
