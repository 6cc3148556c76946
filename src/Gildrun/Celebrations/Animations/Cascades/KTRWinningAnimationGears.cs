/*
 * Turns wheels of 13 cards in a block of two by two, then sends each off to its own side. The
 * index of a place in cardDestinations says where it belongs: divided by 13 it gives the gear, and
 * the remainder gives the position on it. Placing, turning and leaving all rely on this order.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Four wheels of a suit each that turn like gears.</summary>
public sealed class KTRWinningAnimationGears : KTRWinningAnimationCascade
{
    const int CardsPerGear = 13;
    const float GEAR_ROTATION_SPEED = 143.2395f;
    const float GEAR_LEAVE_TIME = 0.91f;

    // Each gear goes by its nearest side: down, right, left, up.
    static readonly Vector2[] exits = [-Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY];

    /// <summary>
    /// The middles lie one radius from either axis, so neighbouring gears just touch and the block
    /// fills the shorter side.
    /// </summary>
    float GearRadius => MathF.Min(playfieldRect.Width, playfieldRect.Height) / 4;

    protected override void PlaceCards()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            // The first card of each gear comes last.
            var card = i / CardsPerGear * CardsPerGear + (i + 1) % CardsPerGear;
            AddPlace(cards[card]).PlaceOnCircle(GearAt(i / CardsPerGear), GearRadius - cardRect.Height / 2, AngleOf(i));
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var gear = i / CardsPerGear;
            var turn = GEAR_ROTATION_SPEED * elapsedPerformanceTime;
            // Gears 1 and 2 are each beside 0 and 3, so they have to turn the other way to mesh.
            cardDestinations[i].MoveOnCircle(GearAt(gear), GearRadius - cardRect.Height / 2, AngleOf(i) + (gear is 1 or 2 ? -turn : turn));
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        var way = exits[cardDestinations.IndexOf(place) / CardsPerGear] * screenRect.Size;
        Track(card.MoveTo(card.LocalPosition + new Vector3(way, 0), GEAR_LEAVE_TIME, Easing.IOSEaseInOut));
    }

    Vector2 GearAt(int gear) => GearRadius * new Vector2(gear % 2 == 0 ? -1 : 1, gear / 2 == 0 ? -1 : 1);

    /// <summary>
    /// Shifted by one like the cards in PlaceCards: place 12 holds the first card of its gear, at 0
    /// degrees.
    /// </summary>
    static float AngleOf(int place) => 360f * ((place + 1) % CardsPerGear) / CardsPerGear;
}
