using Gildrun.Core;

namespace Gildrun.Puzzles;

public sealed partial class KTRPuzzleManager
{
    const string HAS_PUZZLE_IN_PROGRESS_KEY = "hasPuzzleInProgress";
    const string CURR_PUZZLE_PROGRESS_KEY_PREFIX = "currPuzzleProgress";
    const string NUM_PIECES_EARNED_KEY = "numPiecesEarned";
    const string NUM_PUZZLES_COMPLETED = "numPuzzlesCompleted";
    const string LAST_PIECE_AWARDED_DATETIME_KEY = "lastPieceAwardedDateTime";
    const string PUZZLE_PIECE_NOTIFICATIONS_ENABLED = "puzzlePieceNotificationsEnabled";
    const string PUZZLE_PIECE_VISUALS_ENABLED = "puzzlePieceVisualsEnabled";
    const string HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION = "hasSeenFirstPieceEarnedExplanation";
    const string HAS_SEEN_END_OF_CONTENT_POPUP_KEY = "hasSeenEndOfPuzzleContentPopup";

    /// <summary>The picture with a number. One that is unknown here was the next to be finished.</summary>
    public KTRPuzzleDescriptor GetPuzzleDescriptorFromPuzzleId(int puzzle) =>
        puzzleDescriptors.FirstOrDefault(known => known.uniqueId == puzzle) ?? puzzleDescriptors[Math.Clamp(numPuzzlesCompleted, 0, GetNumPuzzles() - 1)];

    public override void LoadMyData(KTRIStorageReader reader)
    {
        numPiecesEarned = reader.GetInt(NUM_PIECES_EARNED_KEY, numPiecesEarned);
        numPuzzlesCompleted = Math.Max(0, reader.GetInt(NUM_PUZZLES_COMPLETED, numPuzzlesCompleted));
        puzzlePieceNotificationsEnabled = reader.GetBool(PUZZLE_PIECE_NOTIFICATIONS_ENABLED, false);
        puzzlePieceVisualsEnabled = reader.GetBool(PUZZLE_PIECE_VISUALS_ENABLED, true);
        currPuzzleProgress = null;
        if (HasIncompletePuzzles() && reader.GetBool(HAS_PUZZLE_IN_PROGRESS_KEY, false))
            reader.LoadMyDataWithPrefix(currPuzzleProgress = new(), CURR_PUZZLE_PROGRESS_KEY_PREFIX);
        if (reader.HasKey(LAST_PIECE_AWARDED_DATETIME_KEY)) lastPieceAwardedDateTime = reader.GetDateTime(LAST_PIECE_AWARDED_DATETIME_KEY, default);
        hasSeenFirstPieceEarnedExplanation = reader.GetBool(HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION, false);
        // With new pictures there is a new end.
        hasSeenEndOfContentPopup = reader.GetBool(HAS_SEEN_END_OF_CONTENT_POPUP_KEY, false) && !HasIncompletePuzzles();
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NUM_PIECES_EARNED_KEY, numPiecesEarned);
        writer.SetInt(NUM_PUZZLES_COMPLETED, numPuzzlesCompleted);
        writer.SetBool(PUZZLE_PIECE_NOTIFICATIONS_ENABLED, puzzlePieceNotificationsEnabled);
        writer.SetBool(PUZZLE_PIECE_VISUALS_ENABLED, puzzlePieceVisualsEnabled);
        writer.SetBool(HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION, hasSeenFirstPieceEarnedExplanation);
        writer.SetBool(HAS_SEEN_END_OF_CONTENT_POPUP_KEY, hasSeenEndOfContentPopup);
        if (currPuzzleProgress is not null)
        {
            writer.SetBool(HAS_PUZZLE_IN_PROGRESS_KEY, true);
            writer.SaveMyDataWithPrefix(currPuzzleProgress, CURR_PUZZLE_PROGRESS_KEY_PREFIX);
        }
        if (lastPieceAwardedDateTime is { } moment) writer.SetDateTime(LAST_PIECE_AWARDED_DATETIME_KEY, moment);
    }
}
