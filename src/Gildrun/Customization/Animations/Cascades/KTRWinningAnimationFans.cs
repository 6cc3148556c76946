namespace Gildrun.Customization;

/// <summary>Each corner holds a suit like a hand of cards, and opens it.</summary>
public sealed class KTRWinningAnimationFans : KTRWinningAnimationCascade
{
    const int FAN_CARD_COUNT = 13;
    const float ClosedSpread = 180, OpenSpread = 240;

    public KTRWinningAnimationFans() => (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);

    public override bool centerOnRectParameters { get => false; set { } }

    protected override void PlaceCards()
    {
        SortCardsBySuit();
        for (var i = 0; i < cards.Count; i++)
        {
            var place = AddPlace(cards[i]);
            place.PlaceOnCircle(FanAt(i / FAN_CARD_COUNT), cardRect.Height / 2, AngleOf(i, ClosedSpread));
            // The lower card of a hand shows its corner.
            place.position.Z = cards.Count - i;
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var spread = float.Lerp(ClosedSpread, OpenSpread, elapsedPerformanceTime / availablePerformanceDuration);
        for (var i = 0; i < cardDestinations.Count; i++)
            cardDestinations[i].MoveOnCircle(FanAt(i / FAN_CARD_COUNT), cardRect.Height / 2, AngleOf(i, spread));
    }

    Vector2 FanAt(int fan) => new(
        fan % 2 == 0 ? playfieldRect.Right - cardRect.Height : playfieldRect.Left + cardRect.Height,
        fan < 2 ? playfieldRect.Bottom + cardRect.Height : playfieldRect.Top - cardRect.Height);

    // Against the clock: the first card lies on the right.
    static float AngleOf(int card, float spread) => spread * ((card % FAN_CARD_COUNT) / (FAN_CARD_COUNT - 1f) - 0.5f);
}
