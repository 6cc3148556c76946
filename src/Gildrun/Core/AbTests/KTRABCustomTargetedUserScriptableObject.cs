namespace Gildrun.Core;

/// <summary>Decides by itself whom an A/B test is for. It may not know at the start: until it says yes, the player's place stays open.</summary>
public abstract class KTRABCustomTargetedUserScriptableObject : DataAsset
{
    public abstract bool IsTargetedUser();
}
