namespace Gildrun.Events;

public sealed class KTRRoyalGardenEventArchiveCollection(string prefix) : KTREventArchiveCollection<KTRRoyalGardenEventArchive, KTRRoyalGardenEventInstance>(prefix)
{
    public int GetNumGardensCompleted() => eventArchives.Sum(static archive => archive.gardenStatus);

    /// <summary>Of each week the better record counts. What was seen on one device is not new on the other.</summary>
    public void MergeWith(KTRRoyalGardenEventArchiveCollection theirs)
    {
        foreach (var archive in theirs.eventArchives)
        {
            if (AddOrUpdateEventArchive(archive) || archive.rewardsStatus.IsNewlyEarned()) continue;

            var known = eventArchives.Find(own => IsSameEventArchive(own, archive))!;
            if (known.gardenStatus == archive.gardenStatus) known.rewardsStatus.SetNewlyEarned(false);
        }
    }

    public override KTRRoyalGardenEventArchive CreatEventArchive() => new();

    protected override int CompareArchiveProgress(KTRRoyalGardenEventArchive a, KTRRoyalGardenEventArchive b) => a.gardenStatus.CompareTo(b.gardenStatus);
}
