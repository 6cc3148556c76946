using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Draws a band with a soft edge around whatever the picture of the same object shows. It is drawn once, and anew when the picture shows
/// something else or has another size.
/// </summary>
public sealed class KTROutlineEffect : Component, ILateFrame, IRectListener
{
    const float MIN_OUTLINE_TEXELS_PER_PIXEL = 0.1f, MAX_OUTLINE_TEXELS_PER_PIXEL = 2, UsualTexelsPerPixel = 1.25f;
    const float MIN_OUTLINE_TEXTURE_SIZE = 64, MAX_OUTLINE_TEXTURE_SIZE = 1024;
    const float PERCENTAGE_THRESHOLD_FOR_IMMEDIATE_WORLD_SIZE_RERENDER = 0.5f;
    const int NUM_FRAMES_BEFORE_DELAYED_WORLD_SIZE_RERENDER = 15;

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
    Vector2 drawnSize;
    long? resizedAt;
    bool needsRendering;

    protected override void OnCreated()
    {
        target = Get<Picture>()!;
        // The first child is drawn right after the picture, below all that stands on it.
        var band = SceneObject.ForInterface("Outline", Object);
        band.ChildIndex = 0;
        band.Add<LayoutElement>(static size => size.IsIgnored = true);
        outline = band.Add<Picture>(static picture => (picture.TakesHits, picture.Enabled) = (false, false));
    }

    protected override void OnEnabled() => needsRendering = true;

    protected override void OnDisabled() => CleanupOutline();

    protected override void OnDestroyed()
    {
        if (outline.Exists()) outline.Object.Destroy();
    }

    void IRectListener.OnRectChanged()
    {
        var change = MathF.Abs(Rect.Size.Length() - drawnSize.Length());
        if (change > drawnSize.Length() * PERCENTAGE_THRESHOLD_FOR_IMMEDIATE_WORLD_SIZE_RERENDER) needsRendering = true;
        else resizedAt = Clock.Frame;
    }

    void ILateFrame.LateFrame()
    {
        EngineObject? shown = target.Sprite.Exists() ? target.Sprite : target.Texture;
        // While a picture grows, the last outline grows with it.
        needsRendering |= shown != drawnFor || Clock.Frame - resizedAt > NUM_FRAMES_BEFORE_DELAYED_WORLD_SIZE_RERENDER;
        if (needsRendering && target.Enabled) RenderOutline(shown);
        outline.Enabled = target.Enabled && outline.Texture.Exists();
        outline.Color = multiplyColorWithTargetColor ? outlineColor * target.Color : outlineColor;
    }

    void RenderOutline(EngineObject? shown)
    {
        CleanupOutline();
        // Whatever comes of it: a picture without an outline is not tried again in every frame.
        (needsRendering, resizedAt, drawnFor, drawnSize) = (false, null, shown, Rect.Size);
        var margin = solidOutlineSize + blurryOutlineExtraSize;
        if (!shown.Exists() || margin <= 0 || Rect.Size.X <= 0 || Rect.Size.Y <= 0) return;

        var area = new Rect(Rect.Area.Min - new Vector2(margin), Rect.Size + new Vector2(2 * margin));
        var density = TexelsPerUnit(area.Width);
        var drawn = new RenderTexture((int)MathF.Round(area.Width * density), (int)MathF.Round(area.Height * density));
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
        outline.Rect.Fill(-margin, -margin, -margin, -margin);
    }

    /// <summary>Those of the picture itself, unless that would be far too many for the screen, or too few.</summary>
    float TexelsPerUnit(float width)
    {
        var own = target.NativeSize / Rect.Size;
        var density = MathF.Max(own.X, own.Y);
        var seen = Object.GetInParents<Canvas>()?.Camera is { } camera ? Rect.GetScreenSpaceRect(camera) : Rect.GetWorldSpaceRect();
        var pixelsPerUnit = seen.Width / Rect.Size.X;
        if (density / pixelsPerUnit is < MIN_OUTLINE_TEXELS_PER_PIXEL or > MAX_OUTLINE_TEXELS_PER_PIXEL) density = UsualTexelsPerPixel * pixelsPerUnit;
        return Math.Clamp(density, MIN_OUTLINE_TEXTURE_SIZE / width, MAX_OUTLINE_TEXTURE_SIZE / width);
    }

    void CleanupOutline()
    {
        outline.Texture.OrNull()?.DestroyNow();
        outline.Texture = null;
    }
}
