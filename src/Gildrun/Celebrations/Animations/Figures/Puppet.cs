/*
 * Builds a tree of bones from a body's measures and sets it for a moment of a dance. Build must
 * run before Pose, which reads the dance afresh at the given time and overwrites the turns, so
 * moments can be asked for in any order. Pose places the whole figure, hips and chest first, then
 * brings the partner's hold into the chest's space for the arms. Both limbs go through Bend, which
 * finds the elbow or knee. The skirt comes last, because it reads how the thighs have just been
 * turned.
 */
namespace Gildrun.Celebrations;

/// <summary>A body with joints. It is told where its hips, hands and feet are; knees and elbows follow, and so does its skirt.</summary>
sealed class Puppet : Component
{
    // Straight limbs look stiff, and jump when they bend.
    const float LongestReach = 0.995f;

    // Degrees from hanging down.
    const float FlatSkirt = 84;

    // How long the skirt takes to notice a movement, in seconds.
    const float SkirtDelay = 0.1f;

    Physique physique = null!;
    Vector3[] joints = [];

    public Transform[] Bones { get; private set; } = [];

    /// <summary>Degrees by which the skirt stands off at rest.</summary>
    public float SkirtAngle { get; set; }

    /// <summary>Where it meets its partner.</summary>
    public Vector3 Middle { get; set; }

    /// <summary>
    /// The index of a joint is also the number of its bone, so the order of GetJoints must match
    /// Bone.
    /// </summary>
    public void Build(Physique body)
    {
        (physique, joints) = (body, body.GetJoints());
        Bones = new Transform[joints.Length];
        for (var i = 0; i < joints.Length; i++)
        {
            var carrier = CarrierOf((Bone)i);
            var bone = new SceneObject(((Bone)i).ToString(), carrier is { } one ? Bones[(int)one].Object : Object);
            Bones[i] = bone.Transform;
            // Nothing is turned yet, so the difference of two joints is already the place in the
            // carrier's space.
            Bones[i].LocalPosition = carrier is { } parent ? joints[i] - joints[(int)parent] : joints[i];
        }
    }

    public void Pose(Dance dance, float time)
    {
        Transform.LocalPosition = ToSpace(dance.At(Part.Place, time)) + Middle * dance.At(Part.Nearness, time).X;
        Transform.LocalRotation = ToTurn(dance.At(Part.Turn, time));
        var hips = joints[(int)Bone.Hips] + ToSpace(dance.At(Part.Hips, time));
        var hipsTurn = ToTurn(dance.At(Part.HipsTurn, time));
        this[Bone.Hips].LocalPosition = hips;
        this[Bone.Hips].LocalRotation = hipsTurn;
        var chestTurn = ToTurn(dance.At(Part.ChestTurn, time));
        this[Bone.Chest].LocalRotation = chestTurn;
        this[Bone.Head].LocalRotation = ToTurn(dance.At(Part.HeadTurn, time));

        // The partner's hand, seen from the chest.
        var hold = Vector3.Transform(Middle + ToSpace(dance.At(Part.Hold, time)) - Transform.LocalPosition, Quaternion.Inverse(Transform.LocalRotation));
        // Undoes the turns of hips and chest in that order and ends in the coordinates of the
        // upright body, so that PoseArm can simply subtract the shoulder.
        hold = Vector3.Transform(hold - hips, Quaternion.Inverse(hipsTurn)) + joints[(int)Bone.Hips] - joints[(int)Bone.Chest];
        hold = Vector3.Transform(hold, Quaternion.Inverse(chestTurn)) + joints[(int)Bone.Chest];
        var grip = dance.At(Part.Grip, time);
        PoseArm(Bone.RightArm, -1, dance.At(Part.RightHand, time), hold, grip.X);
        PoseArm(Bone.LeftArm, 1, dance.At(Part.LeftHand, time), hold, grip.Y);
        PoseLeg(Bone.RightThigh, -1, hips, hipsTurn, dance.At(Part.RightFoot, time), dance.At(Part.RightToes, time));
        PoseLeg(Bone.LeftThigh, 1, hips, hipsTurn, dance.At(Part.LeftFoot, time), dance.At(Part.LeftToes, time));
        PoseSkirt(dance, time);
    }

    Transform this[Bone bone] => Bones[(int)bone];

    void PoseArm(Bone arm, int side, Vector3 hand, Vector3 hold, float grip)
    {
        // A grip of 0 leaves the hand to the dance, 1 puts it on the hold, and values between
        // blend the two.
        var reach = Vector3.Lerp(new(hand.X * side, hand.Y, -hand.Z), hold - joints[(int)arm], grip);
        // Elbows point outwards, and a little down and back.
        var (upper, lower) = Bend(arm, reach, new(0.7f * side, -0.5f, 0.6f), isKnee: false);
        this[arm].LocalRotation = upper;
        // Both turns are seen from the chest, but the forearm hangs on the upper arm, whose turn
        // is therefore taken out.
        this[arm + 1].LocalRotation = Quaternion.Inverse(upper) * lower;
    }

    void PoseLeg(Bone thigh, int side, Vector3 hips, Quaternion hipsTurn, Vector3 foot, Vector3 toes)
    {
        // The thigh moves with the hips while the ankle is counted from the standing place, so a
        // foot stays planted when the hips sink or sway.
        var socket = hips + Vector3.Transform(joints[(int)thigh] - joints[(int)Bone.Hips], hipsTurn);
        var ankle = joints[(int)thigh + 2] + new Vector3(foot.X * side, foot.Y, -foot.Z);
        var outwards = Angles.About(Vector3.UnitY, -side * toes.Y);
        var (upper, lower) = Bend(thigh, ankle - socket, Vector3.Transform(-Vector3.UnitZ, outwards), isKnee: true);
        this[thigh].LocalRotation = Quaternion.Inverse(hipsTurn) * upper;
        this[thigh + 1].LocalRotation = Quaternion.Inverse(upper) * lower;
        // Taking out the shin's turn keeps the foot's direction independent of how the knee bends.
        this[thigh + 2].LocalRotation = Quaternion.Inverse(lower) * outwards * Angles.About(Vector3.UnitX, -toes.X);
    }

    /// <summary>Turns both halves of a limb so that it reaches a place, seen from where it begins.</summary>
    (Quaternion Upper, Quaternion Lower) Bend(Bone upper, Vector3 reach, Vector3 towards, bool isKnee)
    {
        float a = Vector3.Distance(joints[(int)upper], joints[(int)upper + 1]), b = Vector3.Distance(joints[(int)upper + 1], joints[(int)upper + 2]);
        // A place out of reach is only pointed at; the limb stops short of it.
        var distance = Math.Clamp(reach.Length(), MathF.Abs(a - b) + 0.01f, (a + b) * LongestReach);
        var straight = Vector3.Normalize(reach);
        var sideways = Vector3.Normalize(towards - straight * Vector3.Dot(towards, straight));
        // The law of cosines: with halves of 0.41 and 0.42 and a distance of 0.6, the knee lies
        // 0.293 along the line and 0.287 beside it.
        var along = (a * a + distance * distance - b * b) / (2 * distance);
        var joint = straight * along + sideways * MathF.Sqrt(MathF.Max(0, a * a - along * along));
        // A knee bends towards the front of the leg, an elbow towards the back of the arm.
        var front = isKnee ? sideways : -sideways;
        return (Aim(joint, front), Aim(straight * distance - joint, front));
    }

    /// <summary>Turns what hangs down and faces the viewer.</summary>
    static Quaternion Aim(Vector3 down, Vector3 front)
    {
        down = Vector3.Normalize(down);
        return Angles.Look(-(front - down * Vector3.Dot(front, down)), -down);
    }

    void PoseSkirt(Dance dance, float time)
    {
        // At time 0 both moments are the same, so the skirt begins without spin or fall.
        var before = MathF.Max(0, time - SkirtDelay);
        var spin = MathF.Abs(dance.At(Part.Turn, time).Y - dance.At(Part.Turn, before).Y) / SkirtDelay;
        var fall = (dance.At(Part.Place, before) + dance.At(Part.Hips, before) - dance.At(Part.Place, time) - dance.At(Part.Hips, time)).Y / SkirtDelay;
        // At rest 20, a spin of 350 degrees a second gives 20 + 64 / 2 = 52, and sinking at 0.4
        // metres a second adds 10.
        var lift = SkirtAngle + (FlatSkirt - SkirtAngle) * MathF.Min(1, spin / 700) + 25 * Math.Clamp(fall, -1, 1);
        for (var i = 0; i < physique.SkirtParts; i++)
        {
            var away = physique.SkirtDirection(i);
            // The largest wins, so a raised thigh pushes up the parts in front of it even when the
            // skirt hangs still.
            var angle = MathF.Max(lift, MathF.Max(LiftedBy(Bone.RightThigh, away), LiftedBy(Bone.LeftThigh, away)));
            this[Bone.Skirt + i].LocalRotation = Angles.About(Vector3.Cross(-Vector3.UnitY, away), angle);
        }
    }

    /// <summary>How far a thigh lifts a part of the skirt.</summary>
    float LiftedBy(Bone thigh, Vector3 away)
    {
        var leg = Vector3.Transform(-Vector3.UnitY, this[thigh].LocalRotation);
        var outwards = Vector3.Dot(leg, away);
        // A thigh raised 60 degrees straight towards a part lifts it by 70; parts beside or behind
        // it get 0.
        return outwards <= 0 ? 0 : float.RadiansToDegrees(MathF.Atan2(outwards, -leg.Y)) + 10;
    }

    /// <summary>
    /// A carrier must have a lower number than what it carries, since Build looks it up among the
    /// bones already made.
    /// </summary>
    static Bone? CarrierOf(Bone bone) => bone switch
    {
        Bone.Hips => null,
        Bone.Head or Bone.RightArm or Bone.LeftArm => Bone.Chest,
        Bone.Chest or Bone.RightThigh or Bone.LeftThigh or >= Bone.Skirt => Bone.Hips,
        _ => bone - 1,
    };

    /// <summary>
    /// A dance counts towards the viewer as positive, but here the viewer is on the negative Z
    /// side.
    /// </summary>
    static Vector3 ToSpace(Vector3 place) => place with { Z = -place.Z };

    static Quaternion ToTurn(Vector3 degrees) => Angles.ToRotation(new(-degrees.X, degrees.Y, degrees.Z));
}
