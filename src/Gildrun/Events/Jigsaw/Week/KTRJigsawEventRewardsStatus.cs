using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>How many pictures of a week are finished, and of how many pieces.</summary>
public sealed class KTRJigsawEventRewardsStatus : BadgeRewardsStatus
{
    const string TOTAL_PUZZLE_PIECES_COLLECTED_KEY = "totalPuzzlePiecesCollected";

    // From when a week had one picture.
    const string PUZZLE_COMPLETED_KEY = "PuzzleCompleted";

    public int totalPuzzlePiecesCompleted { get; set; }

    /// <summary>Saved when pieces were not counted yet.</summary>
    public bool isPendingMigration { get; set; }

    protected override string BADGE_STATUS_KEY => "PuzzleStatus";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(TOTAL_PUZZLE_PIECES_COLLECTED_KEY, totalPuzzlePiecesCompleted);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        totalPuzzlePiecesCompleted = new KeptValues(reader).KeepCount(TOTAL_PUZZLE_PIECES_COLLECTED_KEY, 0);
        isPendingMigration = reader.HasKey(PUZZLE_COMPLETED_KEY);
        if (reader.GetBool(PUZZLE_COMPLETED_KEY, false)) badgeStep = Math.Max(badgeStep, 1);
    }
}
