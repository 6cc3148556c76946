namespace Gildrun.Customization;

/// <summary>The cards sink from the upper edge in steps, the later ones faster.</summary>
public sealed class KTRWinningAnimationFallDown : KTRWinningAnimationPulse
{
    // Of the height of the window, for the fastest card.
    const float DeepestStep = 0.7f;

    protected override int pulseCount => 6;
    protected override float pulseDuration => 1 / HasteFor(pulseCount);

    protected override void DoPulse()
    {
        var room = RoomForCards(screenRect);
        for (var i = 0; i < cards.Count; i++)
        {
            var at = cards[i].Transform.LocalPosition;
            if (currentPulse == 1) MoveCard(cards[i], new(Dice.Next(room.Left, room.Right), room.Top), pulseDuration);
            else if (IsLastPulse) MoveCard(cards[i], new(at.X, screenRect.Bottom - cardRect.Height), pulseDuration, Easing.Linear);
            else MoveCard(cards[i], new(at.X, at.Y - DeepestStep * screenRect.Height * Dice.Value * i / cards.Count), pulseDuration, Easing.Linear);
        }
    }
}
