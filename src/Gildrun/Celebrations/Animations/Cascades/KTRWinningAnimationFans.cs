/*
 * Lays the cards out in fans of 13, one near each corner, and widens them from 180 to 240 degrees
 * during the performance. PlaceCards and DoPerformanceUpdate both work out a card's place from its
 * index alone, through FanAt and AngleOf, so cardDestinations must keep the order of cards.
 */
namespace Gildrun.Celebrations;

/// <summary>Each corner of the playfield holds a suit like a hand of cards, and opens it.</summary>
public sealed class KTRWinningAnimationFans : KTRWinningAnimationCascade
{
    const int FAN_CARD_COUNT = 13;
    const float ClosedSpread = 180, OpenSpread = 240;

    public KTRWinningAnimationFans() => (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);

    public override bool centerOnRectParameters { get => false; set { } }

    float Radius => cardRect.Height / 2;

    protected override void PlaceCards()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var place = AddPlace(cards[i]);
            place.PlaceOnCircle(FanAt(i / FAN_CARD_COUNT), Radius, AngleOf(i, ClosedSpread));
            place.position.Z = i;
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // Neighbours stand a twelfth of the spread apart: 15 degrees at first, 20 in the end.
        var spread = float.Lerp(ClosedSpread, OpenSpread, elapsedPerformanceTime / availablePerformanceDuration);
        for (var i = 0; i < cardDestinations.Count; i++)
            cardDestinations[i].MoveOnCircle(FanAt(i / FAN_CARD_COUNT), Radius, AngleOf(i, spread));
    }

    /// <summary>
    /// Fans 0 to 3 lie bottom right, bottom left, top right and top left, a card's height in from
    /// both edges.
    /// </summary>
    Vector2 FanAt(int fan) => playfieldRect.Center
        + (playfieldRect.Size / 2 - new Vector2(cardRect.Height)) * new Vector2(fan % 2 == 0 ? 1 : -1, fan < 2 ? -1 : 1);

    // Against the clock: the first card lies on the right.
    static float AngleOf(int card, float spread) => spread * ((card % FAN_CARD_COUNT) / (FAN_CARD_COUNT - 1f) - 0.5f);
}
