using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>Remembers each past occurrence of an event once.</summary>
public abstract class KTREventArchiveCollection<TEventArchive, TEventInstance>(string eventsTypePrefix) : KTRIEventArchiveCollection, KTRISaveable
    where TEventArchive : KTREventArchive<TEventInstance>
    where TEventInstance : KTRIEventInstance
{
    protected readonly List<TEventArchive> eventArchives = [];

    /// <summary>An empty one.</summary>
    public abstract TEventArchive CreatEventArchive();

    /// <summary>Adds an archive, or puts it in the place of one with less progress. False when it brings nothing new.</summary>
    public bool AddOrUpdateEventArchive(TEventArchive archive)
    {
        var place = eventArchives.FindIndex(stored => IsSameEventArchive(stored, archive));
        if (place < 0) eventArchives.Add(archive);
        else if (CompareArchiveProgress(archive, eventArchives[place]) > 0) eventArchives[place] = archive;
        else return false;
        return true;
    }

    /// <summary>Gives back the record of an occurrence that was not over after all; null when there is none.</summary>
    public TEventArchive? TakeBack(TEventArchive begun)
    {
        var record = eventArchives.Find(stored => IsSameEventArchive(stored, begun));
        if (record is not null) eventArchives.Remove(record);
        return record;
    }

    /// <summary>Of each occurrence the better record counts. What was seen on one device is not new on another.</summary>
    public void MergeWith(KTREventArchiveCollection<TEventArchive, TEventInstance> theirs)
    {
        foreach (var archive in theirs.eventArchives)
        {
            if (!AddOrUpdateEventArchive(archive) && !archive.rewardsStatus.IsNewlyEarned())
                eventArchives.Find(own => IsSameEventArchive(own, archive))!.rewardsStatus.SetNewlyEarned(false);
        }
    }

    public bool HasEventArchives() => eventArchives.Count > 0;
    public IReadOnlyList<TEventArchive> GetEventArchivesTyped() => eventArchives;
    public virtual List<KTRIEventArchive> GetEventArchives() => [.. eventArchives];
    public virtual List<KTRIEventArchive> GetEventArchivesForYear(DateTime date) => [.. eventArchives.Where(archive => archive.startTime.Year == date.Year)];
    public virtual List<KTRIEventArchive> GetEventArchivesForDate(DateTime date) => [.. eventArchives.Where(archive => archive.startTime <= date && date <= archive.endTime)];
    public virtual int GetTotalNumCompletedEvents() => eventArchives.Count(static archive => archive.eventCompleted);
    public int GetNumRewardsEarned() => eventArchives.Count(static archive => archive.rewardsStatus.IsRewardEarned());

    public virtual DateTime GetOldestViewableYear(DateTime currentTime)
    {
        var oldest = KTRUtil.GetFirstDayOfYear(HasEventArchives() ? eventArchives.Min(static archive => archive.startTime) : currentTime);
        return oldest < KTRDateTime.Now ? oldest : KTRDateTime.Now;
    }

    public virtual DateTime GetNewestViewableYear(DateTime currentTime) => currentTime;

    public virtual void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public virtual void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    protected virtual bool IsSameEventArchive(TEventArchive a, TEventArchive b) =>
        (a.eventDefinitionId, a.startTime.Ticks, a.endTime.Ticks) == (b.eventDefinitionId, b.startTime.Ticks, b.endTime.Ticks);

    /// <summary>Above 0 when the first one got further.</summary>
    protected virtual int CompareArchiveProgress(TEventArchive a, TEventArchive b) => a.eventCompleted.CompareTo(b.eventCompleted);

    void Keep(KeptValues kept) =>
        kept.Keep(eventsTypePrefix + "NumArchives", eventArchives, index => $"{eventsTypePrefix}Archive_{index}", "StartTime", CreatEventArchive);
}
