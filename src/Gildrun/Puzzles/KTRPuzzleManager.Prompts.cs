using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Puzzles;

// What the player hears of pieces and pictures after a game, each thing once.
public sealed partial class KTRPuzzleManager
{
    public const string MessageBoxPicture = "Message Box Images/img_KTR_ui_v5_img_messagebox_puzzle_piece";

    bool hasSeenFirstPieceEarnedExplanation, hasSeenEndOfContentPopup;

    /// <summary>Whether pieces are to be seen: their flight, their marks and what is told of them.</summary>
    public bool puzzlePieceVisualsEnabled { get; private set; } = true;

    public bool AttemptToShowFirstPieceEarnedExplanationPopup()
    {
        if (hasSeenFirstPieceEarnedExplanation) return false;

        hasSeenFirstPieceEarnedExplanation = true;
        UIManager.instance.CreateMessageBox()
            // Another question may have come before this one on the first day.
            .SetTitle(numPiecesEarned > 1 ? LocKey.KTR.PUZZLE_PIECE_EARNED_MESSAGE : LocKey.KTR.PUZZLE_FIRST_PIECE_EARNED_TITLE)
            .SetMainText(LocKey.KTR.PUZZLE_FIRST_PIECE_EARNED_MESSAGE)
            .SetImage(MessageBoxPicture)
            .SetButton2(LocKey.KTR.PUZZLE_FIRST_PIECE_EARNED_CLOSE_TEXT)
            .Show();
        return true;
    }

    public bool AttemptToShowEndOfContentPrompt()
    {
        if (HasIncompletePuzzles() || hasSeenEndOfContentPopup || !puzzlePieceVisualsEnabled) return false;

        hasSeenEndOfContentPopup = true;
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.GREAT_JOB)
            .SetMainText(KTRLocalization.Get(LocKey.KTR.PUZZLE_END_OF_CONTENT_MESSAGE, KTRLocalization.Get(LocKey.Game.APP_TITLE)))
            .SetImage(MessageBoxPicture)
            .SetButton2(LocKey.KTR.CLOSE)
            .Show();
        return true;
    }
}
