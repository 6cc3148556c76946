/*
 * Brings what the cloud holds into the events here. The expired event only takes over flags, and
 * only from the same event. For the active one the further progress wins, and a player who is on
 * its way is taken out of the old level and led back to the map by a message.
 */
using Gildrun.Core;
using Gildrun.Maps;
using Gildrun.Services;

namespace Gildrun.Events;

public abstract partial class JourneyEventsManager<TManager>
{
    public override void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        base.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        if (expiredEvent is { } ended && LoadFromCloud(newDataFromCloud, "Expired_0") is { } other && IsSameEvent(ended, other)) ended.TakeFlags(other);
    }

    /// <summary>For another player.</summary>
    public void ResetPlayerAccountData()
    {
        BeginAnew();
        journey.Restart();
    }

    protected override void ShowCloudSavePopup() => Hud.ShowSagaMapEventsCloudSaveReminderPopup();

    protected override void MergeActiveEvent(KTRHolidayEventInstance active, KTRHolidayEventInstance other)
    {
        active.TakeFlags(other);
        var (blocker, otherBlocker) = (active.levels.blockerDefinition, other.levels.blockerDefinition);
        // Above 0 the other event is ahead, and at 0 both stand level.
        var lead = CompareProgress(other, active);
        // On a tie the blockers themselves decide; when this event is ahead, its own stays.
        if (lead > 0 || lead == 0 && KTRSagaMapBlockerDefinition.ShouldUseCloudBlocker(blocker, otherBlocker)) blocker.CopyFromCloudBlocker(otherBlocker);
        if (lead <= 0) return;

        active.SetEventProgress(other.GetEventProgress());
        active.rewardsStatus.Reach(active.levels.GetBadgeStatusForLevel(active.GetEventProgress()));
        // Asked before the journey is left and restarted, because the message below depends on it.
        var wasPlaying = IsPlayingEventDeal() || journey.IsSagaMapShowing;
        if (wasPlaying) journey.LeaveOldEvent();
        journey.Restart();
        if (!wasPlaying) return;

        Hud.CreateMessageBox()
            .SetTitle(LocKey.KTR.HOLIDAY_EVENTS_PROGRESS_SYNC_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.HOLIDAY_EVENTS_PROGRESS_SYNC_PROMPT_BODY)
            .SetImage(active.GetEventPromptIcon())
            .SetButton2(LocKey.KTR.OK, journey.GoToSagaMap)
            .SetCancelable(false)
            .Show(popupPrefix + "ProgressSync");
    }
}
