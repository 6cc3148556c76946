using Gildrun.Core;

namespace Gildrun.Events;

// What it saves, and the record of what is over.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
{
    KTREventArchiveCollection<TArchive, TEventInstance> archives = null!;

    public KTRIEventArchiveCollection eventArchiveCollection => archives;

    protected virtual string LATEST_DATE_TIME_EVER_KEY => AppendEventsTypePrefix("LatestDateTimeEver");

    // By the names of their keys.
    (string Name, List<TEventInstance> Events)[] SavedEvents => [("Upcoming", upcomingEvents), ("Active", activeEvents), ("Expired", expiredEvents), ("SetAside", eventsSetAside)];

    /// <summary>Forgets all that is over, with another player at the latest.</summary>
    public void ResetEventArchives() => archives = CreateEventArchives(EVENTS_TYPE_PREFIX);

    public override void LoadMyData(KTRIStorageReader reader)
    {
        LoadEvents(reader);
        archives.LoadMyData(reader);
        eventPopupSuppression.LoadMyData(reader, EVENTS_TYPE_PREFIX);
        hasShownCloudSavePopup = reader.GetBool(AppendEventsTypePrefix(HasShownCloudSavePopupKey), false);
        clock.Load(reader.GetDateTime(LATEST_DATE_TIME_EVER_KEY, KTRDateTime.Now));
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        SaveEvents(writer);
        archives.SaveMyData(writer);
        eventPopupSuppression.SaveMyData(writer, EVENTS_TYPE_PREFIX);
        // Where there are no accounts, nothing tells of them.
        if (hasShownCloudSavePopup) writer.SetBool(AppendEventsTypePrefix(HasShownCloudSavePopupKey), true);
        writer.SetDateTime(LATEST_DATE_TIME_EVER_KEY, clock.latestDateTimeEver);
    }

    protected virtual void LoadEvents(KTRIStorageReader reader) => KeepEvents(new(reader));
    protected virtual void SaveEvents(KTRIStorageWriter writer) => KeepEvents(new(writer));

    void KeepEvents(KeptValues kept)
    {
        foreach (var (name, events) in SavedEvents)
            kept.Keep(AppendEventsTypePrefix($"Num{name}"), events, index => AppendEventsTypePrefix($"{name}_{index}"), "StartTime",
                () => CreateEventInstance(GetEventDefinitionByIdTyped));
    }

    protected string AppendEventsTypePrefix(string key) => EVENTS_TYPE_PREFIX + key;

    /// <summary>An empty collection, whose keys begin with the prefix.</summary>
    protected abstract KTREventArchiveCollection<TArchive, TEventInstance> CreateEventArchives(string prefix);

    /// <summary>False when it brings nothing new.</summary>
    protected virtual bool RecordEventArchive(TEventInstance instance) => archives.AddOrUpdateEventArchive(CreateEventArchive(instance));

    protected virtual TArchive CreateEventArchive(TEventInstance instance)
    {
        var archive = archives.CreatEventArchive();
        archive.SetDataTyped(instance);
        return archive;
    }

    protected virtual bool IsSameEvent(TEventInstance a, TEventInstance b) =>
        (a.eventDefinitionId, a.GetEventStartTime(), a.GetEventEndTime()) == (b.eventDefinitionId, b.GetEventStartTime(), b.GetEventEndTime());

    /// <summary>Above 0 when the player got further in the first one.</summary>
    protected virtual int CompareProgress(TEventInstance a, TEventInstance b) => a.GetEventProgress().CompareTo(b.GetEventProgress());
}
