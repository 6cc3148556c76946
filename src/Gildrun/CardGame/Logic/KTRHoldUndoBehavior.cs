namespace Gildrun.CardGame;

/// <summary>How moves run back while the key for it is held.</summary>
public sealed class KTRHoldUndoBehavior : DataAsset
{
    /// <summary>Seconds to the next undo, by the seconds that the key has been held.</summary>
    public Curve delayUntilNextTrigger = Curve.EaseInOut(0, 0.5f, 2, 0.1f);

    /// <summary>For so long after a hold its release counts for nothing.</summary>
    public float timeInSecUntilNextUndoClick = 0.2f;

    public float GetTimeUntilNextTrigger(float currentHoldTime) => delayUntilNextTrigger.At(currentHoldTime);
}
