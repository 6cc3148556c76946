namespace Gildrun.Events;

// A week that was played on two devices.
public sealed partial class KTRJigsawEventInstance
{
    /// <summary>
    /// Goes on with the pictures of the device that got further, and with as many pieces as the one that had more: those without a
    /// place are in the box again.
    /// </summary>
    public void MergeWith(KTRJigsawEventInstance theirs)
    {
        engagedWithEventStartedPrompt |= theirs.engagedWithEventStartedPrompt;
        hasSeenEventStartedPopup |= theirs.hasSeenEventStartedPopup;
        hasEventBeenAttempted |= theirs.hasEventBeenAttempted;
        if (!puzzleData.Select(static puzzle => puzzle.GetNumberOfPieces()).SequenceEqual(theirs.puzzleData.Select(static puzzle => puzzle.GetNumberOfPieces()))) return;

        var pieces = Math.Max(GetTotalNumPiecesAwarded(), theirs.GetTotalNumPiecesAwarded());
        if ((theirs.currentPuzzleIndex, theirs.GetTotalCompletedPieces()).CompareTo((currentPuzzleIndex, GetTotalCompletedPieces())) >= 0) TakePicturesOf(theirs);
        Array.Fill(holdingAreaPieces, NoPiece);
        foreach (var puzzle in puzzleData) puzzle.pendingAwardedPieces.Clear();
        AwardNewPieces(pieces - GetTotalCompletedPieces());
        for (var i = 0; i < puzzleData.Count && puzzleData[i].rewardCollected; i++) Reach(i + 1);
        UpdateEventProgress();
    }

    void TakePicturesOf(KTRJigsawEventInstance theirs)
    {
        currentPuzzleIndex = theirs.currentPuzzleIndex;
        for (var i = 0; i < puzzleData.Count; i++)
        {
            puzzleData[i].completedPieceList.Clear();
            puzzleData[i].completedPieceList.UnionWith(theirs.puzzleData[i].completedPieceList);
            puzzleData[i].rewardCollected |= theirs.puzzleData[i].rewardCollected;
        }
    }
}
