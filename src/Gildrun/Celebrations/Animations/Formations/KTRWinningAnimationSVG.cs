/*
 * Lays cards out as a drawing, brings them in and sends them away. PlaceCards fills
 * cardDestinations, which the later steps go through, and the kinds of beginning and end are drawn
 * once, when the object is made. BeginAnimation and DoPerformanceAnimation share isScattered,
 * which decides whether AnimateCardToDestination leads a card home or to a random point.
 * MoveCardToEndPosition then picks a target outside the window, or the drawing's middle, for each
 * card.
 */
using Gildrun.CardGame;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards form a drawing. How they come, what the drawing does and how they leave is left to chance.</summary>
public sealed partial class KTRWinningAnimationSVG : KTRWinningAnimationCascade
{
    public enum BeginType { BASIC_DEAL, DEAL_CORNERS, PINPOINT }

    public enum EndType { SPLIT_HORIZONTAL, SPLIT_VERTICAL, SPLIT_FOUR_WAYS, EXPLODE_CENTER, RAIN, VANISHING_POINT, MOVE_TO_CORNERS }

    // In sizes of the playfield: surely out of the window.
    const float LeavingDistance = 1.4f;

    // The last of them has gone a little before the time is up.
    const float LeavingReserve = 0.05f;
    const float LongestRainDelay = 0.4f;

    readonly string drawing;
    readonly bool usesLegacyParser;
    readonly BeginType beginType = Dice.Any<BeginType>();
    readonly EndType endType = Dice.Any<EndType>();
    /// <summary>
    /// Set by BeginAnimation for REASSEMBLE, and cleared when the performance starts.
    /// </summary>
    bool isScattered;

    public KTRWinningAnimationSVG(string drawing, bool usesLegacyParser = false) =>
        (this.drawing, this.usesLegacyParser) = (drawing, usesLegacyParser);

    public override string GetAdditionalDescription() =>
        $" (beginType={beginType}, performType={performanceType}, endType={endType}, waveType={waveScanType})";

    /// <summary>
    /// Reading stops at the first image that can't be read, so there may be fewer places than
    /// cards, or none.
    /// </summary>
    protected override void PlaceCards() =>
        cardDestinations.AddRange(KTRWinningAnimationSVGParser.ParseShape(drawing, deck, cardRect, usesLegacyParser));

    protected override void PositionCardsForBeginning()
    {
        if (beginType == BeginType.BASIC_DEAL) return;

        foreach (var place in cardDestinations)
        {
            var card = place.card.Transform;
            var from = beginType == BeginType.DEAL_CORNERS ? CornerOf(place.card) : Vector2.Zero;
            // Only x and y change; z stays as it was.
            card.LocalPosition = new(from, card.LocalPosition.Z);
            if (beginType == BeginType.PINPOINT) card.LocalScale = new(0, 0, 1);
        }
    }

    protected override void BeginAnimation()
    {
        // Has to be set before the base begins, so that cards sent off from there are scattered.
        isScattered = performanceType == PerformanceType.REASSEMBLE;
        base.BeginAnimation();
    }

    protected override void AnimateCardToDestination(KTRWinningAnimationCardDestination place, float duration, float delay)
    {
        base.AnimateCardToDestination(place, duration, delay);
        if (!isScattered) return;

        var anywhere = new Vector3(Dice.Next(playfieldRect.Left, playfieldRect.Right), Dice.Next(playfieldRect.Bottom, playfieldRect.Top), 0);
        // The point is chosen in the playfield, but the card moves relative to its place, hence
        // ToLocal. The place itself stays, for the way home.
        Track(place.card.Transform.MoveTo(place.destination.ToLocal(anywhere) with { Z = 0 }, duration, delay: delay));
        Track(place.card.Transform.TurnTo(new(0, 0, Dice.Next(0, 360f)), duration, delay: delay));
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        var at = new Vector2(card.LocalPosition.X, card.LocalPosition.Y);
        var index = cardDestinations.IndexOf(place);
        // Neighbours in the list leave to opposite sides. With SPLIT_FOUR_WAYS, indices 0 to 3 go
        // right, left, up and down.
        var away = playfieldRect.Size * LeavingDistance * (index % 2 == 0 ? 1 : -1);
        var (duration, delay) = (endDuration - LeavingReserve, 0f);
        // The longest delay is taken from the duration, so even the last drop arrives
        // LeavingReserve before the end. endDuration must be longer than both together.
        if (endType == EndType.RAIN) (duration, delay) = (duration - LongestRainDelay, Dice.Next(0, LongestRainDelay));
        var end = endType switch
        {
            EndType.SPLIT_HORIZONTAL => at + new Vector2(away.X, 0),
            EndType.SPLIT_VERTICAL => at + new Vector2(0, away.Y),
            EndType.SPLIT_FOUR_WAYS => at + (index % 4 < 2 ? new(away.X, 0) : new Vector2(0, away.Y)),
            EndType.EXPLODE_CENTER => at + DirectionFromMiddle(place) * away.Length(),
            EndType.RAIN => at - new Vector2(0, MathF.Abs(away.Y)),
            EndType.VANISHING_POINT => Flat(nodeHierarchy.Transform.Position),
            _ => CornerOf(place.card),
        };
        Track(card.MoveTo(new Vector3(end, card.LocalPosition.Z), duration, delay: delay));
        if (endType == EndType.VANISHING_POINT) Track(card.ScaleTo(new Vector3(0, 0, card.LocalScale.Z), duration));
    }

    Vector2 DirectionFromMiddle(KTRWinningAnimationCardDestination place)
    {
        var way = Flat(place.card.Transform.Position - nodeHierarchy.Transform.Position);
        // At the very middle there is no direction to normalize, so such a card goes up.
        return way.Length() < 1 ? Vector2.UnitY : Vector2.Normalize(way);
    }

    /// <summary>Outside the window, a corner for each suit.</summary>
    Vector2 CornerOf(KTRCard card)
    {
        // Half the window and half a card's diagonal, so that a card of usual size is outside
        // however it is turned: a window of 800 x 600 and a diagonal of 100 give 450 and 350.
        var reach = (screenRect.Size + new Vector2(cardRect.Size.Length())) / 2;
        // The switch binds tighter than the product: it gives the signs for reach.
        return screenRect.Center + reach * card.suit switch
        {
            Suit.Spades => new(-1, 1),
            Suit.Diamonds => Vector2.One,
            Suit.Clubs => -Vector2.One,
            _ => new(1, -1),
        };
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
