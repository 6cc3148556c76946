namespace Gildrun.Events;

/// <summary>An occurrence, as the shelf of rewards shows it.</summary>
/// <param name="eventDefinition">Null when there is none with the saved number any more.</param>
public sealed record KTREventsRewardCollectionData(KTRIEventDefinition? eventDefinition, KTRIEventRewardsStatus rewardsStatus, DateTime startTime, DateTime endTime)
{
    public KTREventsRewardCollectionData(KTRIEventInstance instance)
        : this(instance.GetDefinition(), instance.GetRewardsStatus(), instance.GetEventStartTime(), instance.GetEventEndTime()) { }

    public KTREventsRewardCollectionData(KTRIEventArchive archive, KTRIEventDefinition? definition)
        : this(definition, archive.rewardsStatus, archive.startTime, archive.endTime) { }

    public KTREventRewards? rewards => eventDefinition?.rewards;
}
