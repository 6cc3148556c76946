namespace Gildrun.Customization;

/// <summary>A figure clad in cards dances: it has thirteen limbs, one for each rank, and wears a suit on each side.</summary>
/// <param name="dancers">Two share the deck: each wears one suit in front and one behind.</param>
public sealed class KTRWinningAnimationRigged3DModel(int dancers) : KTRWinningAnimationModel3D
{
    /// <summary>A box of cards that turns about its joint.</summary>
    /// <param name="Joint">In heights of a card, from the joint of the limb that carries it.</param>
    /// <param name="Size">Of its cards; it is as high as they are.</param>
    /// <param name="Middle">How far above the joint its middle lies, in its own heights.</param>
    readonly record struct Limb(Rank Rank, int Carrier, Vector2 Joint, float Size, float Middle);

    const int Hips = 0, Chest = 1, Head = 2, RightArm = 3, RightHand = 4, LeftArm = 5, LeftHand = 6;
    const int RightThigh = 7, RightShin = 8, RightFoot = 9, LeftThigh = 10, LeftShin = 11, LeftFoot = 12;

    const float StepTime = 1.1f;
    const float JumpHeight = 0.14f;

    // From the middle to each of two dancers.
    const float Distance = 1.15f;

    static readonly Limb[] limbs =
    [
        new(Rank.Jack, Hips, default, 0.7f, 0), new(Rank.Queen, Hips, new(0, 0.28f), 0.95f, 0.5f), new(Rank.King, Chest, new(0, 0.95f), 0.66f, 0.5f),
        new(Rank.Ten, Chest, new(0.4f, 0.78f), 0.56f, -0.45f), new(Rank.Nine, RightArm, new(0, -0.5f), 0.5f, -0.45f),
        new(Rank.Eight, Chest, new(-0.4f, 0.78f), 0.56f, -0.45f), new(Rank.Seven, LeftArm, new(0, -0.5f), 0.5f, -0.45f),
        new(Rank.Six, Hips, new(0.22f, -0.25f), 0.6f, -0.45f), new(Rank.Five, RightThigh, new(0, -0.58f), 0.58f, -0.45f),
        new(Rank.Four, RightShin, new(0, -0.44f), 0.42f, -0.2f),
        new(Rank.Three, Hips, new(-0.22f, -0.25f), 0.6f, -0.45f), new(Rank.Two, LeftThigh, new(0, -0.58f), 0.58f, -0.45f),
        new(Rank.Ace, LeftShin, new(0, -0.44f), 0.42f, -0.2f),
    ];

    static readonly Suit[] sides = [Suit.Hearts, Suit.Spades, Suit.Diamonds, Suit.Clubs];

    // Of a limb, compared with its width. With no cards on the flanks, nobody should see into it.
    readonly float depth = dancers == 1 ? 0.6f : 0.05f;

    readonly Vector3[] joints = new Vector3[limbs.Length];
    readonly Quaternion[] turns = new Quaternion[limbs.Length];

    protected override void PlaceCards()
    {
        beginDuration = 1;
        for (var dancer = 0; dancer < dancers; dancer++)
            foreach (var limb in limbs)
                for (var side = dancer; side < sides.Length; side += dancers) AddPlace(deck.GetCard(limb.Rank, sides[side])!);
        Dance(0, static (place, position, rotation) => (place.position, place.rotation) = (position, rotation));
    }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        nodeHierarchy.Transform.Rotation = Quaternion.Identity;
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime) =>
        Dance(elapsedPerformanceTime / StepTime, static (place, position, rotation) =>
            (place.destination.LocalPosition, place.destination.LocalRotation) = (position, rotation));

    /// <summary>The dancers face their audience.</summary>
    protected override void ApplySpinSpeed(float degrees) { }

    void Dance(float steps, Action<KTRWinningAnimationCardDestination, Vector3, Quaternion> put)
    {
        var next = 0;
        for (var dancer = 0; dancer < dancers; dancer++)
        {
            // Two dance as in a mirror.
            var swing = MathF.Sin(MathF.Tau * steps) * (dancer == 0 ? 1 : -1);
            var middle = dancers == 1 ? 0 : dancer == 0 ? -Distance : Distance;
            for (var i = 0; i < limbs.Length; i++)
            {
                Bend(i, swing, middle);
                for (var side = 0; side < sides.Length / dancers; side++) Clothe(cardDestinations[next++], i, side, put);
            }
        }
    }

    void Bend(int index, float swing, float middle)
    {
        var limb = limbs[index];
        var turn = Angles.ToRotation(PoseOf(index, swing));
        (joints[index], turns[index]) = index == Hips
            ? (new Vector3(middle, JumpHeight * MathF.Abs(swing), 0), turn)
            : (joints[limb.Carrier] + Vector3.Transform(new(limb.Joint, 0), turns[limb.Carrier]), turns[limb.Carrier] * turn);
    }

    void Clothe(KTRWinningAnimationCardDestination place, int index, int side, Action<KTRWinningAnimationCardDestination, Vector3, Quaternion> put)
    {
        var limb = limbs[index];
        var width = limb.Size * cardRect.Width / cardRect.Height;
        var isFlank = dancers == 1 && side % 2 == 1;
        var turn = turns[index] * Angles.About(Vector3.UnitY, side * 90 * dancers);
        var outwards = new Vector3(0, limb.Middle * limb.Size, -(isFlank ? width : width * depth) / 2);
        place.scale = new(isFlank ? limb.Size * depth : limb.Size, limb.Size, 1);
        put(place, (joints[index] + Vector3.Transform(outwards, turn)) * cardRect.Height, turn);
    }

    /// <summary>Degrees about x, y and z, while the figure swings from one leg (-1) to the other (1).</summary>
    static Vector3 PoseOf(int limb, float swing)
    {
        float right = MathF.Max(0, swing), left = MathF.Max(0, -swing);
        return limb switch
        {
            Hips => new(0, 22 * swing, 6 * swing),
            Chest => new(0, 10 * swing, -14 * swing),
            Head => new(0, 0, 16 * swing),
            RightArm => new(0, 0, 95 + 50 * swing),
            RightHand => new(0, 0, 45 - 45 * swing),
            LeftArm => new(0, 0, -95 + 50 * swing),
            LeftHand => new(0, 0, -45 - 45 * swing),
            RightThigh => new(80 * right, 0, 8),
            RightShin => new(-90 * right, 0, 0),
            LeftThigh => new(80 * left, 0, -8),
            LeftShin => new(-90 * left, 0, 0),
            RightFoot => new(0, 0, 90),
            LeftFoot => new(0, 0, -90),
            _ => default,
        };
    }
}
