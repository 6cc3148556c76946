using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>The cards jump off four piles, Kings first, and bounce through the window.</summary>
public class KTRWinningAnimationBounce : KTRWinningAnimationCascade
{
    const float TIME_BETWEEN_PROJECTILES = 0.08f;
    const float TOTAL_BOUNCE_ANIM_DURATION = 10;
    const float GatheringTime = 0.35f;
    const float CARD_Z_OFFSET = 0.01f;
    protected const int PileCount = 4;
    protected const float PileGap = 1.05f;

    // In heights of the window a second.
    const float MIN_VELOCITY_HEIGHT_MODIFIER = 0.25f;
    const float MAX_VELOCITY_HEIGHT_MODIFIER = 5 / 6f;
    const float GRAVITY_HEIGHT_MODIFIER = 1.5f;

    // The fastest card is at a wall in 1.2 s.
    const float VELOCITY_X_MODIFIER = 5 / 6f;

    private protected readonly List<FlyingCard> projectiles = [];

    public KTRWinningAnimationBounce()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, TOTAL_BOUNCE_ANIM_DURATION);
    }

    public override bool centerOnRectParameters { get => false; set { } }

    protected override void PlaceCards()
    {
        SortCardsByRank();
        for (var i = 0; i < cards.Count; i++) AddPlace(cards[i]).position = new(PileAt(i % PileCount), CARD_Z_OFFSET * i);
    }

    protected override void BeginAnimation()
    {
        projectiles.Clear();
        // Each card jumps before the time is up.
        var interval = MathF.Min(TIME_BETWEEN_PROJECTILES, (availablePerformanceDuration - GatheringTime) / cardDestinations.Count);
        foreach (var place in cardDestinations)
        {
            AnimateCardToDestination(place, GatheringTime, delay: 0);
            projectiles.Add(new(place, StartVelocity(place.position.X), GatheringTime + interval * projectiles.Count));
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var room = RoomForCards(screenRect);
        foreach (var projectile in projectiles) projectile.Move(deltaTime, room, GRAVITY_HEIGHT_MODIFIER * screenRect.Height);
    }

    /// <summary>The floor gives way.</summary>
    protected override void DoEndAnimation()
    {
        CancelAllTweeners(tweenValueToEnd: false);
        var deep = containerObject.Transform.LocalPosition - new Vector3(0, screenRect.Height + cardRect.Height, 0);
        Track(containerObject.Transform.MoveTo(deep, endDuration, Easing.SineIn));
    }

    /// <summary>In wide windows they stand over one another at the right edge, in high ones side by side at the top.</summary>
    protected virtual Vector2 PileAt(int pile)
    {
        var fromMiddle = pile - (PileCount - 1) / 2f;
        return isPortrait
            ? new(screenRect.Center.X + cardRect.Width * PileGap * fromMiddle, playfieldRect.Top - cardRect.Height / 2)
            : new(screenRect.Right - cardRect.Width, playfieldRect.Center.Y - MathF.Min(cardRect.Height * PileGap, playfieldRect.Height / PileCount) * fromMiddle);
    }

    protected virtual Vector2 StartVelocity(float x) => new(
        Dice.Next(screenRect.Left - x, screenRect.Right - x) * VELOCITY_X_MODIFIER,
        -Dice.Next(MIN_VELOCITY_HEIGHT_MODIFIER, MAX_VELOCITY_HEIGHT_MODIFIER) * screenRect.Height);
}
