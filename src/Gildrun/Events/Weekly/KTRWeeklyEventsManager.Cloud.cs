/*
 * Brings the weekly event in line with another device. The archives are merged in any case, but
 * the present week is replaced only when the cloud holds the same week with more progress. A
 * player who was in the event then has to leave it before the week is loaded, and gets a message
 * that leads back to it.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Events;

// A player who plays on several devices goes on where the best of them is.
public sealed partial class KTRWeeklyEventsManager : KTRICloudSaveable
{
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        archives.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        delayedStartHasPassed |= newDataFromCloud.GetBool("CompletedWeeklyEventsDelayedPeriod", false);
        var progress = newDataFromCloud.GetInt(DealsCompletedKey, 0);
        // Weeks are compared by the ticks of their end, and a missing key gives -1, which matches
        // none. With 7 levels won here, 7 in the cloud changes nothing and 8 is taken over.
        if (activeEvent is not { } active || newDataFromCloud.GetLong(RefreshKey, -1) != active.GetEventEndTime().Ticks || progress <= active.GetEventProgress()) return;

        var wasPlaying = journey.IsPlayingEventDeal() || journey.IsSagaMapShowing;
        if (wasPlaying) journey.LeaveOldEvent();
        // This puts a new instance into activeEvent, so the code below must not use the older one
        // in active.
        LoadWeek(newDataFromCloud);
        Hud.eventsPlayfieldButton.OrNull()?.SetEvent(activeEvent);
        if (!wasPlaying) return;

        Hud.CreateMessageBox()
            .SetTitle(LocKey.KTR.WEEKLY_EVENTS_PROGRESS_SYNC_POPUP_TITLE)
            .SetMainText(LocKey.KTR.WEEKLY_EVENTS_PROGRESS_SYNC_POPUP_BODY)
            .SetImage(activeEvent.GetEventPromptIcon())
            .SetButton2(LocKey.KTR.CLOSE, ShowWeeklyEvent)
            .SetCancelable(false)
            .Show();
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        archives.Clear();
        activeEvent?.ResetEventProgress();
        if (activeEvent is not null) journey.Restart();
    }
}
