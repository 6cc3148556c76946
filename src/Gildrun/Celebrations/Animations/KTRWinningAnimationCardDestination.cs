using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>A card and the place that it has in the figure.</summary>
public sealed class KTRWinningAnimationCardDestination(KTRCard card)
{
    public Vector3 position;
    public Quaternion rotation = Quaternion.Identity;
    public Vector3 scale = Vector3.One;

    public KTRCard card { get; } = card;

    /// <summary>Carries the card while the animation plays: what moves the figure moves this. It begins with the values above.</summary>
    public Transform destination { get; internal set; } = null!;

    /// <summary>A place for a card by its rank and suit: "12s" is the queen of spades.</summary>
    /// <exception cref="InvalidDataException">There is no such card.</exception>
    public static KTRWinningAnimationCardDestination ForCode(string code, KTRDeck deck)
    {
        var suit = code.Length == 0 ? Suit.None : (Suit)("sdch".IndexOf(code[^1]) + 1);
        var card = suit == Suit.None ? null : deck.GetCard((Rank)code[..^1].ToInt32(0), suit);
        return new(card ?? throw new InvalidDataException($"\"{code}\" is no card of the deck"));
    }

    /// <inheritdoc cref="PlaceOnCircle(Vector2, float, float, out Vector3, out Quaternion)"/>
    public void PlaceOnCircle(Vector2 center, float radius, float angleDeg) => PlaceOnCircle(center, radius, angleDeg, out position, out rotation);

    /// <summary>Angle 0 is the top of the circle, and angles grow against the clock. The card's upper edge points outwards.</summary>
    public static void PlaceOnCircle(Vector2 center, float radius, float angleDeg, out Vector3 position, out Quaternion rotation)
    {
        var (sine, cosine) = MathF.SinCos((angleDeg + 90) * MathF.PI / 180);
        position = new(center.X + radius * cosine, center.Y + radius * sine, 0);
        rotation = Angles.About(Vector3.UnitZ, angleDeg);
    }

    /// <summary>While the animation plays. The card stays in front of or behind the same cards.</summary>
    public void Move(Vector2 to) => destination.LocalPosition = new(to, position.Z);

    /// <inheritdoc cref="Move"/>
    public void MoveOnCircle(Vector2 center, float radius, float angleDeg)
    {
        PlaceOnCircle(center, radius, angleDeg, out var place, out var turn);
        Move(new(place.X, place.Y));
        destination.LocalRotation = turn;
    }
}
