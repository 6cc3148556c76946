using Gildrun.Core;
using Gildrun.Services;
namespace Gildrun.Ui;

/// <summary>A picture of a window, which is sucked into a button: what is nearest to it goes first.</summary>
public sealed class KTRUIGenieEffect : Graphic
{
    // A window's outline is soft, and drawn a little beyond its rectangle.
    const float viewRenderingExpansion = 1.02f;
    const int Strips = 64;

    static readonly Curve horizontalShapeCurve = Curve.EaseInOut(0, 1, 1, 0);
    static readonly Curve shapeWarpLerpCurve = Curve.EaseInOut(0, 0, 0.25f, 1);
    static readonly Curve scrollLerpCurve = Curve.EaseInOut(0.2f, 0, 1, 1);

    public float animationDurationSeconds = 1;
    public Easing animationEasing = Easing.Linear;

    RenderTexture? renderedUITexture;
    // In the world, as is the distance in which they lie.
    Rect startRect, endRect;
    float depth;
    float shapeWarpFactor, scrollFactor;

    protected override void OnCreated()
    {
        TakesHits = false;
        Enabled = false;
    }

    protected override void OnDestroyed() => Cleanup();

    /// <summary>Takes the picture, and says below what the effect has to be put.</summary>
    public Transform SetupEffect(UIRect argUIView, bool argShowImmediately)
    {
        Cleanup();
        var canvas = CanvasOf(argUIView);
        startRect = Grown(argUIView.GetWorldSpaceRect());
        endRect = startRect;
        depth = argUIView.Position.Z;
        (shapeWarpFactor, scrollFactor) = (0, 0);
        renderedUITexture = canvas.TakePicture(argUIView.Object, Grown(argUIView.GetScreenSpaceRect(canvas.Camera!)));
        Enabled = argShowImmediately;
        return canvas.Transform;
    }

    /// <summary>Needs a picture, which is gone afterwards.</summary>
    public KTRGenericTweener PlayEffectAnimation(UIRect? argEndRect, Action? onAnimationCompleted, float argOverrideDuration = 0)
    {
        var duration = argOverrideDuration > 0 ? argOverrideDuration : animationDurationSeconds;
        var tweener = new KTRGenericTweener(Warp, new(duration, Easing: animationEasing, OnComplete: () =>
        {
            Enabled = false;
            Cleanup();
            onAnimationCompleted.InvokeNullCheck();
        }));
        if (argEndRect.Exists()) endRect = argEndRect.GetWorldSpaceRect();
        Enabled = true;
        tweener.Start();
        return tweener;
    }

    protected override void Draw(Painter painter, Color color)
    {
        if (!renderedUITexture.Exists()) return;

        Span<Vector3> corners = stackalloc Vector3[4];
        (corners[0], corners[3]) = Edge(0);
        for (var strip = 0; strip < Strips; strip++)
        {
            (corners[1], corners[2]) = Edge((strip + 1f) / Strips);
            painter.Quad(corners, new(0, (float)strip / Strips, 1, 1f / Strips), renderedUITexture, null, color);
            (corners[0], corners[3]) = (corners[1], corners[2]);
        }
    }

    void Warp(float progress)
    {
        (shapeWarpFactor, scrollFactor) = (shapeWarpLerpCurve.At(progress), scrollLerpCurve.At(progress));
        Redraw.Request();
    }

    /// <summary>Where a line of the picture is now, from its left to its right end.</summary>
    (Vector3 Left, Vector3 Right) Edge(float height)
    {
        var isUpwards = endRect.Center.Y > startRect.Center.Y;
        var farthest = isUpwards ? startRect.Bottom : startRect.Top;
        var way = endRect.Center.Y - farthest;
        var y = startRect.Bottom + height * startRect.Height + scrollFactor * way;
        // What has arrived has vanished in the button.
        var arrived = isUpwards ? MathF.Min(y, endRect.Center.Y) : MathF.Max(y, endRect.Center.Y);
        y = float.Lerp(y, arrived, shapeWarpFactor);
        var narrowing = way == 0 ? 0 : shapeWarpFactor * (1 - horizontalShapeCurve.At(Math.Clamp((y - farthest) / way, 0, 1)));
        return (new(float.Lerp(startRect.Left, endRect.Left, narrowing), y, depth), new(float.Lerp(startRect.Right, endRect.Right, narrowing), y, depth));
    }

    void Cleanup()
    {
        renderedUITexture.OrNull()?.DestroyNow();
        renderedUITexture = null;
    }

    static Canvas CanvasOf(UIRect view)
    {
        if (view.Object.GetInParents<Canvas>() is { } canvas) return canvas;

        KTRLogger.LogError("KTRUIGenieEffect - Unable to find CanvasPair for given view! Defaulting to root; effect will likely be invisible!");
        return KTRUIManager.instance.uiRootCanvas;
    }

    static Rect Grown(Rect area)
    {
        var size = area.Size * viewRenderingExpansion;
        return new(area.Center - size / 2, size);
    }
}
