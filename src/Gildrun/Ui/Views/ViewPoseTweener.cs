using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Takes a view from one pose to another. The easing may overshoot the size, not the opacity.</summary>
sealed class ViewPoseTweener(Transform target, ViewPose start, ViewPose end, TweenTiming timing)
    : KTRScaleTweener(new(new(start.Scale), 1), new(new(end.Scale), 1), target, timing)
{
    readonly Group group = target.Object.GetOrAdd<Group>();

    public static ViewPose PoseOf(Transform view) => new(view.LocalScale.X, view.Object.Get<Group>()?.Alpha ?? 1);

    protected override void PerformTween(Transform target, float factor)
    {
        base.PerformTween(target, factor);
        group.Alpha = float.Lerp(start.Alpha, end.Alpha, Math.Clamp(factor, 0, 1));
    }

    /// <summary>For a view whose size another movement has taken over.</summary>
    public void FinishFade() => group.Alpha = end.Alpha;
}
