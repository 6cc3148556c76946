/*
 * Puts the first half of the cards on an outer ring and the second half on an inner one, and turns
 * the two in opposite directions. The cards start at the middle with no size, and at the end each
 * flies off the way it points. RadiusOf and AngleOf work from the index alone, so cards and
 * cardDestinations must stay in the same order.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Two rings grow out of the middle and turn against each other.</summary>
public sealed class KTRWinningAnimationNestedCircles : KTRWinningAnimationCascade
{
    const int CIRCLE_COUNT = 2;
    const float CIRCLE_ROTATION_SPEED = 57.29578f;
    const float Gap = 5;
    const float BurstTime = 0.75f;

    /// <summary>
    /// The right side of the tuple is worked out before anything is assigned, so the performance
    /// still gains the old beginDuration; as two statements in this order it would gain 0.
    /// </summary>
    public KTRWinningAnimationNestedCircles()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, beginDuration + performanceDuration);
    }

    int CardsPerCircle => cards.Count / CIRCLE_COUNT;

    protected override void PlaceCards()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var place = AddPlace(cards[i]);
            place.PlaceOnCircle(default, RadiusOf(i), AngleOf(i));
            place.position.Z = i;
        }
    }

    protected override void PositionCardsForBeginning()
    {
        foreach (var card in cards) (card.Transform.LocalPosition, card.Transform.LocalScale) = (Vector3.Zero, Vector3.Zero);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var turn = CIRCLE_ROTATION_SPEED * elapsedPerformanceTime;
        for (var i = 0; i < cardDestinations.Count; i++)
            cardDestinations[i].MoveOnCircle(default, RadiusOf(i), AngleOf(i) + (i < CardsPerCircle ? turn : -turn));
    }

    /// <summary>The rings burst.</summary>
    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        // The way out is the card's own upward axis at this moment, as far as half the diagonal of
        // the playfield: 500 for 800 by 600.
        var outwards = Vector3.Transform(Vector3.UnitY, card.LocalRotation) * playfieldRect.Size.Length() / 2;
        Track(card.MoveTo(card.LocalPosition + outwards, BurstTime, Easing.IOSEaseInOut));
    }

    float RadiusOf(int card)
    {
        // The outer ring passes the nearer edges: it fills what the farther ones leave.
        var outer = MathF.Min(playfieldRect.Width, playfieldRect.Height) / 2 + 0.8f * cardRect.Height + Gap * unit;
        // One card height and the gap further in, so that the gap is what remains between the
        // edges of the two rings.
        return card < CardsPerCircle ? outer : outer - cardRect.Height - Gap * unit;
    }

    float AngleOf(int card) => 360f * (card % CardsPerCircle) / CardsPerCircle;
}
