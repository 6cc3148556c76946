namespace Gildrun.Celebrations;

// The parts of a body. Girths are its radii from one end to the other, and sizes the heights of the first and of the last card.
sealed partial class Tailor
{
    public const int Right = -1, Left = 1;

    public Tailor Leg(int side, float[] girth, Vector2 size, Func<int, float, int> card)
    {
        var thigh = side == Right ? Bone.RightThigh : Bone.LeftThigh;
        Vector3 top = new(side * body.Thigh.X, body.Thigh.Y + 0.03f, 0), ankle = top with { Y = body.Ankle };
        return Wrap(top, ankle, -Vector3.UnitZ, Round(girth), size, card, height => Between(thigh, thigh + 1, body.Knee - height, 0.05f))
            .Joint(top with { Y = body.Knee }, girth[girth.Length / 2] * 0.85f, size.Y, card, thigh + 1);
    }

    public Tailor Foot(int side, float breadth, float size, int card) =>
        Ball(new(side * body.Thigh.X, 0.045f, -0.055f), new(0, -0.012f, -0.115f), Vector3.UnitY, new(breadth, 0.042f), size, (_, _) => card, side == Right ? Bone.RightFoot : Bone.LeftFoot);

    public Tailor Arm(int side, float[] girth, Vector2 size, Func<int, float, int> card)
    {
        var arm = side == Right ? Bone.RightArm : Bone.LeftArm;
        Vector3 top = new(side * body.Shoulder.X, body.Shoulder.Y + 0.03f, 0), wrist = top with { Y = body.Wrist - 0.03f };
        return Wrap(top, wrist, -Vector3.UnitZ, Round(girth), size, card, height => Between(arm, arm + 1, body.Elbow - height, 0.04f))
            .Joint(top with { Y = body.Elbow }, girth[girth.Length / 2] * 0.85f, size.Y, card, arm + 1);
    }

    public Tailor Hand(int side, float size, int card)
    {
        var (x, hand) = (side * body.Shoulder.X, new BoneWeight((int)(side == Right ? Bone.RightHand : Bone.LeftHand)));
        return Wrap(new(x, body.Wrist - 0.02f, 0), new(x, body.Wrist - 0.13f, 0), -Vector3.UnitZ, Round([0.018f, 0.028f, 0.026f, 0.002f]), new(size), (_, _) => card, _ => hand);
    }

    /// <summary>From the neck down.</summary>
    public Tailor Trunk(float[] girth, float depth, Vector2 size, Func<int, float, int> card)
    {
        var round = Round(girth);
        return Wrap(new(0, body.Neck - 0.01f, 0), new(0, body.Hips - 0.02f, 0), -Vector3.UnitZ, share => round(share) * new Vector2(1, depth), size, card,
                height => Between(Bone.Chest, Bone.Hips, body.Waist - height, 0.08f))
            // The shoulders.
            .Wrap(new(0, body.Neck + 0.01f, 0), new(0, body.Shoulder.Y - 0.02f, 0), -Vector3.UnitZ, share => Vector2.Lerp(new(0.04f), girth[1] * new Vector2(1, depth), share),
                new(size.Y * 0.8f), card, _ => new((int)Bone.Chest));
    }

    public Tailor Neck(float radius, float size, int card) =>
        Wrap(new(0, body.Neck + 0.06f, 0), new(0, body.Neck - 0.03f, 0), -Vector3.UnitZ, _ => new(radius), new(size), (_, _) => card, _ => new((int)Bone.Chest));

    /// <summary>With a face: pips are its eyes and its mouth.</summary>
    public Tailor Head(Vector3 middle, float breadth, float height, float size, Func<int, float, int> card)
    {
        var head = new BoneWeight((int)Bone.Head);
        var (ace, heart) = (SlotOf(Suit.Spades, Rank.Ace), SlotOf(Suit.Hearts, Rank.Ace));
        return Ball(middle, new(0, height, 0), -Vector3.UnitZ, new(breadth), size, card, Bone.Head)
            .Sew(middle + new Vector3(-0.036f, 0.02f, -0.012f - breadth), new(-0.12f, 0, -1), Vector3.UnitY, 0.11f, ace, head)
            .Sew(middle + new Vector3(0.036f, 0.02f, -0.012f - breadth), new(0.12f, 0, -1), Vector3.UnitY, 0.11f, ace, head)
            .Sew(middle + new Vector3(0, -0.065f, -0.004f - breadth), new(0, -0.3f, -1), new(0, 1, -0.3f), 0.09f, heart, head);
    }

    /// <summary>Closes what opens when a limb bends.</summary>
    Tailor Joint(Vector3 middle, float radius, float size, Func<int, float, int> card, Bone bone) =>
        Wrap(middle + new Vector3(0, radius, 0), middle - new Vector3(0, radius, 0), -Vector3.UnitZ, _ => new(radius), new(size), card, _ => new((int)bone));

    /// <summary>Closed at both ends.</summary>
    /// <param name="pole">From the middle to the first row.</param>
    /// <param name="radii">Across, and towards the front.</param>
    Tailor Ball(Vector3 middle, Vector3 pole, Vector3 front, Vector2 radii, float size, Func<int, float, int> card, Bone bone) =>
        Wrap(middle + pole, middle - pole, front, share => radii * MathF.Sqrt(MathF.Max(0.03f, 1 - MathF.Pow(2 * share - 1, 2))), new(size), card, _ => new((int)bone))
            .Lid(middle + 0.94f * pole, pole, front, size, card(0, 180), bone);

    /// <summary>Crossed cards on what is open at its end.</summary>
    public Tailor Lid(Vector3 middle, Vector3 outwards, Vector3 front, float size, int card, Bone bone)
    {
        for (var i = 0; i < 3; i++)
            Sew(middle + 0.002f * i * Vector3.Normalize(outwards), outwards, Vector3.Transform(front, Angles.About(outwards, 60 * (i + 1))), size, card, new((int)bone));
        return this;
    }

    /// <summary>A card of one part of the skirt.</summary>
    /// <param name="below">How far its middle lies below the waist.</param>
    /// <param name="above">How far it lies above the skirt.</param>
    public Tailor Skirt(int part, float size, float below, float above, int card)
    {
        var away = body.SkirtDirection(part);
        var middle = away * (body.SkirtRadius + above + part % 2 * 0.008f) + new Vector3(0, body.SkirtHeight - below, 0);
        return Sew(middle, away, Vector3.UnitY, size, card, new((int)Bone.Skirt + part), isLined: true);
    }

    /// <summary>A ring of cards that stand off, with their lower ends or, when the slope is negative, with their upper ones.</summary>
    public Tailor Ruff(Vector3 middle, float radius, int count, float slope, float size, Func<int, int> card, Bone bone)
    {
        for (var i = 0; i < count; i++)
        {
            var away = Vector3.Transform(-Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / count));
            // Every other one lies a little farther out, so that none cuts through its neighbours.
            Sew(middle + away * (radius + i % 2 * 0.005f), away + slope * Vector3.UnitY, Vector3.UnitY - slope * away, size, card(i), new((int)bone), isLined: true);
        }
        return this;
    }

    static Func<float, Vector2> Round(float[] radii)
    {
        var curve = Curve.Through([.. radii.Select((radius, i) => (i / (radii.Length - 1f), radius))]);
        return share => new(curve.At(share));
    }

    /// <summary>How a card hangs on two bones that meet in a joint.</summary>
    /// <param name="below">How far below the joint it lies.</param>
    /// <param name="softness">How far from the joint both still count.</param>
    static BoneWeight Between(Bone upper, Bone lower, float below, float softness)
    {
        var share = Math.Clamp(below / (2 * softness) + 0.5f, 0, 1);
        return new((int)upper, (int)lower, share * share * (3 - 2 * share));
    }
}
