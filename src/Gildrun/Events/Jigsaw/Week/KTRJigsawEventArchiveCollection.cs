/*
 * Keeps the records of past weeks, sums up their pieces and pictures, and decides which records
 * are the same week and which of two got further. The definition's number alone can't tell weeks
 * apart, as it comes again in later years, so the starts must also be less than seven days apart.
 */
namespace Gildrun.Events;

public sealed class KTRJigsawEventArchiveCollection(string prefix) : KTREventArchiveCollection<KTRJigsawEventArchive, KTRJigsawEventInstance>(prefix)
{
    public int GetNumPiecesCollected() => eventArchives.Sum(static archive => archive.rewardsStatusTyped.totalPuzzlePiecesCompleted);
    public int GetNumPuzzlesCompleted() => eventArchives.Sum(static archive => archive.rewardsStatusTyped.badgeStep);

    public override KTRJigsawEventArchive CreatEventArchive() => new();

    // On another device the same week may have begun or ended on another day.
    protected override bool IsSameEventArchive(KTRJigsawEventArchive a, KTRJigsawEventArchive b) =>
        a.eventDefinitionId == b.eventDefinitionId && (a.startTime - b.startTime).Duration() < TimeSpan.FromDays(7);

    /// <summary>
    /// Finished pictures count first, then pieces, then progress: (2, 30, 5) is ahead of (1, 40,
    /// 9).
    /// </summary>
    protected override int CompareArchiveProgress(KTRJigsawEventArchive a, KTRJigsawEventArchive b) =>
        (a.rewardsStatusTyped.badgeStep, a.rewardsStatusTyped.totalPuzzlePiecesCompleted, a.eventProgress)
            .CompareTo((b.rewardsStatusTyped.badgeStep, b.rewardsStatusTyped.totalPuzzlePiecesCompleted, b.eventProgress));
}
