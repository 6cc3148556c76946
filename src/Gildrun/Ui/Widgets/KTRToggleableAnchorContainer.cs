/*
 * Hides a container by moving both anchors away from the place they had at creation, and fades its
 * group along with it. SetVisibility either jumps through Show or lets Slide run a tweener that
 * calls Show with a progress from 0, hidden, to 1, shown. The progress is kept in shownProgress,
 * from which a reversed slide starts.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Shifts its anchors to leave; a reversed change goes on from where the container stands.</summary>
public sealed class KTRToggleableAnchorContainer : KTRToggleableContainerBase
{
    public Vector2 toggleDistance = Vector2.UnitY;

    /// <summary>Whether the distance is counted in the container's own size instead of the parent's.</summary>
    public bool useRelativeSize = true;
    public float toggleAnimationDuration = 0.25f;
    public Easing toggleEasing = Easing.IOSEaseInOut;
    public Group? fadeCanvasGroup;

    KTRGenericTweener? toggleTweener;
    Vector2 shownAnchorMin;
    Vector2 shownAnchorMax;
    float shownProgress = 1;

    protected override void OnCreated() => (shownAnchorMin, shownAnchorMax) = (Rect.AnchorMin, Rect.AnchorMax);

    public override void SetVisibility(bool shouldShow, bool animate = true, Action? callback = null)
    {
        // An animated request for the state already asked for leaves a running slide alone and
        // runs its own callback at once.
        if (shouldShow != isShowing || !animate)
        {
            isShowing = shouldShow;
            toggleTweener?.Remove();
            if (animate && toggleAnimationDuration > ROUNDING_ERROR)
            {
                Slide(callback);
                return;
            }
            Show(isShowing ? 1 : 0);
        }
        callback.InvokeNullCheck();
    }

    void Slide(Action? callback)
    {
        // Turned back at 0.4 while hiding, it goes from 0.4 to 1 in 0.6 of 0.25 seconds, which is
        // 0.15.
        var (start, end) = (shownProgress, isShowing ? 1 : 0);
        // What is half-way already needs half the time.
        var seconds = toggleAnimationDuration * MathF.Abs(end - start);
        toggleTweener = new(progress => Show(float.Lerp(start, end, progress)), new(seconds, 0, toggleEasing, () => callback.InvokeNullCheck()));
        toggleTweener.Start();
    }

    void Show(float progress)
    {
        shownProgress = progress;
        // Counted from the anchors of creation, not the present ones, so that repeated slides add
        // up to no drift.
        var shift = HiddenOffset() * (1 - shownProgress);
        Rect.AnchorMin = shownAnchorMin + shift;
        Rect.AnchorMax = shownAnchorMax + shift;
        if (fadeCanvasGroup.Exists()) fadeCanvasGroup.Alpha = shownProgress;
    }

    Vector2 HiddenOffset()
    {
        if (!useRelativeSize) return toggleDistance;

        var outer = (Rect.Parent as UIRect)?.Size ?? default;
        // A parent without width or height would mean dividing by zero.
        if (outer.X == 0 || outer.Y == 0) return Vector2.Zero;
        // Anchors are fractions of the parent: a distance of 1 for a container 100 high in a
        // parent of 400 shifts them by 0.25.
        return toggleDistance * Rect.Size * new Vector2(Rect.LocalScale.X, Rect.LocalScale.Y) / outer;
    }
}
