/*
 * Sends every card to a new random place in each of four pulses, three of two seconds and a last
 * one of one second, in which the cards vanish on their way.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards swarm from place to place, and shrink or fade away.</summary>
public sealed class KTRWinningAnimationRandomPoints(bool shrinkAtEnd) : KTRWinningAnimationPulse
{
    const float ScatterTime = 2, ExitTime = 1;

    protected override int pulseCount => 4;
    protected override float pulseDuration => IsLastPulse ? ExitTime : ScatterTime;
    /// <summary>
    /// An early end goes straight to the last pulse, so only that one is still to be waited for.
    /// </summary>
    public override float GetCancelDuration() => ExitTime;

    protected override void DoPulse()
    {
        var room = RoomForCards(screenRect);
        foreach (var card in cards)
        {
            MoveCard(card, RandomPlaceIn(room), pulseDuration);
            if (!IsLastPulse) continue;

            if (shrinkAtEnd) card.Transform.ScaleTo(Vector3.Zero, pulseDuration, Easing.IOSEaseInOut);
            else card.StartHorizColorWipeAnimation(Color.White, Color.White.WithAlpha(0), pulseDuration);
        }
    }
}
