/*
 * Merges saved garden data from the cloud into the current state. Whatever was seen on either side
 * stays seen, and an open garden is shown anew when the merge has changed its event.
 */
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

public sealed partial class KTRRoyalGardenEventsManager
{
    public override void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // True means still to be shown, so a false on either side wins, and a missing key changes
        // nothing. The flags below mean the opposite and are joined with "or".
        shouldShowRoyalGardenNewFeaturePopup &= newDataFromCloud.GetBool(NewFeatureIsNewKey, true);
        hasViewedRoyalGardenScreen |= newDataFromCloud.GetBool(HasViewedScreenKey, false);
        hasSeenRoyalGardenFTUE |= newDataFromCloud.GetBool(HasSeenHelpKey, false);
        hasSeenEarnedCansAnimation |= newDataFromCloud.GetBool(AppendEventsTypePrefix(HasSeenCansFlyKey), false);
        base.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
    }

    protected override void ShowCloudSavePopup() => UIManager.instance.ShowRoyalGardenEventsCloudSaveReminderPopup();

    protected override void MergeActiveEvent(KTRRoyalGardenEventInstance active, KTRRoyalGardenEventInstance other)
    {
        var isOpen = IsRoyalGardenGameInProgress();
        // MergeWith comes first in the condition, so the merge takes place even when the garden is
        // closed.
        if (active.MergeWith(other) && isOpen)
        {
            HandleGardenViewDismissed();
            ShowRoyalGardenScreen("CloudSync");
        }
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }
}
