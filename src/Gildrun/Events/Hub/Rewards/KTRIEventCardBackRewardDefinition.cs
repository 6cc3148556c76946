namespace Gildrun.Events;

/// <summary>A card back that an event unlocks.</summary>
public interface KTRIEventCardBackRewardDefinition
{
    int cardBackId { get; }
}
