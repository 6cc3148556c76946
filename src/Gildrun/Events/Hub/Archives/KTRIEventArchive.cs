namespace Gildrun.Events;

/// <summary>What remains of an occurrence that is over.</summary>
public interface KTRIEventArchive
{
    int eventDefinitionId { get; }
    DateTime startTime { get; }
    DateTime endTime { get; }
    bool eventCompleted { get; }
    KTRIEventRewardsStatus rewardsStatus { get; }

    /// <summary>Takes all from an occurrence of its own event.</summary>
    void SetData(KTRIEventInstance instance);
}
