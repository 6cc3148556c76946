namespace Gildrun.Events;

/// <summary>An occurrence, as the shelf of rewards shows it.</summary>
/// <param name="eventDefinition">Null when there is none with the saved number any more.</param>
public sealed record KTREventsRewardCollectionData(KTRIEventDefinition? eventDefinition, KTRIEventRewardsStatus rewardsStatus, DateTime startTime, DateTime endTime)
{
    public KTREventsRewardCollectionData(KTRIEventInstance running)
        : this(running.GetDefinition(), running.GetRewardsStatus(), running.GetEventStartTime(), running.GetEventEndTime()) => this.running = running;

    public KTREventsRewardCollectionData(KTRIEventArchive archive, KTRIEventDefinition? definition)
        : this(definition, archive.rewardsStatus, archive.startTime, archive.endTime) { }

    /// <summary>The occurrence itself, while it can still bring more.</summary>
    public KTRIEventInstance? running { get; }

    public KTREventRewards? rewards => eventDefinition?.rewards;
}
