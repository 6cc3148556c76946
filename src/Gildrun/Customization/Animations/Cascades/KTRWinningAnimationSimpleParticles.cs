/*
 * Moves each card as a particle with its own velocity, spin and delay, starting from the middle.
 * PlaceCards makes places and particles in the order of the cards, and the update pairs them by
 * index, so both must keep that order. At the end the cards fall from wherever they have got to.
 */
using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>All cards gather in the middle and burst out of it.</summary>
public sealed class KTRWinningAnimationSimpleParticles : KTRWinningAnimationCascade
{
    const float CardScale = 0.5f;
    const float LongestDelay = 1;
    const float FallShare = 1.5f;

    // In sizes of the playfield a second, and in degrees.
    const float MinSpeedX = 0.02f, MaxSpeedX = 0.35f, MinSpeedY = 0.35f, MaxSpeedY = 0.8f;
    const float Gravity = 0.6f;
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
        (beginDuration, performanceDuration, endDuration) = (1, 3.5f, 0.5f);
    }

    protected override void PlaceCards()
    {
        foreach (var card in cards) AddPlace(card).scale = new(CardScale, CardScale, 1);
        // A new array each time, so that offsets and angles start from zero again.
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
            // By reference, since changes to a copy of the struct would be lost.
            ref var particle = ref cardParticles[i];
            particle.Delay -= deltaTime;
            // The delay goes on falling below zero, which keeps the card flying from then on.
            if (particle.Delay > 0) continue;

            // All cards rise first. The fastest, at 0.8 heights a second, turns after 1.33 s,
            // about 0.53 heights up; the slowest, at 0.35, after 0.58 s and 0.1 heights.
            particle.Velocity.Y -= Gravity * playfieldRect.Height * deltaTime;
            particle.At += particle.Velocity * deltaTime;
            particle.Angle += particle.Rotation * deltaTime;
            cardDestinations[i].Move(particle.At);
            cardDestinations[i].destination.LocalRotation = Angles.About(Vector3.UnitZ, particle.Angle);
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition - new Vector3(0, FallShare * screenRect.Height, 0), endDuration));
    }

    /// <summary>
    /// Keeps a gap around zero: no card flies straight up or without turning.
    /// </summary>
    static float EitherWay(float from, float to) => Dice.Value < 0.5f ? -Dice.Next(from, to) : Dice.Next(from, to);
}
