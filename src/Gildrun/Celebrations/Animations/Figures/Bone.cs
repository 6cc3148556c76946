namespace Gildrun.Celebrations;

/// <summary>The bones of a <see cref="Puppet"/>; those of its skirt follow. Right is where the puppet has its right hand.</summary>
enum Bone
{
    Hips, Chest, Head, RightArm, RightForearm, RightHand, LeftArm, LeftForearm, LeftHand,
    RightThigh, RightShin, RightFoot, LeftThigh, LeftShin, LeftFoot, Skirt,
}
