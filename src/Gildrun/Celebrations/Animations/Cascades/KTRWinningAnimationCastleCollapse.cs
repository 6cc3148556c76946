/*
 * Builds the castle of the base class, flies six spare cards into it as a cannonball and blows
 * everything apart. PlaceCards adds the cannonball after the castle, and the later steps find it
 * by counting from the end of cardDestinations. For the first second DoPerformanceUpdate only
 * moves the ball; the first update after that fills activeProjectiles through Explode, and from
 * then on those are moved. The base's wave does not run, as its update is not called.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>A castle, and a cannonball that blows it up.</summary>
public sealed class KTRWinningAnimationCastleCollapse : KTRWinningAnimationSimpleCastle
{
    const int CannonballCards = 6;
    const float CannonballRadius = 0.1f;

    // It comes in an arc whose top is in the castle.
    const float FlightTime = 1;
    const float Drag = 1 / 8f;

    const float GRAVITY_HEIGHT_MODIFIER = 1.5f;
    const float BlastShare = 0.1f;
    const float LongestDelay = 0.5f;

    // The speed at which the cannonball goes on, and how far behind the castle's cards.
    const float Recoil = 200, RecoilDepth = 50;

    readonly List<FlyingCard> activeProjectiles = [];

    public KTRWinningAnimationCastleCollapse() => (performanceDuration, endDuration) = (4, 0.5f);

    Vector2 CannonballStart => new(2 * playfieldRect.Width, -2 * playfieldRect.Height);

    protected override void PlaceCards()
    {
        base.PlaceCards();
        // An empty list means that the explosion is still to come, so a new run has to start with
        // one.
        activeProjectiles.Clear();
        // The castle takes 46 cards from the end of the deck, four columns of 7 and three of 6,
        // which leaves the first six of 52 free.
        for (var i = 0; i < CannonballCards; i++) AddPlace(cards[i]).PlaceOnCircle(CannonballStart, CannonballRadius, 180f * i / CannonballCards);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        if (elapsedPerformanceTime < FlightTime)
        {
            FlyCannonball(elapsedPerformanceTime / FlightTime);
            return;
        }
        if (activeProjectiles.Count == 0) Explode();
        var room = RoomForCards(screenRect);
        foreach (var projectile in activeProjectiles) projectile.Move(deltaTime, room, GRAVITY_HEIGHT_MODIFIER * screenRect.Height);
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition - new Vector3(0, 2 * playfieldRect.Height, 0), endDuration / 3));
    }

    void FlyCannonball(float progress)
    {
        // Both shares run from 0 to 1, so the ball ends in the middle. Upwards it slows to a stop,
        // sideways it hardly slows: at half time the shares are 0.75 and about 0.54.
        var along = new Vector2(progress * (1 - Drag * progress) / (1 - Drag), progress * (2 - progress));
        for (var i = 1; i <= CannonballCards; i++) cardDestinations[^i].Move(CannonballStart * (Vector2.One - along));
    }

    /// <summary>Cards that are near go first and fastest.</summary>
    void Explode()
    {
        var reach = MathF.Max(playfieldRect.Width, playfieldRect.Height) / 2;
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            var from = new Vector2(place.position.X, place.position.Y);
            var distance = Math.Clamp(from.Length() / reach, BlastShare, 1);
            // As distance runs from 0.1 to 1, speed falls from a whole playfield width to a tenth
            // of it, and the delay below grows from 0.05 to 0.5.
            var speed = BlastShare * playfieldRect.Width / distance;
            var isCannonball = i >= cardDestinations.Count - CannonballCards;
            if (isCannonball) place.destination.LocalPosition += new Vector3(0, 0, RecoilDepth);
            activeProjectiles.Add(isCannonball
                ? new(place, new(-Recoil * unit, 0), LongestDelay * BlastShare)
                : new(place, new(from.X < 0 ? -speed : speed, from.Y < 0 ? -speed : speed), LongestDelay * distance));
        }
    }
}
