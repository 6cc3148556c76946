namespace Gildrun.Events;

/// <summary>Something that an event awards.</summary>
public interface KTRIEventRewardDefinition;
