using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Draws a band with a soft edge around whatever the picture of the same object shows. It is drawn once, and anew when the picture shows
/// something else or has another size.
/// </summary>
public sealed class KTROutlineEffect : Component, ILateFrame
{
    const float MAX_OUTLINE_TEXTURE_SIZE = 1024;
    const float PERCENTAGE_THRESHOLD_FOR_IMMEDIATE_WORLD_SIZE_RERENDER = 0.5f;
    const int NUM_FRAMES_BEFORE_DELAYED_WORLD_SIZE_RERENDER = 15;

    // In pixels: what moves is never measured twice alike.
    const float LeastChange = 0.01f;

    /// <summary>Tints the band, also while it is shown.</summary>
    public Color outlineColor = Color.White;
    public bool multiplyColorWithTargetColor = true;

    /// <summary>How wide the band is, and how much farther its soft edge goes, in the picture's own units.</summary>
    public float solidOutlineSize = 25, blurryOutlineExtraSize = 25;

    /// <summary>The band ends within the picture over so many texels, and so far from its edge: by a part of that length, and some texels.</summary>
    public float cutoutFadeWidthTexels = 2, cutoutInsetPercent = 0.75f, cutoutInsetExtraTexels;

    /// <summary>Lets the band cover the picture.</summary>
    public bool cutoutDisable;

    Picture target = null!, outline = null!;
    EngineObject? drawnFor;
    // On the screen, in pixels.
    Vector2 drawnSize, size;
    long resizedAt;

    protected override void OnCreated()
    {
        target = Get<Picture>()!;
        // The first child is drawn right after the picture, below all that stands on it.
        var band = SceneObject.ForInterface("Outline", Object);
        band.ChildIndex = 0;
        band.Add<LayoutElement>(static size => size.IsIgnored = true);
        outline = band.Add<Picture>(static picture => (picture.TakesHits, picture.Enabled) = (false, false));
    }

    protected override void OnDisabled() => CleanupOutline();

    protected override void OnDestroyed()
    {
        if (outline.Exists()) outline.Object.Destroy();
    }

    void ILateFrame.LateFrame()
    {
        if (target.Enabled && target.Canvas.Exists())
        {
            Measure(target.Canvas.Camera);
            EngineObject? shown = target.Sprite.Exists() ? target.Sprite : target.Texture;
            if (shown != drawnFor || IsOutgrown) RenderOutline(shown);
        }
        outline.Enabled = target.Enabled && outline.Texture.Exists();
        outline.Color = multiplyColorWithTargetColor ? outlineColor * target.Color : outlineColor;
    }

    /// <summary>While a picture grows, its last outline grows with it, unless that would look coarse.</summary>
    bool IsOutgrown => Vector2.Distance(size, drawnSize) is var change && change > LeastChange
        && (change > drawnSize.Length() * PERCENTAGE_THRESHOLD_FOR_IMMEDIATE_WORLD_SIZE_RERENDER || Clock.Frame - resizedAt > NUM_FRAMES_BEFORE_DELAYED_WORLD_SIZE_RERENDER);

    void Measure(Camera? camera)
    {
        var now = (camera is null ? Rect.GetWorldSpaceRect() : Rect.GetScreenSpaceRect(camera)).Size;
        if (Vector2.Distance(now, size) > LeastChange) (size, resizedAt) = (now, Clock.Frame);
    }

    void RenderOutline(EngineObject? shown)
    {
        CleanupOutline();
        // Whatever comes of it: a picture without an outline is not tried again in every frame.
        (drawnFor, drawnSize) = (shown, size);
        var margin = solidOutlineSize + blurryOutlineExtraSize;
        if (!shown.Exists() || margin <= 0 || size.X <= 0 || size.Y <= 0) return;

        // Drawn as large as it is seen, it costs a frame no more than any other picture.
        var wanted = Rect.Size + new Vector2(2 * margin);
        var density = MathF.Min(size.X / Rect.Size.X, MAX_OUTLINE_TEXTURE_SIZE / wanted.X);
        var drawn = new RenderTexture((int)MathF.Ceiling(wanted.X * density), (int)MathF.Ceiling(wanted.Y * density));
        var area = new Rect(Rect.Area.Center - drawn.Size / density / 2, drawn.Size / density);
        drawn.Clear(Color.Clear);
        target.DrawInto(drawn, area);
        var shape = new Texture(0, 0);
        shape.CopyFrom(drawn);
        drawn.DestroyNow();
        outline.Texture = new Halo(solidOutlineSize * density, blurryOutlineExtraSize * density)
        {
            CutFade = cutoutDisable ? null : cutoutFadeWidthTexels,
            CutInset = cutoutFadeWidthTexels * cutoutInsetPercent + cutoutInsetExtraTexels,
        }.Around(shape);
        var around = (area.Size - Rect.Size) / 2;
        outline.Rect.Fill(-around.X, -around.Y, -around.X, -around.Y);
    }

    void CleanupOutline()
    {
        outline.Texture.OrNull()?.DestroyNow();
        (outline.Texture, drawnFor) = (null, null);
    }
}
