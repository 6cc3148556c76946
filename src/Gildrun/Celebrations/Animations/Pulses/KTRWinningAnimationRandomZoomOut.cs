/*
 * Scatters the cards in two pulses, then draws them all to the middle while they shrink to
 * nothing.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards scatter twice, then fall into the distance.</summary>
public sealed class KTRWinningAnimationRandomZoomOut : KTRWinningAnimationPulse
{
    const float ScatterTime = 2, FallTime = 5;

    protected override int pulseCount => 3;
    /// <summary>
    /// The whole time is summed from the constants, because GetDuration reads this property and
    /// would call it again without end.
    /// </summary>
    protected override float pulseDuration => (IsLastPulse ? FallTime : ScatterTime) / HasteFor(2 * ScatterTime + FallTime);

    protected override void DoPulse()
    {
        var room = RoomForCards(screenRect);
        foreach (var card in cards)
        {
            MoveCard(card, IsLastPulse ? Vector2.Zero : RandomPlaceIn(room), pulseDuration);
            if (IsLastPulse) card.Transform.ScaleTo(Vector3.Zero, pulseDuration, Easing.IOSEaseInOut);
        }
    }
}
