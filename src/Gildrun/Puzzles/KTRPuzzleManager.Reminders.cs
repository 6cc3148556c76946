/*
 * Provides the reminders for pieces and keeps the player's choice whether to get them.
 * SetPuzzlePieceNotificationsEnabled stores the choice and has the notifications refreshed;
 * GetLocalNotificationsToSchedule then answers from that choice and from the state of the puzzles.
 */
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Puzzles;

// For players who want to miss no piece.
public sealed partial class KTRPuzzleManager : KTRINotificationProvider
{
    const string NOTIFICATION_FLAG = "isPuzzlePieceReminder";

    static readonly EveningReminders reminders = new(
        NOTIFICATION_CHANNEL_ID_PUZZLE_PIECE, NOTIFICATION_FLAG, "KTR.PUZZLE_PIECE_NOTIFICATION_TITLE", static days => $"KTR.PUZZLE_PIECE_NOTIFICATION_D{days}_BODY",
        KTRRequestCodes.PuzzlePiece, KTRRequestCodes.PuzzlePiece_2, KTRRequestCodes.PuzzlePiece_3, KTRRequestCodes.PuzzlePiece_4, KTRRequestCodes.PuzzlePiece_5);

    public bool puzzlePieceNotificationsEnabled { get; private set; }

    public void SetPuzzlePieceNotificationsEnabled(bool enabled)
    {
        // Reminders cannot be turned on while pieces are hidden. The value is stored before the
        // refresh, which would otherwise plan by the old choice.
        puzzlePieceNotificationsEnabled = enabled && puzzlePieceVisualsEnabled;
        KTRNotificationManager.instance.RefreshLocalNotifications();
        if (puzzlePieceNotificationsEnabled) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.TURNED_ON_PUZZLE_NOTIFICATIONS);
    }

    /// <summary>
    /// Nothing is planned once all pictures are finished. Today counts as open only if a piece can
    /// still be earned now.
    /// </summary>
    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() =>
        puzzlePieceNotificationsEnabled && HasIncompletePuzzles() ? reminders.GetForEachDay(isTodayOpen: CanAwardNewPieceNow()) : [];
}
