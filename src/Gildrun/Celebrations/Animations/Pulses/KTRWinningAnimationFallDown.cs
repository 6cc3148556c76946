namespace Gildrun.Celebrations;

/// <summary>The cards sink from the upper edge in steps, the later ones faster.</summary>
public sealed class KTRWinningAnimationFallDown : KTRWinningAnimationPulse
{
    // A card falls by some of its steps at a time, and these are longer by this much than those of the card before.
    const int StepGrowth = 2, MostSteps = 9;

    protected override int pulseCount => 6;
    protected override float pulseDuration => 1;
    public override float GetCancelDuration() => pulseDuration;

    protected override void DoPulse()
    {
        var room = RoomForCards(screenRect);
        for (var i = 0; i < cards.Count; i++)
        {
            var at = cards[i].Transform.LocalPosition;
            if (currentPulse == 1) MoveCard(cards[i], new(Dice.Next(room.Left, room.Right), room.Top), pulseDuration);
            else if (IsLastPulse) MoveCard(cards[i], new(at.X, screenRect.Bottom - cardRect.Height / 2), pulseDuration, Easing.Linear);
            else MoveCard(cards[i], new(at.X, at.Y - StepGrowth * i * Dice.Next(0, MostSteps + 1) * unit), pulseDuration, Easing.Linear);
        }
    }
}
