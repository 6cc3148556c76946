/*
 * Leaves the interpolation to the float base class and writes each resulting number to the group's
 * Alpha.
 */
namespace Gildrun.Services;

/// <summary>Fades a group of interface elements.</summary>
public sealed class KTRCanvasGroupAlphaTweener(float from, float to, Group? target, TweenTiming timing)
    : FloatTweener<Group>(from, to, target, timing)
{
    protected override void Apply(Group target, float value) => target.Alpha = value;
}
