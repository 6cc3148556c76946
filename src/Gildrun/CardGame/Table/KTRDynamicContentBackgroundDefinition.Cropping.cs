using Gildrun.Core;

namespace Gildrun.CardGame;

// Which part of the picture fills a window. Servers have square pictures, with room for every window.
public sealed partial class KTRDynamicContentBackgroundDefinition
{
    public enum BgScaleMode { Crop = 0, ScaleToFit = 1 }
    public enum BgRotationMode { DontRotate = 0, RotateInLandscape = 1 }
    public enum BgPortraitCropMode { Center = 0, Left = 1, Right = 2 }
    public enum BgLandscapeCropMode { Bottom = 0, Center = 1, Top = 2 }

    BgScaleMode scaleMode { get; init; }
    BgRotationMode rotationMode { get; init; }
    BgPortraitCropMode horizontalJustification { get; init; }
    BgLandscapeCropMode verticalJustification { get; init; }
    KTRDynamicContentJsonBgCropData portraitCrop { get; init; } = new();
    KTRDynamicContentJsonBgCropData landscapeCrop { get; init; } = new();

    /// <summary>It is drawn for the window as it is, and shown whole.</summary>
    public override Vector2 GetPictureSize(float width, float height) => new(width, height);

    public override void ReadAhead() { }

    protected override Texture? Draw(string assetName, int width, int height)
    {
        if (assetName == resourceName) MarkAsViewed();
        var isTurned = rotationMode == BgRotationMode.RotateInLandscape && width > height;
        var area = isTurned ? new Vector2(height, width) : new(width, height);
        var part = GetUVRectForBackgroundAspectRatio(area.X / area.Y);
        var whole = area / part.Size;
        if (Load(assetName, whole) is not { } picture) return null;

        var fromMiddle = (new Vector2(0.5f) - part.Center) * whole;
        if (isTurned) fromMiddle = new(fromMiddle.Y, -fromMiddle.X);
        var size = scaleMode == BgScaleMode.ScaleToFit ? whole : Cover(whole, picture.Size);
        var drawn = Photo.Place(picture, width, height, new Vector2(width, height) / 2 + fromMiddle, size, isTurned ? -90 : 0, Color.Black);
        picture.DestroyNow();
        return drawn;
    }

    Texture? Load(string assetName, Vector2 size)
    {
        var path = imageCache.GetFilepathForUrl(assetName);
        if (Photo.LoadToCover(path, size) is { } picture) return picture;
        if (!Photo.IsReadable(path)) return null;

        // Damaged since it came. Until it has come again, the small picture is better than none.
        KTRFileSaveLoad.Delete([path]);
        MainThread.Post(() => imageCache.CacheImage(assetName));
        return assetName == resourceName ? Load(miniAsset, size) : null;
    }

    /// <summary>What an area of these proportions shows of the picture, in fractions.</summary>
    internal Rect GetUVRectForBackgroundAspectRatio(float aspectRatio)
    {
        if (scaleMode == BgScaleMode.ScaleToFit) return new(0, 0, 1, 1);

        var (crop, size) = aspectRatio > 1 ? (landscapeCrop, new Vector2(1, 1 / aspectRatio)) : (portraitCrop, new(aspectRatio, 1));
        size = Vector2.Min(size / new Vector2(crop.xScale, crop.yScale), Vector2.One);
        var free = Vector2.One - size;
        var corner = free * new Vector2(crop.xOffset + GetPortraitCropOffset(), crop.yOffset + GetLandscapeCropOffset());
        // Beyond its edges there is no picture.
        return new(Vector2.Clamp(corner, Vector2.Zero, free), size);
    }

    float GetPortraitCropOffset() => horizontalJustification switch { BgPortraitCropMode.Left => 0, BgPortraitCropMode.Right => 1, _ => 0.5f };
    float GetLandscapeCropOffset() => verticalJustification switch { BgLandscapeCropMode.Center => 0.5f, BgLandscapeCropMode.Top => 1, _ => 0 };

    /// <summary>A picture that is not square loses its ends rather than its proportions.</summary>
    static Vector2 Cover(Vector2 area, Vector2 picture) => picture * MathF.Max(area.X / picture.X, area.Y / picture.Y);
}
