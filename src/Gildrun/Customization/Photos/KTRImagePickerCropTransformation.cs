namespace Gildrun.Customization;

/// <summary>Which part of a photo fills a frame. Lengths are parts of the frame's width and height, so it holds for frames of any size.</summary>
/// <param name="scale">The size of the photo before it is turned.</param>
/// <param name="rotation">In degrees, with the clock.</param>
/// <param name="offset">From the middle of the photo to that of the frame.</param>
public readonly record struct KTRImagePickerCropTransformation(Vector2 scale, float rotation = 0, Vector2 offset = default)
{
    /// <summary>As small as can be for a photo that leaves no part of the frame free.</summary>
    public static KTRImagePickerCropTransformation GetBestFitCropTransformation(Vector2 frame, Vector2 image)
    {
        var parts = image / frame;
        return new(parts / MathF.Min(parts.X, parts.Y));
    }

    public Vector2 SizeIn(Vector2 frame) => scale * frame;

    /// <summary>From the lower left of the frame.</summary>
    public Vector2 MiddleIn(Vector2 frame) => (new Vector2(0.5f) - offset) * frame;
}
