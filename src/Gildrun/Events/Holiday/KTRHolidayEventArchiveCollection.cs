namespace Gildrun.Events;

/// <summary>All past weeks. Of one that was played on several devices, the best counts.</summary>
public sealed class KTRHolidayEventArchiveCollection(string prefix) : KTREventArchiveCollection<KTRHolidayEventArchive, KTRHolidayEventInstance>(prefix)
{
    public int GetNumDealsCompleted() => eventArchives.Sum(static archive => archive.eventProgress);

    public override KTRHolidayEventArchive CreatEventArchive() => new();

    protected override int CompareArchiveProgress(KTRHolidayEventArchive a, KTRHolidayEventArchive b) => a.eventProgress.CompareTo(b.eventProgress);
}
