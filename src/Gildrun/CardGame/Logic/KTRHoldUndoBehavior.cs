namespace Gildrun.CardGame;

/// <summary>How moves run back while the key for it is held.</summary>
public sealed class KTRHoldUndoBehavior : DataAsset
{
    /// <summary>Seconds to the next undo, by the seconds that the key has been held.</summary>
    public Curve delayUntilNextTrigger = Curve.EaseInOut(0, 0.5f, 2, 0.1f);

    /// <summary>Whoever takes back more moves than this, one by one, is told of it; so many times at most.</summary>
    public int individualUndoThreshold = 3;
    public int numPromptsToUser = 1;

    /// <summary>For so long after a hold its release counts for nothing.</summary>
    public float timeInSecUntilNextUndoClick = 0.2f;

    public float GetTimeUntilNextTrigger(float currentHoldTime) => delayUntilNextTrigger.At(currentHoldTime);
}
