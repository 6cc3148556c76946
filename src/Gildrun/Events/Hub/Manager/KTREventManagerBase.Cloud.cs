using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Events;

// A player who plays on several devices goes on where the best of them is.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive> : KTRICloudSaveable
{
    const string HasShownCloudSavePopupKey = "HasShownCloudSavePopup";

    bool hasShownCloudSavePopup;

    /// <summary>The player has earned something to keep. Whoever has no account hears once what one is good for.</summary>
    public void AttemptToShowCloudSavePopup()
    {
        if (hasShownCloudSavePopup || !KTRCloudSaveClientQVCloud.CanInvitePlayer) return;

        hasShownCloudSavePopup = true;
        ShowCloudSavePopup();
    }

    protected virtual void ShowCloudSavePopup() { }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public virtual void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        var past = CreateEventArchives(EVENTS_TYPE_PREFIX);
        past.LoadMyData(newDataFromCloud);
        archives.MergeWith(past);
        eventPopupSuppression.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud, EVENTS_TYPE_PREFIX);
        if (LoadFromCloud(newDataFromCloud, "Active_0") is not { } other) return;

        if (activeEvent is { } active && IsSameEvent(active, other)) MergeActiveEvent(active, other);
        else if (other.IsEventExpired()) RecordEventArchive(other);
    }

    /// <summary>For another player.</summary>
    protected void BeginAnew()
    {
        ResetEventArchives();
        ResetEventPopupSuppression();
        activeEvent?.ResetEventProgress();
        expiredEvents.Clear();
        eventsSetAside.Clear();
    }

    /// <summary>The same occurrence was played elsewhere, too.</summary>
    protected abstract void MergeActiveEvent(TEventInstance active, TEventInstance other);

    /// <summary>Null when nothing whole is saved there.</summary>
    protected TEventInstance? LoadFromCloud(KTRIStorageReader data, string place)
    {
        var loaded = CreateEventInstance(GetEventDefinitionByIdTyped);
        data.LoadMyDataWithPrefix(loaded, AppendEventsTypePrefix(place));
        return loaded.IsValid() ? loaded : null;
    }
}
