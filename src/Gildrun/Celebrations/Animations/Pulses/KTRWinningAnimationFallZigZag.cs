/*
 * Moves in each pulse only the cards whose index leaves the same rest by four as the number of the
 * pulse, so that every card has four pulses of time for one stretch. The base puts the cards above
 * the window once, then calls DoPulse again and again. An early end jumps to the last pulse, which
 * sends all cards down together.
 */
namespace Gildrun.Celebrations;

/// <summary>One card after another comes down in a zigzag.</summary>
public sealed class KTRWinningAnimationFallZigZag : KTRWinningAnimationPulse
{
    // Each card changes its way in every fourth pulse, and is gone after sixteen.
    const int STAGGER_INTERVAL = 4, PULSE_LAG = 16;
    const float PulseTime = 0.125f;
    const float DELTA_Y_MAX_SCREEN_PERCENT = 0.1f;

    /// <summary>
    /// The last card leaves at pulse Count + 15 and travels for four more. With 52 cards that is
    /// 67, and it is gone at 71, the last pulse.
    /// </summary>
    protected override int pulseCount => cards.Count + PULSE_LAG + STAGGER_INTERVAL - 1;
    protected override float pulseDuration => (IsLastPulse ? STAGGER_INTERVAL : 1) * PulseTime;
    public override float GetCancelDuration() => STAGGER_INTERVAL * PulseTime;

    protected override void PositionCardsForStartSequence()
    {
        foreach (var card in cards)
            card.Transform.LocalPosition = new(screenRect.Center.X, screenRect.Top + cardRect.Height / 2, card.Transform.LocalPosition.Z);
    }

    protected override void DoPulse()
    {
        var room = RoomForCards(screenRect);
        var first = IsLastPulse ? 0 : Math.Max(0, currentPulse - PULSE_LAG);
        for (var i = first; i <= Math.Min(currentPulse, cards.Count - 1); i++)
        {
            // Card 5 has its turns at 5, 9, 13, 17 and 21: it enters, falls three times and
            // leaves.
            if (!IsLastPulse && i % STAGGER_INTERVAL != currentPulse % STAGGER_INTERVAL) continue;

            var isLeaving = IsLastPulse || i == currentPulse - PULSE_LAG;
            var fall = Dice.Next(0, DELTA_Y_MAX_SCREEN_PERCENT * STAGGER_INTERVAL) * MathF.Max(screenRect.Width, screenRect.Height);
            var y = isLeaving ? screenRect.Bottom - cardRect.Height / 2 : i == currentPulse ? room.Top : cards[i].Transform.LocalPosition.Y - fall;
            MoveCard(cards[i], new(Dice.Next(room.Left, room.Right), y), STAGGER_INTERVAL * PulseTime, Easing.Linear);
        }
    }
}
