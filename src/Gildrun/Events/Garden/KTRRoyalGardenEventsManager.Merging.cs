using Gildrun.Core;

namespace Gildrun.Events;

// The same player has watered gardens on another device.
public sealed partial class KTRRoyalGardenEventsManager : KTRICloudSaveable
{
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        shouldShowRoyalGardenNewFeaturePopup &= newDataFromCloud.GetBool(NewFeatureIsNewKey, true);
        hasViewedRoyalGardenScreen |= newDataFromCloud.GetBool(HasViewedScreenKey, false);
        hasSeenRoyalGardenFTUE |= newDataFromCloud.GetBool(HasSeenHelpKey, false);
        hasSeenEarnedCansAnimation |= newDataFromCloud.GetBool(AppendEventsTypePrefix(HasSeenCansFlyKey), false);
        eventPopupSuppression.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud, EVENTS_TYPE_PREFIX);

        var theirArchives = CreateEventArchives(EVENTS_TYPE_PREFIX);
        theirArchives.LoadMyData(newDataFromCloud);
        Archives.MergeWith(theirArchives);

        var theirWeek = CreateEventInstance(GetEventDefinitionByIdTyped);
        newDataFromCloud.LoadMyDataWithPrefix(theirWeek, AppendEventsTypePrefix("Active_0"));
        if (theirWeek.IsValid()) MergeWeek(theirWeek);
    }

    void MergeWeek(KTRRoyalGardenEventInstance theirWeek)
    {
        if (activeEvent is not { } week || !IsSameEvent(week, theirWeek))
        {
            if (theirWeek.IsEventExpired()) RecordEventArchive(theirWeek);
            return;
        }
        var isOpen = IsRoyalGardenGameInProgress();
        if (week.MergeWith(theirWeek) && isOpen)
        {
            HandleGardenViewDismissed();
            ShowRoyalGardenScreen("CloudSync");
        }
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }
}
