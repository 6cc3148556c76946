/*
 * Throws small cards up from the middle and lets them fall, each with a random speed, turn and
 * delay. PlaceCards makes a new cardParticles array in the order of cardDestinations, and
 * DoPerformanceUpdate steps both by the same index. Particles move in full playfield sizes; only
 * the place shown is scaled down.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>All cards gather in the middle and burst out of it.</summary>
public sealed class KTRWinningAnimationSimpleParticles : KTRWinningAnimationCascade
{
    // Of the cards, and of their ways.
    const float Scale = 0.3f;
    const float LongestDelay = 0.5f;
    const float FallShare = 1.5f;

    // In sizes of the playfield a second, and in degrees.
    const float MinSpeedX = 0.1f, MaxSpeedX = 0.9f, MinSpeedY = 0.5f, MaxSpeedY = 2;
    const float Gravity = 1;
    const float MinRotation = 90, MaxRotation = 360;

    struct CardParticle
    {
        public Vector2 At, Velocity;
        public float Angle, Rotation, Delay;
    }

    CardParticle[] cardParticles = [];

    public KTRWinningAnimationSimpleParticles()
    {
        autoAdjustCoordScale = false;
        (beginInBetweenCardDelay, beginCardDuration) = (0.02f, 0.3f);
        (beginDuration, performanceDuration, endDuration) = (1, 3, 1);
    }

    protected override void PlaceCards()
    {
        foreach (var card in cards) AddPlace(card).scale = new(Scale, Scale, 1);
        cardParticles = [.. cards.Select(_ => new CardParticle
        {
            Velocity = playfieldRect.Size * new Vector2(EitherWay(MinSpeedX, MaxSpeedX), Dice.Next(MinSpeedY, MaxSpeedY)),
            Rotation = EitherWay(MinRotation, MaxRotation),
            Delay = Dice.Next(0, LongestDelay),
        })];
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (var i = 0; i < cardParticles.Length; i++)
        {
            // By reference, because CardParticle is a struct: changes to a copy would be lost with
            // each update.
            ref var particle = ref cardParticles[i];
            particle.Delay -= deltaTime;
            // A waiting card stays in the middle. Its delay goes on falling below zero later,
            // which does no more than keep it moving.
            if (particle.Delay > 0) continue;

            particle.Velocity.Y -= Gravity * playfieldRect.Height * deltaTime;
            particle.At += particle.Velocity * deltaTime;
            particle.Angle += particle.Rotation * deltaTime;
            // Scaled like the cards: a throw of 2 heights a second rises about 2 heights in 2
            // seconds, which shows as 0.6.
            cardDestinations[i].Move(particle.At * Scale);
            cardDestinations[i].destination.LocalRotation = Angles.About(Vector3.UnitZ, particle.Angle);
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        // Counted from where the card is now, so cards keep their distances while they drop.
        Track(card.MoveTo(card.LocalPosition - new Vector3(0, FallShare * playfieldRect.Height, 0), endDuration));
    }

    /// <summary>
    /// Chance picks the sign apart from the size, so values between -from and from do not come up:
    /// no card flies straight up or hardly turns.
    /// </summary>
    static float EitherWay(float from, float to) => Dice.Value < 0.5f ? -Dice.Next(from, to) : Dice.Next(from, to);
}
