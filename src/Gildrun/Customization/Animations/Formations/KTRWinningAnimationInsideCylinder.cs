namespace Gildrun.Customization;

/// <summary>The same drum, with the viewer in it.</summary>
public sealed class KTRWinningAnimationInsideCylinder : KTRWinningAnimationOutsideCylinder
{
    // Of the way from the table to the viewer.
    const float Nearness = 0.75f;

    protected override Quaternion Facing => Angles.About(Vector3.UnitY, 180);

    protected override void BeginAnimation()
    {
        var (drum, eye) = (nodeHierarchy.Transform, viewer.Transform);
        drum.Position = eye.Position with { Z = Nearness * eye.Position.Z };
        // Only the far half is seen.
        viewer.Near = drum.Position.Z - eye.Position.Z;
        base.BeginAnimation();
    }
}
