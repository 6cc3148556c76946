namespace Gildrun.Events;

/// <summary>Where a piece lies, how large it is and how it is turned, in degrees.</summary>
readonly record struct PiecePose(Vector2 Place, float Size, float Angle)
{
    /// <param name="height">Pieces on their way pass over the others.</param>
    public void Apply(Transform piece, float height = 0)
    {
        (piece.LocalPosition, piece.LocalScale, piece.LocalAngles) = (new(Place, -height), new(Size, Size, 1), new(0, 0, Angle));
    }
}
