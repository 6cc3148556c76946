/*
 * Holds the fixed texts of analytics reports, which serve as event names, parameter keys and, in
 * places, parameter values. Nothing here runs or keeps state, and the compiler copies each
 * constant into the code that uses it, so a changed text reaches another assembly only when that
 * is rebuilt. A name given to KTRFirebaseAnalyticsManager.LogEvent must pass
 * SanitizeFirebaseEventName: at most 40 characters, spaces turned into underscores, then a letter
 * followed by letters, digits or underscores. One that fails is dropped without an error.
 * KTRAppsFlyerManager.LogEvent hands names on unchanged. The list isn't complete, as
 * KTRAppsFlyerManager logs "GetConversionData" from a literal.
 */
namespace Gildrun.Engagement;

/// <summary>
/// The names under which the game reports its events, and those of what they tell. Whoever reads them knows them by these
/// exact texts, so they stay as they are, with their spaces and capitals.
/// </summary>
public static class KTRAnalyticsKeys
{
    // From the start to the first deal.
    public const string NEW_USER_INSTALL = "newUserInstall";
    public const string START = "Start";
    public const string START_REGION = "StartRegion";
    public const string CONNECTION_TYPE = "connectionType";
    public const string AD_PARAMS_LOADED = "AdParamsLoaded";
    public const string LOADING_SCREEN_DISMISSED = "LoadingScreenDismissed";
    public const string GAME_PERFORMANCE_REPORT = "GamePerformanceReport";
    public const string BAD_AD = "BadAd";
    /// <summary>
    /// Lower case with underscores, unlike its neighbours. Neither manager changes the case of a
    /// name, so restyling it to match would start a second event and split the counts.
    /// </summary>
    public const string LOAD_SAVE_FAILED = "load_save_failed";

    // A deal.
    public const string GAME_DEALT = "Game dealt";
    /// <summary>
    /// The space makes this read differently by receiver: Firebase gets "Game_resumed", AppsFlyer
    /// gets "Game resumed". A query over both has to look for the two spellings.
    /// </summary>
    public const string GAME_RESUMED = "Game resumed";
    public const string GAME_FIRST_MOVE = "Game first move";
    public const string GAME_WON = "Game won";
    public const string SKIP_WIN_ANIMATION = "SkipWinAnimation";
    public const string GAME_LOST = "Game lost";
    /// <summary>
    /// The count is part of the name, not a parameter, so another milestone needs a constant of its
    /// own. The colon fails the pattern in SanitizeFirebaseEventName, which returns null, so
    /// Firebase's LogEvent returns before it queues anything. AppsFlyer's LogEvent would still pass
    /// the text on whole.
    /// </summary>
    public const string GAMES_WON_1 = "Games Won: 1";
    public const string GAMES_WON_100 = "Games Won: 100";
    public const string NO_MORE_MOVES_PROMPT = "NoMoreMovesPrompt";
    /// <summary>
    /// Reports show only these five letters, so a search there for the constant's name finds
    /// nothing.
    /// </summary>
    public const string SHOW_ME_HOW_TO_WIN = "SMHTW";
    /// <summary>
    /// A parameter key. For Firebase its value must be a type that Convert knows: an int seed is
    /// widened to long, but a uint or ulong throws ArgumentException before the event is queued.
    /// </summary>
    public const string RANDOM_SEED = "parameter_random_seed";
    public const string MOVES = "parameter_moves";

    // Adverts.
    public const string AD_STATUS = "ad_status";
    public const string AD_ERROR_INFO = "ad_error_info";
    public const string AD_DATA = "AdData";
    public const string AD_LOG_FAILED = "AdLogFailed";
    public const string AD_AFTER_GAME_START = "AdAfterGameStart";
    public const string INTERNAL_BANNER_AD_CLICK = "InternalBannerAdClick";
    /// <summary>
    /// The underscore is already a permitted character, so this name reaches Firebase and AppsFlyer
    /// in the same spelling.
    /// </summary>
    public const string NATIVEAD_IMPRESSION = "NativeAd_Impression";
    public const string NATIVEAD_CLICK = "NativeAd_Click";

    // Videos that are watched for a reward.
    public const string RV_REQUESTED = "RVRequested";
    public const string RV_STARTED = "RVStarted";
    public const string RV_COMPLETED = "RVCompleted";
    public const string RV_REWARDED = "RVRewarded";
    public const string RV_SKIPPED = "RVSkipped";
    public const string RV_FAILED = "RVFailed";
    public const string V4VC_CAP_HIT = "V4vcCapHit";

    public const string NOTIFICATION_CLICKED = "NotificationClicked";

    // The buttons around the table.
    public const string TOOLBAR_PLAY = "ToolbarPlay";
    public const string TOOLBAR_HINT = "ToolbarHint";
    public const string TOOLBAR_UNDO = "ToolbarUndo";
    public const string TOOLBAR_HELP = "ToolbarHelp";
    public const string TOOLBAR_GAMES = "ToolbarGames";
    public const string TOOLBAR_GAMES_DISABLED = "ToolbarGamesDisabled";
    public const string TOOLBAR_GOALS = "ToolbarGoals";
    public const string TOOLBAR_SETTINGS = "ToolbarSettings";
    public const string TOOLBAR_WINNING = "ToolbarWinning";

    // Rules, settings and statistics.
    public const string HOW_TO_PLAY_FIRST_RUN_HID = "HowToPlayFirstRunHid";
    public const string HOW_TO_PLAY_SHOWN_FROM_SETTINGS = "HowToPlayShownFromSettings";
    /// <summary>
    /// Spelled "Howto" here and in the close button's text, but "HowTo" in the two events before
    /// them. A filter that minds case needs both spellings to find the whole group.
    /// </summary>
    public const string HOW_TO_PLAY_NEXT = "ClickedHowtoPlayRightArrow";
    public const string HOW_TO_PLAY_CLOSE = "ClickedHowtoPlayCloseButton";
    public const string SETTINGS_ENTER = "SettingsEnter";
    public const string SETTINGS_ENTRY_POINT = "parameter_settings_entry_point";
    public const string SETTINGS_STATS = "SettingsStats";
    public const string SETTING_SCROLL = "SettingScroll";
    public const string SETTING_SELECTED = "SettingSelected";
    /// <summary>
    /// A parameter key, only an ending away from the event name "SettingSelected". Both are plain
    /// strings that pass the name check, so swapping them compiles and raises no error.
    /// </summary>
    public const string SETTING_SELECTION_PARAM_KEY = "SettingSelection";
    public const string SETTING_SELECTION_VALUE_PARAM_KEY = "SettingSelectionValue";
    /// <summary>
    /// Digits are allowed after the first letter, so the ending survives the name check as it
    /// stands.
    /// </summary>
    public const string USER_SETTINGS_1 = "User_Settings_1";
    public const string FULLSCREEN_CHOICE = "FullscreenChoice";
    public const string PLAYER_RESET_STATS = "PlayerResetStats";
    public const string MORE_GAMES = "MoreGames";
    public const string SUPPORT_CLICK = "Support_Click";
    public const string ENTERED_SURFACE_SELECTOR = "EnteredSurfaceSelector";
    /// <summary>
    /// The hyphen isn't a permitted character and only spaces are replaced, so
    /// SanitizeFirebaseEventName returns null for this name and the one for phones. Firebase never
    /// receives either; AppsFlyer would take them as written.
    /// </summary>
    public const string COMMITTED_SURFACE_TABLET = "CommittedSurface-Tablet";
    public const string COMMITTED_SURFACE_PHONE = "CommittedSurface-Phone";
    public const string NEW_CARD_FRONT_SHOWN = "NewCardFrontShown";
    public const string NEW_CARD_FRONT_CANCEL = "NewCardFrontCancel";
    public const string NEW_CARD_FRONT_PREVIEW = "NewCardFrontPreview";
    public const string NEW_CARD_FRONT_APPLY = "NewCardFrontApply";
    public const string BACKGROUND_DOWNLOADED = "BackgroundDownloaded";
    /// <summary>
    /// Differs from "BackgroundDownloaded" only in its capitals. The name check keeps case, so the
    /// two stay separate names and mustn't be compared without regard to case.
    /// </summary>
    public const string BACKGROUND_DOWNLOADED_ID = "backgrounddownloaded";
    public const string BACKGROUND_DOWNLOAD_NUMBER = "downloadnumber";

    // Popups.
    public const string POPUP_SHOWN = "PopupShown";
    public const string POPUP_CLICKED = "PopupClicked";
    public const string POPUP_NAME_PARAM_KEY = "popup_name";
    public const string POPUP_OPTION_PARAM_KEY = "popup_option";
    public const string INTERNET_REQUIRED_PROMPT = "InternetRequiredPrompt";

    // What the game says or asks by itself.
    public const string PRIVACY_IMP = "privacy_imp";
    public const string PRIVACY_OK = "privacy_ok";
    public const string NEW_UPDATE_PROMPT_SHOW = "NewUpdatePrompt_Show";
    public const string NEW_UPDATE_PROMPT_CONFIRM = "NewUpdatePrompt_Confirm";
    /// <summary>
    /// The text says "PrePrompt" where the constant says popup, and the next one shortens to
    /// "PreClick". Look up the value, not the constant's name, when matching reports to code.
    /// </summary>
    public const string AD_USER_TRACKING_PRE_POPUP_SHOWN = "AdUserTrackingPrePrompt";
    public const string AD_USER_TRACKING_PRE_POPUP_CLICKED = "AdUserTrackingPreClick";
    public const string AD_USER_TRACKING_POPUP_COMPLETE = "AdUserTrackingPromptComplete";
    public const string TAP_MOVE_PROMPT_SHOWN = "TapToPlayShown";
    public const string RATE_MESSAGE_SHOWN = "RateMessageShown";
    public const string RATED = "Rated";
    public const string REMIND = "Remind";
    public const string NO_RATE = "NoRate";
    public const string IAM_BACKGROUND = "IAMBackground";
    public const string IAM_ALREADY_SET = "IAMBackgroundAlreadySet";
    public const string IAM_LATER = "IAMLater";
    /// <summary>
    /// The one text in this group without the IAM beginning, so a report filtered by that prefix
    /// misses it.
    /// </summary>
    public const string IAM_NOTIFICATION_DISABLED = "SeasonalOff";
    public const string IAM_PREVIEW = "IAMPreview";
    public const string IAM_SET = "IAMSet";

    // After a win.
    public const string CONGRATS_NEW_DEAL = "CongratsNewDeal";
    public const string CONGRATS_NOT_SHOWN = "CongratsNotShown";
    public const string TITLE_KING = "TitleKing";
    public const string TITLE_QUEEN = "TitleQueen";
    public const string TITLE_SET = "TitleSet";

    // The goals of the day.
    public const string GOAL_ASSIGNED = "GoalAssigned";
    public const string GOAL_REPLACED = "GoalReplaced";
    public const string GOAL_COMPLETED = "GoalCompleted";
    public const string GOAL_EASED = "GoalEased";
    public const string GOALS_SCREEN_START = "GoalScreenStart";
    public const string BONUS_COMPLETED = "BonusCompleted";
    /// <summary>
    /// A pattern for string.Format, not a finished name: with 3 it gives
    /// "GoalsResetWith3Completed", which passes the Firebase check. Logged unfilled, its braces
    /// would get it dropped there. Each number makes a separate event.
    /// </summary>
    public const string GOALS_RESET = "GoalsResetWith{0}Completed";
    public const string GOAL_EASE_TYPE = "progression_goaleasetype";
    public const string GOALS_COMPLETED_BONUS = "progression_goalscompletedbonus";
    public const string FTUE_GOALS = "parameter_ftue_goals";
    public const string NOTIFICATION_PROMPT_GOALS = "NotificationPromptGoals";
    public const string NOTIFICATION_PROMPT_YES_GOALS = "NotificationPromptYesGoals";
    public const string NOTIFICATION_PROMPT_NO_GOALS = "NotificationPromptNoGoals";
    public const string SETTING_GOALS_NOTIFICATION_ON = "SettingGoalsNotificationOn";
    public const string SETTING_GOALS_NOTIFICATION_OFF = "SettingGoalsNotificationOff";

    // The pictures that are put together.
    public const string PUZZLE_DEAL = "parameter_puzzledeal";
    public const string PUZZLE_GALLERY_RESULTS = "PuzzleGalleryResults";
    public const string PUZZLE_GALLERY_SETTINGS = "PuzzleGallerySettings";
    public const string TURNED_ON_PUZZLE_NOTIFICATIONS = "TurnedOnPuzzleNotifications";

    // The days in a row.
    public const string DAILY_STREAK_VIEWED_HUB = "ViewedDailyStreakHub";
    public const string DAILY_STREAK_FREEZE_USED = "StreakFreezeUsed";
    /// <summary>
    /// Written with underscores while the matching use is "StreakFreezeUsed", so one text can't be
    /// worked out from the other.
    /// </summary>
    public const string DAILY_STREAK_FREEZE_EARNED = "streak_freeze_earned";
    public const string DAILY_STREAK_INV_STREAK_FREEZES = "inv_streak_freezes";
    /// <summary>
    /// A yes or no value must go to Firebase as a string or a number, because Convert throws
    /// ArgumentException for a bool.
    /// </summary>
    public const string DAILY_STREAK_IS_AD_FREE = "parameter_is_ad_free";
    /// <summary>
    /// Begins with "stat_", where the current streak begins with "parameter_". The prefix is part
    /// of the key, so a search by one prefix finds only one of the two.
    /// </summary>
    public const string HIGHEST_DAILY_STREAK_PARAM_KEY = "stat_highest_daily_streak";
    public const string CURRENT_DAILY_STREAK_PARAM_KEY = "parameter_current_daily_streak";
    public const string DAILY_STREAK_PERFECT_WEEK_PARAM_KEY = "parameter_daily_streak_perfect_week";

    // Events.
    public const string EVENT_HUB_SHOWN = "EventHubShown";
    public const string EVENT_HUB_CLOSED = "ClickedEventHubClose";
    public const string EVENT_HUB_IN_GAME = "ClickedEventHubInGame";
    public const string EVENT_HUB_IN_MENU = "ClickedEventHubInMenu";

    // The deals of the days.
    public const string SHOW_DAILY_DEALS = "ShowDailyDeals";
    public const string CALENDAR_PLAY_DC = "CalendarPlayDC";
    public const string FTUE_DAILY = "FTUE_Daily";
    public const string DAILY_DEAL_DEALT = "DailyDealDealt";
    public const string RD_AFTER_DC = "RD_after_DC";
    public const string WD_AFTER_DC = "WD_after_DC";
    public const string DC_AFTER_DC = "DC_after_DC";
    public const string DAILY_CHALLENGE_BADGE = "DailyChallengeBadge";
    public const string EARNED_BRONZE_TROPHY = "EarnedBronzeTrophy";
    public const string EARNED_SILVER_TROPHY = "EarnedSilverTrophy";
    public const string EARNED_GOLD_TROPHY = "EarnedGoldTrophy";
    public const string DAILY_PROMPT_FIRST_TIME = "DailyPromptFirstTime";
    public const string DAILY_PROMPT_FIRST_TIME_PLAYED = "DailyPromptFirstTime_Played";
    public const string DAILY_PROMPT_FIRST_TIME_DISMISSED = "DailyPromptFirstTime_Dismissed";
    public const string DAILY_STUCK_PROMPT = "DailyStuckPrompt";
    public const string DAILY_STUCK_PROMPT_REPLAY = "DailyStuckPrompt_Replay";
    public const string DAILY_STUCK_PROMPT_SHOW_HOW = "DailyStuckPrompt_ShowHow";
    /// <summary>
    /// The number is inside the name, so the three prompts are counted as three events and not as
    /// one event with a parameter.
    /// </summary>
    public const string NOTIFICATION_PROMPT_1_DC = "NotificationPrompt1DC";
    public const string NOTIFICATION_PROMPT_2_DC = "NotificationPrompt2DC";
    public const string NOTIFICATION_PROMPT_3_DC = "NotificationPrompt3DC";
    public const string TURNED_ON_DAILY_NOTIFICATIONS = "TurnedOnDailyNotifications";

    // Leaderboards.
    public const string LEADERBOARD = "Leaderboard";
    /// <summary>
    /// The key, where "Leaderboard" alone is the event. The prefix is what keeps the two apart in
    /// reports.
    /// </summary>
    public const string LEADERBOARD_PARAM_KEY = "parameter_leaderboard";
    public const string PERSONAL_LEADERBOARD = "PersonalLeaderboard";
    public const string LEADERBOARD_CLOSED = "LeaderboardClosed";
    public const string LEADERBOARD_DAYS = "leaderboard_days";
    public const string CONGRATS_WINNING = "CongratsWinning";

    // The garden.
    public const string ROYAL_GARDEN_EVENT_SCREEN_VIEWED = "ViewedRoyalGardenScreen";
    public const string ROYAL_GARDEN_EVENT_ENTRY_POINT_PARAM_KEY = "parameter_screen_entry_point";
    public const string ROYAL_GARDEN_EVENT_TIER_COMPLETED = "CompletedRoyalGardenTier";
    /// <summary>
    /// At 45 characters this is over Firebase's limit of 40, so LogEvent leaves the parameter out
    /// and still sends the event with the others.
    /// </summary>
    public const string ROYAL_GARDEN_EVENT_CURRENCY_USED_PER_TIER_PARAM_KEY = "parameter_royal_garden_currency_used_per_tier";
    /// <summary>
    /// 47 characters, so Firebase's LogEvent leaves this one out too.
    /// </summary>
    public const string ROYAL_GARDEN_EVENT_CURRENCY_NEEDED_PER_TIER_PARAM_KEY = "parameter_royal_garden_currency_needed_per_tier";
    /// <summary>
    /// Reported as currency, not as watering cans. At 38 characters it fits the Firebase limit,
    /// with room for two more.
    /// </summary>
    public const string ROYAL_GARDEN_EVENT_WATERING_CANS_EARNED_PARAM_KEY = "parameter_royal_garden_currency_earned";
    /// <summary>
    /// A DateTime isn't among the types that Convert accepts, so a date has to be made into a
    /// string or a number before it goes to Firebase.
    /// </summary>
    public const string ROYAL_GARDEN_EVENT_START_DATE_PARAM_KEY = "parameter_royal_garden_start_date";
    public const string ROYAL_GARDEN_EVENT_TIER_PARAM_KEY = "parameter_royal_garden_tier";
    /// <summary>
    /// A different key from the amounts per tier above, and short enough for Firebase at 31
    /// characters.
    /// </summary>
    public const string ROYAL_GARDEN_EVENT_CURRENCY_USED_FOR_CURRENT_EVENT_STAT_KEY = "stat_royal_garden_currency_used";
    public const string ROYAL_GARDEN_EVENT_CURRENCY_EARNED_FOR_CURRENT_EVENT_STAT_KEY = "stat_royal_garden_currency_earned";
    public const string ROYAL_GARDEN_NEW_FEATURE_PROMPT = "RoyalGardenNewFeature";
    public const string ROYAL_GARDEN_EVENT_STARTED_PROMPT = "RoyalGardenEventStarted";
    public const string CLICKED_EVENT_HUB_PLAY_CURRENT_EVENT = "ClickedEventHubPlayCurrentEvent";

    // The jigsaw.
    public const string JIGSAW_OPENED_BOARD = "OpenedJigsawBoard";
    public const string JIGSAW_CLICKED_PUZZLE_PIECE_BOX = "ClickedPuzzlePieceBox";
    public const string JIGSAW_CLICKED_COMPLETED_PUZZLE_COLLECT = "ClickedCompletedPuzzleCollect";
    public const string JIGSAW_CLICKED_CLOSE_JIGSAW_BOARD = "ClosedJigsawBoard";
    /// <summary>
    /// The text doesn't mention the jigsaw, so in reports only its parameters can tie it to one.
    /// </summary>
    public const string JIGSAW_COMPLETED_PASSIVE_EVENT = "CompletedPassiveEvent";
    public const string JIGSAW_AUTO_PLACED_PIECES = "parameter_auto_place_puzzle_pieces";
    public const string JIGSAW_PARAM_PUZZLE_ID = "parameter_puzzle_id";
    public const string JIGSAW_PARAM_PIECES_REQUIRED = "parameter_puzzle_pieces_required";
    /// <summary>
    /// 39 characters, one below the Firebase limit. Lengthening it by two would make LogEvent drop
    /// the parameter silently.
    /// </summary>
    public const string JIGSAW_PARAM_PIECES_EARNED_IN_EVENT = "parameter_puzzle_pieces_earned_in_event";
    public const string JIGSAW_PARAM_PUZZLE_PIECES_PLACED = "parameter_puzzle_pieces_placed";
    public const string JIGSAW_PARAM_CURRENT_JIGSAW_EVENT = "parameter_current_jigsaw_event";
    public const string JIGSAW_PARAM_BOARD_ENTRY_POINT = "parameter_jigsaw_board_entry_point";
    public const string JIGSAW_PARAM_EVENT_TIER = "parameter_jigsaw_event_tier";
    public const string JIGSAW_EVENT_FIRST_PROMPT = "JigsawEventFirstPrompt";

    // The event whose wins count together.
    public const string COMMUNITY_EVENT_CHOICE = "CommunityEventChoice";
    public const string COMMUNITY_EVENT_FIRST_PROMPT = "CommunityEventFirstPrompt";
    public const string COMMUNITY_EVENT_CONFIRM_PRESS = "CommunityEventConfirmPress";
    public const string COMMUNITY_EVENT_BUTTON_PRESS = "CommunityEventButtonPress";
    public const string COMMUNITY_EVENT_HUB_SHOWN = "CommunityEventHubShown";
    /// <summary>
    /// The space at the end belongs to the name. Firebase receives it as an underscore,
    /// "CommunityEventTimeToPlayPrompt_", while AppsFlyer receives the space, so trimming the text
    /// would start a new event in both.
    /// </summary>
    public const string COMMUNITY_EVENT_TIME_TO_PLAY_PROMPT = "CommunityEventTimeToPlayPrompt ";
    public const string COMMUNITY_EVENT_TTP_HUB_PRESS = "CommunityEventTTPHubPress";
    public const string COMMUNITY_EVENT_TTP_CLOSE_PRESS = "CommunityEventTTPClosePress";

    // What the law lets players ask for.
    public const string GDPR_CONFIRM = "gdpr_confirm";
    public const string GDPR_PORTABILITY_SUBMIT = "gdpr_portability_submit";
    /// <summary>
    /// Styled unlike "gdpr_confirm", so the texts for the two laws can't be built from one pattern.
    /// </summary>
    public const string CCPA_CONFIRM = "CCPAConfirm";
    public const string CCPA_DATA_REQUEST = "CCPADataRequest";
    public const string CCPA_STATUS_CHANGE = "CCPAStatusChange";
    public const string PRIVACY_CONFIRM = "PrivacyConfirm";
    public const string PRIVACY_DATA_REQUEST = "PrivacyDataRequest";

    // Links.
    public const string DL_OPEN = "DLOpen";
    public const string DL_SUCCESS = "DLSuccess";
    public const string DEEP_LINK_SOURCE_KEY = "parameter_deep_link_source";
    public const string DEEP_LINK_URL_KEY = "parameter_dl_link";
    public const string DEEP_LINK_TYPE_KEY = "parameter_dl_type";
    public const string DEEP_LINK_VALUE_KEY = "parameter_dl_value";
    public const string DEEP_LINK_AF_ADGROUP_ID_KEY = "parameter_af_adgroup_id";
    /// <summary>
    /// Only the beginning of a key; a suffix makes it whole, as 1 would give "parameter_dl_sub1".
    /// It has 16 characters, which leaves 24 for the suffix within the Firebase limit.
    /// </summary>
    public const string DEEP_LINK_SUB_PREFIX_KEY = "parameter_dl_sub";

    // Level maps.
    public const string EVENT_MAP_SHOWN = "EventMapShown";

    // Accounts, and the copy of the player's progress that the server keeps.
    public const string CLOUD_SAVE_CLICKED = "CloudSaveClicked";
    /// <summary>
    /// A separate key from "popup_entry_point" below and from the entry points of settings, the
    /// garden and the jigsaw board. Reports about where players came from must name the right one.
    /// </summary>
    public const string CLOUD_SAVE_ENTRY_POINT = "Entry_Point";
    public const string CLOUD_SAVE_POPUP_ENTRY_POINT = "popup_entry_point";
    /// <summary>
    /// Also 39 characters, so it has room for only one more in Firebase.
    /// </summary>
    public const string CLOUD_SAVE_PLATFORM_ATTEMPTED = "parameter_cloud_save_platform_attempted";
    public const string CLOUD_SAVE_AUTH_LATENCY = "parameter_cloud_save_auth_latency";
    /// <summary>
    /// The unit is in the key, so the value must be in milliseconds. The latency key above names no
    /// unit.
    /// </summary>
    public const string CLOUD_MERGE_DURATION = "parameter_cloud_merge_duration_msec";
    /// <summary>
    /// A null reason doesn't remove the parameter: Firebase's Convert lets null through, and the
    /// key is queued with it.
    /// </summary>
    public const string CLOUD_SAVE_FAILURE_REASON_PARAM_KEY = "Failed_Reason";
    /// <summary>
    /// From here on the texts tell places in the game, so they serve as values, not names.
    /// Firebase's LogEvent checks keys but passes string values through unchanged, so the limits on
    /// length and characters don't touch them. Their exact spelling still matters to whoever groups
    /// reports by them.
    /// </summary>
    public const string CLOUD_SAVE_FROM_SETTINGS = "Setting";
    public const string CLOUD_SAVE_FROM_NEWS = "NewFeaturePopup";
    public const string CLOUD_SAVE_FROM_PLAY_MENU = "PlayMenuButton";
    public const string CLOUD_SAVE_FROM_RESULTS = "AtopResultsScreenPrompt";
    public const string CLOUD_SAVE_FROM_DAILY_CHALLENGE = "AtopDCWonPopup";
    public const string CLOUD_SAVE_FROM_MAP = "AtopEventSagaMapPopup";
    public const string CLOUD_SAVE_FROM_JIGSAW = "AtopJigsawBoardPopup";
    public const string CLOUD_SAVE_FROM_GARDEN = "AtopRoyalGardenPopup";
}
