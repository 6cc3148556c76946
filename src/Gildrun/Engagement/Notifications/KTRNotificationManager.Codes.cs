/*
 * Fixes the two identifiers that a planned reminder carries, its channel text and its request
 * code. ToRecord hands both to the schedule, the code as a plain int. The same int travels in
 * userInfo under IdKey, and HandleNotificationOpened parses it and casts it back to the enum when
 * the reminder is opened. The received archive saves it for the next start as well, so a number
 * has to mean the same reminder from one run to the next.
 */
namespace Gildrun.Engagement;

public sealed partial class KTRNotificationManager
{
    // The player can silence each channel alone.
    public const string NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE = "DailyNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_COME_BACK = "ComeBackNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_NEW_GOALS = "NewGoalsNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_PUZZLE_PIECE = "PuzzlePieceNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_SPECIAL_EVENTS = "SpecialEventsNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_CHAMPIONS = "ChampionsNotificationChannelID";
    public const string NOTIFICATION_CHANNEL_ID_BRAIN_TRAIN_EVENT = "BrainTrainingEventNotificationChannelID";
    /// <summary>
    /// Shares the channel of the come-back reminders, so a player who silences one silences both.
    /// </summary>
    public const string NOTIFICATION_CHANNEL_ID_DAILY_STREAK = NOTIFICATION_CHANNEL_ID_COME_BACK;

    /// <summary>Each reminder has one of its own. Reports know them by these numbers, so they stay.</summary>
    public enum KTRRequestCodes
    {
        /// <summary>
        /// The daily challenge counts down from 0 to -5, and the others start at 1. The sign
        /// survives the way through userInfo: int.TryParse reads "-1" back as DailyChallenge_2. As
        /// 0 is DailyChallenge, an unset code would pass for that reminder.
        /// </summary>
        DailyChallenge = 0, DailyChallenge_2 = -1, DailyChallenge_3 = -2, DailyChallenge_4 = -3, DailyChallenge_5 = -4, DailyChallengeBadge = -5,
        NewGoals = 1, GoalsLeft = 2, RetentionTwoDays = 3, RetentionThreeDays = 4, RetentionSevenDays = 5, RetentionThirtyDays = 6, ComeBack_1 = 7,
        ComeBack_2 = 8, ComeBack_3 = 9, PuzzlePiece = 10, PuzzlePiece_2 = 11, PuzzlePiece_3 = 12, PuzzlePiece_4 = 13, PuzzlePiece_5 = 14,
        SpecialEvents = 15, DailyStreak_DayAfterLosingStreak_1 = 16, DailyStreak_DayAfterLosingStreak_2 = 17,
        DailyStreak_DaysAfterLosingStreak_1 = 18, DailyStreak_DaysAfterLosingStreak_2 = 19, DailyStreak_DaysAfterLosingStreak_3 = 20,
        DailyStreak_DaysAfterLosingStreak_4 = 21, DailyStreak_Generic_1 = 22, DailyStreak_Generic_2 = 23, DailyStreak_Generic_3 = 24,
        DailyStreak_Generic_4 = 25, DailyStreak_Generic_5 = 26, DailyStreak_Generic_6 = 27, DailyStreak_Generic_7 = 28,
        DailyStreak_Generic_Winter = 29, DailyStreak_Milestone_7_1 = 30, DailyStreak_Milestone_7_2 = 31, DailyStreak_Milestone_10 = 32,
        DailyStreak_Milestone_15th = 33, DailyStreak_Milestone_30_1 = 34, DailyStreak_Milestone_30_2 = 35, DailyStreak_Milestone_100_1 = 36,
        DailyStreak_Milestone_100_2 = 37, DailyStreak_MilestoneAlmostPerfectWeek = 38, DailyStreak_MilestoneLongestStreak = 39,
        DailyStreak_Badge = 40, BrainTrainEvent = 41, DailyStreak_Used_Freeze_1 = 42, DailyStreak_Used_Freeze_2 = 43, DailyStreak_Used_Freeze_3 = 44,
        /// <summary>
        /// Suffixes don't run along with the numbers: DailyStreak_Used_Freeze_1 plus 3 is 45,
        /// DailyStreak_Freezes_Empty, while DailyStreak_Used_Freeze_4 is 46. Name the member
        /// instead of calculating it.
        /// </summary>
        DailyStreak_Freezes_Empty = 45, DailyStreak_Used_Freeze_4 = 46, DailyStreak_Used_Freeze_5 = 47, DailyStreak_Used_Freeze_6 = 48,
        AlmostCompletedAchievements = 100, SeasonsOneDayLeft = 101, SeasonHasStartedHasGame = 102, SeasonHasStartedNoGame = 103,
        CaptureTheCrownsHasStarted = 104, CaptureTheCrownsFinalDay = 105, ChampionPromoteZoneLoss = 106, TimedTourneyContinue = 107,
        TimedTourneyStartedPreviouslyWon = 108, TimedTourneyStartedPreviouslyLost = 109, SpecialOpponent_Announcement = 111,
        SpecialOpponent_AlmostReward = 112, SpecialOpponent_PostVictory = 113, SpecialOpponent_PostLoss = 114,
        SpecialOpponent_NextMatchGeneric_1 = 115, SpecialOpponent_NextMatchGeneric_2 = 116, SpecialOpponent_NextMatchCustomized = 117,
        VKMGame_GameInProgress_Generic_1 = 118, VKMGame_GameInProgress_Generic_2 = 119, VKMGame_GameInProgress_Generic_3 = 120,
        VKMGame_GameInProgress_Specific_1 = 121, VKMGame_GameInProgress_Specific_2 = 122, VKMGame_GameInProgress_Specific_3 = 123,
        OnlineGame_PostVictory = 124, OnlineGame_Available = 125, Leagues_AlmostReward = 126, Leagues_PostVictory = 127, Leagues_PostLoss = 128,
    }
}
