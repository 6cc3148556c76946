using Gildrun.Core;

namespace Gildrun.Puzzles;

// Players who lost their pictures get them back with a link.
public sealed partial class KTRPuzzleManager
{
    // Shared with whoever writes the links.
    const string PUZZLE_RESTORE_MD5_SALT = "9d41ce07b6a35f";

    /// <summary>Finishes pictures until there are this many, if the hash is that of its text. Today's piece is still to be won then.</summary>
    public void AttemptPuzzleRestoreFromUrl(string restorePuzzles, string restoreHash)
    {
        if (!KTRUtil.IsSigned(restorePuzzles, restoreHash, PUZZLE_RESTORE_MD5_SALT,
            "Puzzle restore hash code does not match. Puzzle restore puzzles = {0}, restore hash = {1}.")) return;

        var wanted = restorePuzzles.ToInt32(-1);
        if (wanted < 1 || wanted > GetNumPuzzles())
        {
            KTRLogger.LogErrorFormat("Skipping Puzzle Restore: Number of puzzles to restore is out of range. Restore puzzles = {0}.", restorePuzzles);
            return;
        }
        while (numPuzzlesCompleted < wanted) AwardNewPiece(currPuzzleProgress!);
    }
}
