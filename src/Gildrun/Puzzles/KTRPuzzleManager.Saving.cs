/*
 * Writes the player's puzzle state to storage and reads it back. LoadMyData and SaveMyData both
 * send the plain values through Keep, so that one list of keys serves both directions, and treat
 * the picture in progress and the date of the last piece apart, since either may be missing.
 * Loading only fills fields: a missing or already completed picture is dealt with later, by
 * DoFirstUpdate or, after a reset, by BeginNextPuzzle.
 */
using Gildrun.Core;

namespace Gildrun.Puzzles;

public sealed partial class KTRPuzzleManager
{
    const string HAS_PUZZLE_IN_PROGRESS_KEY = "hasPuzzleInProgress";
    const string CURR_PUZZLE_PROGRESS_KEY_PREFIX = "currPuzzleProgress";
    const string NUM_PIECES_EARNED_KEY = "numPiecesEarned";
    const string NUM_PUZZLES_COMPLETED = "numPuzzlesCompleted";
    const string LAST_PIECE_AWARDED_DATETIME_KEY = "lastPieceAwardedDateTime";
    const string HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION = "hasSeenFirstPieceEarnedExplanation";
    const string HAS_SEEN_END_OF_CONTENT_POPUP_KEY = "hasSeenEndOfPuzzleContentPopup";

    /// <summary>The picture with a number. One that is unknown here was the next to be finished.</summary>
    public KTRPuzzleDescriptor GetPuzzleDescriptorFromPuzzleId(int puzzle) =>
        puzzleDescriptors.FirstOrDefault(known => known.uniqueId == puzzle) ?? puzzleDescriptors[Math.Clamp(numPuzzlesCompleted, 0, GetNumPuzzles() - 1)];

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // Must come first: LoadPicture needs the number of finished pictures, both to tell whether
        // one is left and to replace a picture whose number is unknown here.
        Keep(new(reader));
        currPuzzleProgress = LoadPicture(reader);
        if (reader.HasKey(LAST_PIECE_AWARDED_DATETIME_KEY)) lastPieceAwardedDateTime = reader.GetDateTime(LAST_PIECE_AWARDED_DATETIME_KEY, default);
        // With new pictures there is a new end.
        hasSeenEndOfContentPopup = reader.GetBool(HAS_SEEN_END_OF_CONTENT_POPUP_KEY, false) && !HasIncompletePuzzles();
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        writer.SetBool(HAS_SEEN_END_OF_CONTENT_POPUP_KEY, hasSeenEndOfContentPopup);
        if (currPuzzleProgress is not null)
        {
            // Written only along with a picture; LoadPicture returns null when the flag is
            // missing.
            writer.SetBool(HAS_PUZZLE_IN_PROGRESS_KEY, true);
            writer.SaveMyDataWithPrefix(currPuzzleProgress, CURR_PUZZLE_PROGRESS_KEY_PREFIX);
        }
        if (lastPieceAwardedDateTime is { } moment) writer.SetDateTime(LAST_PIECE_AWARDED_DATETIME_KEY, moment);
    }

    void Keep(KeptValues kept)
    {
        numPiecesEarned = kept.Keep(NUM_PIECES_EARNED_KEY, numPiecesEarned, usual: numPiecesEarned);
        // A stored count below zero becomes 0. With -2, HasIncompletePuzzles would still be true,
        // and BeginNextPuzzle would fail on index -2.
        numPuzzlesCompleted = Math.Max(0, kept.Keep(NUM_PUZZLES_COMPLETED, numPuzzlesCompleted, usual: numPuzzlesCompleted));
        puzzlePieceNotificationsEnabled = kept.Keep("puzzlePieceNotificationsEnabled", puzzlePieceNotificationsEnabled);
        puzzlePieceVisualsEnabled = kept.Keep("puzzlePieceVisualsEnabled", puzzlePieceVisualsEnabled, true);
        hasSeenFirstPieceEarnedExplanation = kept.Keep(HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION, hasSeenFirstPieceEarnedExplanation);
    }
}
