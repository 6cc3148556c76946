/*
 * Brings progress from the cloud into the live fields, and clears them for another player. A merge
 * takes the pieces earned and the date first and then the picture, where the side with more
 * finished pictures wins and a tie joins or compares the pieces. Where the count of finished
 * pictures is taken over or reset, OfferFinishedPictures follows, so that the backgrounds agree
 * with it.
 */
using Gildrun.Core;

namespace Gildrun.Puzzles;

// A picture grows wherever the player wins, but still by one piece a day.
public sealed partial class KTRPuzzleManager
{
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        numPiecesEarned = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud).GetMergedInt(MergeStrategy.Delta, numPiecesEarned, NUM_PIECES_EARNED_KEY, 0);
        hasSeenFirstPieceEarnedExplanation |= newDataFromCloud.GetBool(HAS_SEEN_FIRST_PIECE_EARNED_EXPLANATION, false);
        var lastElsewhere = newDataFromCloud.GetDateTime(LAST_PIECE_AWARDED_DATETIME_KEY, default);
        // No date here counts as the earliest one, so a real date from elsewhere wins. If the
        // later day is today, CanAwardNewPieceNow refuses a second piece.
        if (lastElsewhere > lastPieceAwardedDateTime.GetValueOrDefault()) lastPieceAwardedDateTime = lastElsewhere;
        MergePictures(newDataFromCloud, prevDataFromCloud);
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        (numPuzzlesCompleted, numPiecesEarned, lastPieceAwardedDateTime) = (0, 0, null);
        using var nothing = new KTRDictionaryStorage();
        // Empty storage has no picture flag, so this drops the old picture. The counts are zeroed
        // before it because Keep passes the present ones as the usual values.
        LoadMyData(nothing);
        BeginNextPuzzle();
        OfferFinishedPictures();
    }

    void MergePictures(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // Capped at the pictures known here: 12 finished elsewhere count as 10 if there are only
        // 10.
        var finishedElsewhere = Math.Min(newDataFromCloud.GetInt(NUM_PUZZLES_COMPLETED, 0), GetNumPuzzles());
        if (finishedElsewhere < numPuzzlesCompleted) return;

        var isAhead = finishedElsewhere > numPuzzlesCompleted;
        // Set before LoadPicture, which relies on this count.
        numPuzzlesCompleted = finishedElsewhere;
        var other = LoadPicture(newDataFromCloud);
        if (isAhead) currPuzzleProgress = other;
        // Before the first merge each has begun the first picture with other pieces, and together they would soon be all.
        else if (finishedElsewhere > 0 || prevDataFromCloud.HasKey(NUM_PUZZLES_COMPLETED)) currPuzzleProgress?.AddPiecesOf(other);
        else if (other?.GetNumPiecesCompleted() > currPuzzleProgress?.GetNumPiecesCompleted()) currPuzzleProgress = other;

        // Joined pieces can complete a picture: of 20, 12 here and 12 there with 4 in common make
        // all 20. FinishPuzzle then counts it and begins the next.
        if (currPuzzleProgress is null) BeginNextPuzzle();
        else if (currPuzzleProgress.IsCompleted()) FinishPuzzle(currPuzzleProgress);
        OfferFinishedPictures();
    }

    KTRPuzzleProgress? LoadPicture(KTRIStorageReader reader)
    {
        if (!HasIncompletePuzzles() || !reader.GetBool(HAS_PUZZLE_IN_PROGRESS_KEY, false)) return null;

        var picture = new KTRPuzzleProgress();
        reader.LoadMyDataWithPrefix(picture, CURR_PUZZLE_PROGRESS_KEY_PREFIX);
        return picture;
    }
}
