using Gildrun.CardGame;
using static Gildrun.CardGame.KTRCard;
using static Gildrun.Celebrations.KTRWinningAnimationRigged3DModelController;

namespace Gildrun.Celebrations;

/// <summary>Clads a <see cref="Puppet"/>, which stands upright, in cards that overlap like scales.</summary>
sealed partial class Tailor(Physique body)
{
    const float Width = KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO;

    // Shares of a card that its neighbours cover.
    const float RowOverlap = 0.28f, SideOverlap = 0.2f;

    // Degrees. One edge of a card lies under its neighbour, the other one over the next; its lower end stands off.
    const float Twist = 9, Tilt = 4;

    readonly List<Vector3> vertices = [];
    readonly List<Vector2> codes = [];
    readonly List<BoneWeight> weights = [];

    public static int SlotOf(Suit suit, Rank rank) => FirstOfDeck + ((int)suit - 1) * allRanks.Length + (int)rank - 1;

    /// <param name="slot">Which card it is.</param>
    /// <param name="isLined">It can be seen from behind, too.</param>
    public Tailor Sew(Vector3 middle, Vector3 outwards, Vector3 up, float height, int slot, BoneWeight hold, bool isLined = false)
    {
        up = Vector3.Normalize(up) * height / 2;
        var right = Vector3.Normalize(Vector3.Cross(up, -outwards)) * height * Width / 2;
        Put(middle - right - up, new(0, 0));
        Put(middle - right + up, new(0, 1));
        Put(middle + right + up, new(1, 1));
        Put(middle + right - up, new(1, 0));
        return isLined ? Sew(middle, -outwards, up, height, CARD_BACK_FACE_ID, hold) : this;

        void Put(Vector3 vertex, Vector2 corner)
        {
            vertices.Add(vertex);
            codes.Add(new CardCorner(slot, corner).ToCode());
            weights.Add(hold);
        }
    }

    /// <summary>Wraps a part of the body in rows of cards.</summary>
    /// <param name="front">Seen from its axis, where the first card of each row lies.</param>
    /// <param name="girth">At each share of the way: half of the breadth, and half of the depth.</param>
    /// <param name="size">Heights of a card at the beginning and at the end.</param>
    /// <param name="card">By row and degrees from the front, the slot.</param>
    /// <param name="hold">By height.</param>
    public Tailor Wrap(
        Vector3 from, Vector3 to, Vector3 front, Func<float, Vector2> girth, Vector2 size, Func<int, float, int> card, Func<float, BoneWeight> hold)
    {
        var axis = to - from;
        var length = axis.Length();
        var across = Vector3.Normalize(Vector3.Cross(axis, front));
        var done = 0f;
        for (var row = 0; done < length; row++)
        {
            var height = float.Lerp(size.X, size.Y, done / length);
            // The last row ends where the part does.
            var middle = MathF.Min(done + height / 2, MathF.Max(length - height / 2, length / 2)) / length;
            var reach = girth(middle);
            var count = Math.Max(4, (int)MathF.Ceiling(MathF.PI * (reach.X + reach.Y) / (height * Width * (1 - SideOverlap))));
            for (var i = 0; i < count; i++)
            {
                var angle = MathF.Tau * (i + row % 2 * 0.5f) / count;
                var upwards = At(middle - 0.02f, angle) - At(middle + 0.02f, angle);
                var (sine, cosine) = MathF.SinCos(angle);
                var outwards = Vector3.Normalize(across * sine / reach.X + front * cosine / reach.Y);
                outwards = Vector3.Normalize(outwards - upwards * Vector3.Dot(outwards, upwards) / upwards.LengthSquared());
                var turn = Angles.About(upwards, Twist) * Angles.About(Vector3.Cross(outwards, upwards), Tilt);
                Sew(At(middle, angle), Vector3.Transform(outwards, turn), Vector3.Transform(upwards, turn), height,
                    card(row, float.RadiansToDegrees(MathF.IEEERemainder(angle, MathF.Tau))), hold(At(middle, angle).Y));
            }
            if (done + height >= length) break;

            done += height * (1 - RowOverlap);
        }
        return this;

        Vector3 At(float share, float angle)
        {
            var reach = girth(Math.Clamp(share, 0, 1));
            return from + axis * share + across * MathF.Sin(angle) * reach.X + front * MathF.Cos(angle) * reach.Y;
        }
    }

    public Mesh Finish() => new()
    {
        Vertices = [.. vertices],
        Coordinates = [.. codes],
        Weights = [.. weights],
        Triangles = [.. Enumerable.Range(0, vertices.Count / 4).SelectMany(static card => new[] { 0, 1, 2, 0, 2, 3 }, static (card, corner) => (ushort)(4 * card + corner))],
        BindPoses = [.. body.GetJoints().Select(static joint => Matrix4x4.CreateTranslation(-joint))],
    };
}
