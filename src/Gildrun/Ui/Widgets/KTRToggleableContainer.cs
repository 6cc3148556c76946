using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Slides until one of its points lies on a point of another element, one for each state.</summary>
public sealed class KTRToggleableContainer : KTRToggleableContainerBase
{
    /// <summary>Where the container goes. Without a target that is a point of its parent.</summary>
    public readonly record struct ContainerConfig(PivotPreset localPivot, PivotPreset targetPivot, Axis? onlyAlong = null, UIRect? target = null);

    public ContainerConfig showParameters = new(PivotPreset.MiddleCenter, PivotPreset.MiddleCenter);
    public ContainerConfig hideParameters = new(PivotPreset.MiddleCenter, PivotPreset.MiddleCenter);
    public float toggleAnimationDuration = 0.25f;
    public Group? fadeCanvasGroup;

    KTRGenericTweener? tweener;

    public override void SetVisibility(bool shouldShow, bool animate = true, Action? callback = null)
    {
        isShowing = shouldShow;
        tweener?.Remove();

        var config = shouldShow ? showParameters : hideParameters;
        var start = Transform.Position;
        var end = start + Rect.AlignToContainer(config.target ?? Rect.Parent as UIRect ?? KTRUIManager.instance.uiRoot, config.localPivot, config.targetPivot);
        var startAlpha = fadeCanvasGroup.Exists() ? fadeCanvasGroup.Alpha : 1;
        // Nothing slides while everything is laid out anew.
        if (!animate || toggleAnimationDuration <= ROUNDING_ERROR || KTRUIManager.instance.needsToTriggerSizeChange)
        {
            Apply(1);
            callback.InvokeNullCheck();
            return;
        }
        tweener = new(Apply, new(toggleAnimationDuration, Easing: Easing.IOSEaseInOut, OnComplete: () => callback.InvokeNullCheck()));
        tweener.Start();

        void Apply(float progress)
        {
            var place = Vector3.Lerp(start, end, progress);
            // The other direction belongs to whoever lays the container out, also while it slides.
            if (config.onlyAlong == Axis.Horizontal) place = Transform.Position with { X = place.X };
            if (config.onlyAlong == Axis.Vertical) place = Transform.Position with { Y = place.Y };
            Transform.Position = place;
            if (fadeCanvasGroup.Exists()) fadeCanvasGroup.Alpha = float.Lerp(startAlpha, shouldShow ? 1 : 0, progress);
        }
    }
}
