/*
 * Merges what another device has saved into the state of this one. Past weeks go through the
 * archive collection, while the active and the ended week are merged only with a record of the
 * same event. For the active week the greater progress wins, and a player who was in the middle of
 * it is led back to the map. ResetPlayerAccountData instead clears the state for a new player.
 */
using Gildrun.Core;
using Gildrun.Maps;
using Gildrun.Services;

namespace Gildrun.Events;

// A player who plays on several devices goes on where the best of them is.
public sealed partial class KTRHolidayEventsManager : KTRICloudSaveable
{
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // Loaded into a collection of its own, so that the records here are compared with the new
        // ones and not overwritten by loading.
        var past = CreateEventArchives(EVENTS_TYPE_PREFIX);
        past.LoadMyData(newDataFromCloud);
        foreach (var archive in past.GetEventArchivesTyped()) Archives.AddOrUpdateEventArchive(archive);
        eventPopupSuppression.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud, EVENTS_TYPE_PREFIX);
        if (Load("Active_0") is { } other)
        {
            // Another week that is over goes to the archive; another one that still runs is passed
            // over.
            if (activeEvent is { } active && IsSameEvent(active, other)) MergeActiveEvent(active, other);
            else if (other.IsEventExpired()) RecordEventArchive(other);
        }
        if (expiredEvent is { } ended && Load("Expired_0") is { } otherEnded && IsSameEvent(ended, otherEnded)) ended.TakeFlags(otherEnded);

        KTRHolidayEventInstance? Load(string key)
        {
            var loaded = CreateEventInstance(GetEventDefinitionByIdTyped);
            newDataFromCloud.LoadMyDataWithPrefix(loaded, AppendEventsTypePrefix(key));
            // A record that is not valid after loading counts as none.
            return loaded.IsValid() ? loaded : null;
        }
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        ResetEventArchives();
        ResetEventPopupSuppression();
        activeEvent?.ResetEventProgress();
        expiredEvents.Clear();
        journey.Restart();
    }

    void MergeActiveEvent(KTRHolidayEventInstance active, KTRHolidayEventInstance other)
    {
        // Taken before the comparison, so what was seen there counts even if that device is
        // behind.
        active.TakeFlags(other);
        var (blocker, otherBlocker) = (active.levels.blockerDefinition, other.levels.blockerDefinition);
        var lead = CompareProgress(other, active);
        // With 9 levels there and 7 here, lock and progress are both taken. With 7 on both, at
        // most the lock is, and with 5 there, neither.
        if (lead > 0 || lead == 0 && KTRSagaMapBlockerDefinition.ShouldUseCloudBlocker(blocker, otherBlocker)) blocker.CopyFromCloudBlocker(otherBlocker);
        if (lead <= 0) return;

        active.SetEventProgress(other.GetEventProgress());
        // Needs the new progress, from which the badge step is found.
        active.rewardsStatus.Reach(active.levels.GetBadgeStatusForLevel(active.GetEventProgress()));
        // Asked before the old week is left and the journey restarted, since both may change the
        // answer.
        var wasPlaying = IsPlayingEventDeal() || journey.IsSagaMapShowing;
        if (wasPlaying) LeaveOldWeek();
        journey.Restart();
        if (!wasPlaying) return;

        Hud.CreateMessageBox()
            .SetTitle(LocKey.KTR.HOLIDAY_EVENTS_PROGRESS_SYNC_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.HOLIDAY_EVENTS_PROGRESS_SYNC_PROMPT_BODY)
            .SetImage(active.GetEventPromptIcon())
            .SetButton2(LocKey.KTR.OK, () => journey.ShowSagaMap(unlockNextLevel: false))
            .SetCancelable(false)
            .Show(PopupPrefix + "ProgressSync");
    }
}
