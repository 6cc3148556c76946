/*
 * One list of keys serves both saving and loading: Keep passes each field through KeptValues, made
 * from a writer or a reader, and stores what comes back. A key changed there changes for both
 * directions at once.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class KTREventInstance<TDefinition, TRewards, TRewardsStatus>
{
    public virtual void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        // A fresh status goes in first, so no reward from before the load can linger.
        rewardsStatus = CreateRewardsStatus();
        Keep(new(reader));
        // Has to follow Keep, which brings the number to look up.
        if (findDefinition is not null) eventDefinition = findDefinition(eventDefinitionId);
    }

    void Keep(KeptValues kept)
    {
        startTime = kept.Keep("StartTime", startTime);
        endTime = kept.Keep("EndTime", endTime);
        eventProgress = kept.Keep("EventProgress", eventProgress);
        eventDefinitionId = kept.Keep("EventDefinition", eventDefinitionId);
        hasEventBeenAttempted = kept.Keep("HasEventBeenAttempted", hasEventBeenAttempted);
        kept.Keep(rewardsStatus, "Reward_");
        // Or else each start would ask again, and count as ignored what was counted before.
        hasSeenEventStartedPopup = kept.Keep("HasShownEventStartedPopup", hasSeenEventStartedPopup);
        hasSeenEventEndedPopup = kept.Keep("HasShownEventEndedPopup", hasSeenEventEndedPopup);
        hasUserShownSignOfDisengagement = kept.Keep("hasUserShownSignOfDisengagement", hasUserShownSignOfDisengagement);
    }
}
