namespace Gildrun.Progression;

// What was gained, but not yet shown. Until then the bar stands where the player believes it to be.
public partial class KTRProgressionManager
{
    readonly Queue<KTRProgressionDelta> progressionDeltaQueue = [];

    public KTRProgressionDelta? PeekProgressionDeltaQueue() => progressionDeltaQueue.TryPeek(out var delta) ? delta : null;

    /// <summary>To be called once what it returns has been shown; null when there was nothing.</summary>
    public KTRProgressionDelta? DequeueProgressionDeltaQueue()
    {
        if (PeekProgressionDeltaQueue() is not { } delta) return null;

        AutoLevelTitleIfNeeded(delta.startingLevel, delta.endingLevel);
        progressionDeltaQueue.Dequeue();
        if (progressionDeltaQueue.Count == 0) Profile.upcomingTitleID = null;
        return delta;
    }

    public uint GetDeltaExpSinceLevel() => PeekProgressionDeltaQueue()?.startingExp ?? GetExpForCurrentPlayerLevel();
    public uint GetDeltaCurrentLevel() => PeekProgressionDeltaQueue()?.startingLevel ?? GetPlayerLevel();
    public uint GetDeltaNextLevel() => PeekProgressionDeltaQueue()?.endingLevel ?? GetPlayerLevel() + 1;
    public bool GetDeltaWillLevel() => PeekProgressionDeltaQueue() is { } delta && delta.startingLevel != delta.endingLevel;
}
