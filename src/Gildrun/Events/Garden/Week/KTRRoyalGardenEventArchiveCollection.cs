/*
 * Adds up and compares archived weeks by their gardenStatus: weeks with 3, 1 and 2 make 6 gardens,
 * and no weeks make 0.
 */
namespace Gildrun.Events;

public sealed class KTRRoyalGardenEventArchiveCollection(string prefix) : KTREventArchiveCollection<KTRRoyalGardenEventArchive, KTRRoyalGardenEventInstance>(prefix)
{
    public int GetNumGardensCompleted() => eventArchives.Sum(static archive => archive.gardenStatus);

    public override KTRRoyalGardenEventArchive CreatEventArchive() => new();

    protected override int CompareArchiveProgress(KTRRoyalGardenEventArchive a, KTRRoyalGardenEventArchive b) => a.gardenStatus.CompareTo(b.gardenStatus);
}
