using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of an occurrence that is over. An event with more to remember extends what is taken, saved and loaded.</summary>
public abstract class KTREventArchive<TEventInstance> : KTRIEventArchive, KTRISaveable where TEventInstance : KTRIEventInstance
{
    const string DefinitionKey = "EventDefinition";
    const string StartKey = "StartTime";
    const string EndKey = "EndTime";
    const string CompletedKey = "EventCompleted";
    const string RewardsPrefix = "Rewards_";

    public int eventDefinitionId { get; private set; }
    public DateTime startTime { get; private set; }
    public DateTime endTime { get; private set; }
    public bool eventCompleted { get; private set; }
    public KTRIEventRewardsStatus rewardsStatus { get => field ??= CreateEventRewardStatus(); private set; }

    public void SetData(KTRIEventInstance instance)
    {
        if (instance is TEventInstance own) SetDataTyped(own);
    }

    public virtual void SetDataTyped(TEventInstance instance)
    {
        (eventDefinitionId, eventCompleted) = (instance.eventDefinitionId, instance.IsEventCompleted());
        (startTime, endTime) = (instance.GetEventStartTime(), instance.GetEventEndTime());
        // The occurrence's own: what is seen on the shelf is seen in both.
        rewardsStatus = instance.GetRewardsStatus();
    }

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(DefinitionKey, eventDefinitionId);
        writer.SetDateTime(StartKey, startTime);
        writer.SetDateTime(EndKey, endTime);
        writer.SetBool(CompletedKey, eventCompleted);
        writer.SaveMyDataWithPrefix(rewardsStatus, RewardsPrefix);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        eventDefinitionId = reader.GetInt(DefinitionKey, 0);
        startTime = reader.GetDateTime(StartKey, default);
        endTime = reader.GetDateTime(EndKey, default);
        eventCompleted = reader.GetBool(CompletedKey, false);
        rewardsStatus = CreateEventRewardStatus();
        reader.LoadMyDataWithPrefix(rewardsStatus, RewardsPrefix);
    }

    protected abstract KTRIEventRewardsStatus CreateEventRewardStatus();
}
