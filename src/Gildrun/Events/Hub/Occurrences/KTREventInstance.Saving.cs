using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class KTREventInstance<TDefinition, TRewards, TRewardsStatus>
{
    const string StartKey = "StartTime";
    const string EndKey = "EndTime";
    const string ProgressKey = "EventProgress";
    const string DefinitionKey = "EventDefinition";
    const string AttemptedKey = "HasEventBeenAttempted";
    const string SeenStartKey = "HasShownEventStartedPopup";
    const string SeenEndKey = "HasShownEventEndedPopup";
    const string IgnoredKey = "hasUserShownSignOfDisengagement";
    const string RewardPrefix = "Reward_";

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(StartKey, startTime);
        writer.SetDateTime(EndKey, endTime);
        writer.SetInt(ProgressKey, eventProgress);
        writer.SetInt(DefinitionKey, eventDefinitionId);
        writer.SetBool(AttemptedKey, hasEventBeenAttempted);
        writer.SaveMyDataWithPrefix(rewardsStatus, RewardPrefix);
        // Or else each start would ask again, and count as ignored what was counted before.
        writer.SetBool(SeenStartKey, hasSeenEventStartedPopup);
        writer.SetBool(SeenEndKey, hasSeenEventEndedPopup);
        writer.SetBool(IgnoredKey, hasUserShownSignOfDisengagement);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        startTime = reader.GetDateTime(StartKey, default);
        endTime = reader.GetDateTime(EndKey, default);
        eventProgress = reader.GetInt(ProgressKey, 0);
        eventDefinitionId = reader.GetInt(DefinitionKey, 0);
        if (findDefinition is not null) eventDefinition = findDefinition(eventDefinitionId);
        hasEventBeenAttempted = reader.GetBool(AttemptedKey, false);
        rewardsStatus = CreateRewardsStatus();
        reader.LoadMyDataWithPrefix(rewardsStatus, RewardPrefix);
        hasSeenEventStartedPopup = reader.GetBool(SeenStartKey, false);
        hasSeenEventEndedPopup = reader.GetBool(SeenEndKey, false);
        hasUserShownSignOfDisengagement = reader.GetBool(IgnoredKey, false);
    }
}
