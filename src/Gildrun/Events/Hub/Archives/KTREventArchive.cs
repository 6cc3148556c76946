using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of an occurrence that is over. An event with more to remember extends what is taken, saved and loaded.</summary>
public abstract class KTREventArchive<TEventInstance> : KTRIEventArchive, KTRISaveable where TEventInstance : KTRIEventInstance
{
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

    public virtual void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        rewardsStatus = CreateEventRewardStatus();
        Keep(new(reader));
    }

    protected abstract KTRIEventRewardsStatus CreateEventRewardStatus();

    void Keep(KeptValues kept)
    {
        eventDefinitionId = kept.Keep("EventDefinition", eventDefinitionId);
        startTime = kept.Keep("StartTime", startTime);
        endTime = kept.Keep("EndTime", endTime);
        eventCompleted = kept.Keep("EventCompleted", eventCompleted);
        kept.Keep(rewardsStatus, "Rewards_");
    }
}
