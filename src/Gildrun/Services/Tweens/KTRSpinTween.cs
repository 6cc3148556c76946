/*
 * Computes one angle from the progress at each step and writes it to the chosen axes, in world or
 * local space. The other axes keep the angle they have at that moment.
 */
namespace Gildrun.Services;

/// <summary>Turns an object around one or more of its axes.</summary>
public sealed class KTRSpinTween : KTRTweenerBase, KTRITargetTweener<Transform>
{
    public KTRSpinTween(float revolutions, Transform? target, TweenTiming timing,
        bool rotateX = false, bool rotateY = false, bool rotateZ = false, bool tweenInWorldSpace = false)
    {
        (this.revolutions, this.target, this.tweenInWorldSpace) = (revolutions, target, tweenInWorldSpace);
        (this.rotateX, this.rotateY, this.rotateZ) = (rotateX, rotateY, rotateZ);
        Init(timing);
    }

    public float revolutions { get; set; }
    public Transform? target { get; set; }
    public bool rotateX { get; set; }
    public bool rotateY { get; set; }
    public bool rotateZ { get; set; }
    public bool tweenInWorldSpace { get; set; }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Exists()) return;

        // 2 revolutions at factor 0.75 give 540, reduced to 180; -1 at 0.25 gives -90. The angle
        // replaces the object's own and is not added to it.
        var angle = revolutions * 360 * factor % 360;
        var angles = tweenInWorldSpace ? target.Angles : target.LocalAngles;
        angles = new(rotateX ? angle : angles.X, rotateY ? angle : angles.Y, rotateZ ? angle : angles.Z);
        if (tweenInWorldSpace) target.Angles = angles;
        else target.LocalAngles = angles;
    }
}
