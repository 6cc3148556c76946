namespace Gildrun.Celebrations;

/// <summary>A planet of cards with a ring around it. One card is left over.</summary>
public sealed class KTRWinningAnimationSaturn : KTRWinningAnimationModel3D
{
    // From pole to pole, and along the equator.
    const int Rows = 8, MostColumns = 8;
    const int RingCards = 12;

    // In widths of a card.
    const float PlanetRadius = 2, RingRadius = 3;

    // In degrees: the ring is seen a little from above.
    const float Tilt = -10;

    public KTRWinningAnimationSaturn() => beginDuration = 1;

    protected override void PlaceCards()
    {
        var next = 0;
        for (var row = 0; row < Rows; row++)
        {
            var latitude = 180f * row / Rows - 90;
            // A hair more, so that rounding takes no card away.
            var columns = Math.Max(1, (int)(MostColumns * MathF.Cos(float.DegreesToRadians(latitude)) + 0.001f));
            for (var column = 0; column < columns; column++)
            {
                var direction = Direction(latitude, 360f * column / columns);
                var place = AddPlace(cards[next++]);
                (place.position, place.rotation) = (direction * PlanetRadius * cardRect.Width, Angles.Look(-direction));
            }
        }
        for (var i = 0; i < RingCards; i++)
        {
            var angle = 360f * i / RingCards;
            var place = AddPlace(cards[next++]);
            (place.position, place.rotation) = (Direction(0, angle) * RingRadius * cardRect.Width, Angles.ToRotation(new(90, -angle, 0)));
        }
    }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        nodeHierarchy.Transform.Rotation = Angles.ToRotation(new(Tilt, 0, Tilt)) * nodeHierarchy.Transform.Rotation;
    }

    static Vector3 Direction(float latitude, float longitude)
    {
        var (height, width) = MathF.SinCos(float.DegreesToRadians(latitude));
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(longitude));
        return new(width * cosine, height, width * sine);
    }
}
