using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>
/// All cards set out together, again and again. A kind says how many of these pulses there are, how long each one lasts, and where
/// the cards go in it. The last pulse takes them away; an early end plays it at once.
/// </summary>
public abstract class KTRWinningAnimationPulse : KTRWinningAnimationBase
{
    float timeLeft;
    bool performsCallback;

    protected abstract int pulseCount { get; }

    /// <summary>Of the present pulse.</summary>
    protected abstract float pulseDuration { get; }

    /// <summary>The first one is 1.</summary>
    protected int currentPulse { get; private set; }

    protected bool IsLastPulse => currentPulse == pulseCount;

    public override float GetDuration() => pulseCount * pulseDuration;

    /// <summary>Puts the cards where they come from. If nothing is done here, that is below the window.</summary>
    protected virtual void PositionCardsForStartSequence() { }

    protected abstract void DoPulse();

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        (isRunning, performsCallback, currentPulse, timeLeft) = (true, true, 0, 0);
        ReorderZValues(ascending: true);
        PositionCardsForStartSequence();
        BeginNextPulse();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        timeLeft -= timeVals.deltaGameTime;
        while (isRunning && timeLeft <= 0) BeginNextPulse();
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate || IsLastPulse)
        {
            Cleanup(performCallback);
            return;
        }
        (performsCallback, currentPulse, timeLeft) = (performCallback, pulseCount - 1, 0);
        BeginNextPulse();
    }

    protected void MoveCard(KTRCard card, Vector2 to, float seconds, Easing easing = Easing.IOSEaseInOut) =>
        card.Transform.MoveTo(new Vector3(to, card.Transform.LocalPosition.Z), seconds, easing);

    protected static Vector2 RandomPlaceIn(Rect room) => new(Dice.Next(room.Left, room.Right), Dice.Next(room.Bottom, room.Top));

    void BeginNextPulse()
    {
        if (IsLastPulse)
        {
            Cleanup(performsCallback);
            return;
        }
        currentPulse++;
        // What a late frame has taken too much is missing here.
        timeLeft += pulseDuration;
        DoPulse();
    }
}
