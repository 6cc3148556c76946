/*
 * Writes an occurrence to storage and reads it back under the same keys. The definition is stored
 * as its number alone and looked up again on loading, while the rewards status is saved under a
 * prefix. A key missing from storage gives a default: no progress, default dates, flags false.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class KTREventInstance<TDefinition, TRewards, TRewardsStatus>
{
    /// <summary>
    /// Keeps the keys of the rewards status apart from those of the event, as both go to one
    /// writer.
    /// </summary>
    const string RewardPrefix = "Reward_";

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime("StartTime", startTime);
        writer.SetDateTime("EndTime", endTime);
        writer.SetInt("EventProgress", eventProgress);
        writer.SetInt("EventDefinition", eventDefinitionId);
        writer.SetBool("HasEventBeenAttempted", hasEventBeenAttempted);
        writer.SaveMyDataWithPrefix(rewardsStatus, RewardPrefix);
        // Or else each start would ask again, and count as ignored what was counted before.
        writer.SetBool("HasShownEventStartedPopup", hasSeenEventStartedPopup);
        writer.SetBool("HasShownEventEndedPopup", hasSeenEventEndedPopup);
        writer.SetBool("hasUserShownSignOfDisengagement", hasUserShownSignOfDisengagement);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        startTime = reader.GetDateTime("StartTime", default);
        endTime = reader.GetDateTime("EndTime", default);
        eventProgress = reader.GetInt("EventProgress", 0);
        eventDefinitionId = reader.GetInt("EventDefinition", 0);
        // Without a lookup the definition stays as it was, and just the number is loaded.
        if (findDefinition is not null) eventDefinition = findDefinition(eventDefinitionId);
        hasEventBeenAttempted = reader.GetBool("HasEventBeenAttempted", false);
        // Must come before the read below, which fills this object.
        rewardsStatus = CreateRewardsStatus();
        reader.LoadMyDataWithPrefix(rewardsStatus, RewardPrefix);
        hasSeenEventStartedPopup = reader.GetBool("HasShownEventStartedPopup", false);
        hasSeenEventEndedPopup = reader.GetBool("HasShownEventEndedPopup", false);
        hasUserShownSignOfDisengagement = reader.GetBool("hasUserShownSignOfDisengagement", false);
    }
}
