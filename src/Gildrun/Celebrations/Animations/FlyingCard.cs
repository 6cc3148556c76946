namespace Gildrun.Celebrations;

/// <summary>Flies on its own: it falls, and springs back from the floor and the walls.</summary>
sealed class FlyingCard(KTRWinningAnimationCardDestination place, Vector2 velocity, float delay)
{
    // What the floor leaves of the speed.
    const float Spring = 0.8f;

    public KTRWinningAnimationCardDestination Place { get; } = place;
    public bool IsOnItsWay => delay <= 0;

    Vector2 velocity = velocity;
    float delay = delay;

    /// <param name="room">Where the middle of the card may be.</param>
    /// <param name="slides">The floor takes nothing of the speed along it.</param>
    public void Move(float deltaTime, Rect room, float gravity, bool slides = false)
    {
        delay -= deltaTime;
        if (delay > 0) return;

        var at = Place.destination.Position + new Vector3(velocity * deltaTime, 0);
        if (at.X < room.Left) (at.X, velocity.X) = (room.Left, MathF.Abs(velocity.X));
        else if (at.X > room.Right) (at.X, velocity.X) = (room.Right, -MathF.Abs(velocity.X));
        if (at.Y < room.Bottom) (at.Y, velocity) = (room.Bottom, new(slides ? velocity.X : velocity.X * Spring, MathF.Abs(velocity.Y) * Spring));
        Place.destination.Position = at;
        velocity.Y -= gravity * deltaTime;
    }
}
