namespace Gildrun.Celebrations;

/// <summary>The same drum, with the viewer in it.</summary>
public sealed class KTRWinningAnimationInsideCylinder : KTRWinningAnimationOutsideCylinder
{
    // Of the way from the viewer to the table. It is less in a wide window, whose sides the drum must reach.
    const float Distance = 0.25f;

    protected override Quaternion Facing => Angles.About(Vector3.UnitY, 180);

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        var (drum, eye) = (nodeHierarchy.Transform, viewer.Transform.Position);
        var radius = -cardDestinations[0].position.Z * drum.LocalScale.X;
        // Only the far half is seen.
        viewer.Near = MathF.Min(-Distance * eye.Z, radius * -eye.Z / (screenRect.Width / 2) - radius / 4);
        drum.Position = eye with { Z = eye.Z + viewer.Near };
    }
}
