using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards jump off four piles, Kings first, and bounce through the window.</summary>
public class KTRWinningAnimationBounce : KTRWinningAnimationCascade
{
    const float TIME_BETWEEN_PROJECTILES = 0.08f;
    const float TOTAL_BOUNCE_ANIM_DURATION = 10;
    protected const float CARD_Z_OFFSET = 0.01f;
    const int PileCount = 4;

    // Below the window, in heights of a card, half a card more.
    const float END_MOVE_Y_MULTIPLIER = 4;

    // In heights of the window a second.
    const float MIN_VELOCITY_HEIGHT_MODIFIER = 0.25f;
    const float MAX_VELOCITY_HEIGHT_MODIFIER = 5 / 6f;
    const float GRAVITY_HEIGHT_MODIFIER = 1.5f;

    // The fastest card is at a wall in 1.2 s.
    protected const float VELOCITY_X_MODIFIER = 5 / 6f;

    private protected readonly List<FlyingCard> projectiles = [];

    public KTRWinningAnimationBounce()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, TOTAL_BOUNCE_ANIM_DURATION);
    }

    protected override void PlaceCards()
    {
        SortCardsByRank();
        for (var i = 0; i < cards.Count; i++) AddPlace(cards[i]).position = new(PileAt(i % PileCount), CARD_Z_OFFSET * i);
    }

    /// <summary>The piles are there from the first moment.</summary>
    protected override void BeginAnimation()
    {
        projectiles.Clear();
        foreach (var place in cardDestinations)
        {
            place.card.Transform.LocalPosition = Vector3.Zero;
            projectiles.Add(new(place, StartVelocity(place.destination.Position.X), TIME_BETWEEN_PROJECTILES * projectiles.Count));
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
        var deep = screenRect.Bottom - (END_MOVE_Y_MULTIPLIER + 0.5f) * cardRect.Height;
        Track(containerObject.Transform.MoveTo(containerObject.Transform.LocalPosition with { Y = deep }, endDuration, Easing.SineOut));
    }

    /// <summary>In wide windows they stand over one another at the right edge, in high ones side by side at the top.</summary>
    protected virtual Vector2 PileAt(int pile) => isPortrait
        ? new(screenRect.Center.X + (pile - 1) * cardRect.Width, playfieldRect.Top - cardRect.Height)
        : new(screenRect.Right - 1.5f * cardRect.Width, (pile - 1) * cardRect.Height);

    protected virtual Vector2 StartVelocity(float x) => new(
        Dice.Next(screenRect.Left - x, screenRect.Right - x) * VELOCITY_X_MODIFIER,
        -Dice.Next(MIN_VELOCITY_HEIGHT_MODIFIER, MAX_VELOCITY_HEIGHT_MODIFIER) * screenRect.Height);
}
