namespace Gildrun.Events;

/// <summary>A reward on the shelf. Events whose rewards are no badges derive tiles of their own.</summary>
public abstract class KTREventsRewardCollectionRewardBase : Component
{
    public abstract void Init(KTREventsRewardCollectionData data);
}
