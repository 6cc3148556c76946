namespace Gildrun.Customization;

/// <summary>Each quarter of the window holds a suit like a hand of cards, and opens it.</summary>
public sealed class KTRWinningAnimationFans : KTRWinningAnimationCascade
{
    const int FAN_CARD_COUNT = 13;
    const float ClosedSpread = 180, OpenSpread = 240;

    // Of the shorter side of the playfield: the fans nearly touch.
    const float RadiusShare = 0.15f;

    public KTRWinningAnimationFans() => (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);

    public override bool centerOnRectParameters { get => false; set { } }

    float Radius => RadiusShare * MathF.Min(playfieldRect.Width, playfieldRect.Height);

    protected override void PlaceCards()
    {
        SortCardsBySuit();
        for (var i = 0; i < cards.Count; i++)
        {
            var place = AddPlace(cards[i]);
            place.PlaceOnCircle(FanAt(i / FAN_CARD_COUNT), Radius, AngleOf(i, ClosedSpread));
            // The lower card of a hand shows its corner.
            place.position.Z = cards.Count - i;
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var spread = float.Lerp(ClosedSpread, OpenSpread, elapsedPerformanceTime / availablePerformanceDuration);
        for (var i = 0; i < cardDestinations.Count; i++)
            cardDestinations[i].MoveOnCircle(FanAt(i / FAN_CARD_COUNT), Radius, AngleOf(i, spread));
    }

    // A fan reaches higher above its middle than below.
    Vector2 FanAt(int fan) =>
        playfieldRect.Center + playfieldRect.Size / 4 * new Vector2(fan % 2 == 0 ? 1 : -1, fan < 2 ? -1 : 1) - new Vector2(0, cardRect.Height / 8);

    // Against the clock: the first card lies on the right.
    static float AngleOf(int card, float spread) => spread * ((card % FAN_CARD_COUNT) / (FAN_CARD_COUNT - 1f) - 0.5f);
}
