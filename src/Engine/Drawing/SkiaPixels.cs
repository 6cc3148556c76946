using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The one place where pictures change their form: outside of it pixels run from the bottom row up with straight
/// alpha, inside of Skia from the top row down and premultiplied.
/// </summary>
static class SkiaPixels
{
    // In this order, and only if the canvas has it, too, a processor lays one picture over another ten times as fast.
    static readonly SKColorType native = SKImageInfo.PlatformColorType;

    public static bool IsBlueFirst => native == SKColorType.Bgra8888;

    public static SKImageInfo NativeInfo(int width, int height) => new(width, height, native, SKAlphaType.Premul);

    static SKImageInfo StraightInfo(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKImage ToImage(ReadOnlySpan<byte> pixels, int width, int height, TextureFormat format) =>
        Read(pixels, width, height, format, source => MakeImage(width, height, target => source.ReadPixels(target)));

    /// <summary>An image whose pixels are filled in by the caller.</summary>
    public static SKImage MakeImage(int width, int height, Action<SKPixmap> fill)
    {
        var info = NativeInfo(width, height);
        using var data = SKData.Create(info.BytesSize);
        using var target = new SKPixmap(info, data.Data);
        fill(target);
        // What is known to be opaque is drawn without a look at what lies behind.
        return SKImage.FromPixels(target.ComputeIsOpaque() ? info.WithAlphaType(SKAlphaType.Opaque) : info, data, info.RowBytes);
    }

    public static unsafe byte[] FromImage(SKImage image, TextureFormat format)
    {
        var pixels = new byte[image.Width * image.Height * 4];
        fixed (byte* target = pixels)
            image.ReadPixels(StraightInfo(image.Width, image.Height), (nint)target, image.Width * 4, 0, 0);
        FlipRows(pixels, image.Width * 4);
        return format == TextureFormat.Rgb24 ? Narrowed(pixels) : pixels;
    }

    /// <summary>The picture in a PNG or JPEG file, or null.</summary>
    public static SKImage? ReadImage(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;

        var isWhole = false;
        var image = MakeImage(codec.Info.Width, codec.Info.Height, target => isWhole = codec.GetPixels(target.Info, target.GetPixels()) == SKCodecResult.Success);
        if (isWhole) return image;

        image.Dispose();
        return null;
    }

    /// <summary>The pixels of a PNG or JPEG file, or null, also when it is too large for a texture.</summary>
    public static unsafe byte[]? Decode(ReadOnlySpan<byte> file, out int width, out int height)
    {
        width = height = 0;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > Texture.MaxSize) return null;

        var info = StraightInfo(codec.Info.Width, codec.Info.Height);
        var pixels = new byte[info.BytesSize];
        fixed (byte* target = pixels)
            if (codec.GetPixels(info, (nint)target) != SKCodecResult.Success) return null;

        FlipRows(pixels, info.RowBytes);
        (width, height) = (info.Width, info.Height);
        return pixels;
    }

    public static byte[] EncodePng(ReadOnlySpan<byte> pixels, int width, int height, TextureFormat format) => Read(pixels, width, height, format, EncodePng);

    public static byte[] EncodePng(SKImage image)
    {
        using var pixels = image.PeekPixels();
        return EncodePng(pixels);
    }

    public static byte[] EncodeJpeg(SKImage image)
    {
        const int quality = 92;
        using var jpeg = image.Encode(SKEncodedImageFormat.Jpeg, quality);
        return jpeg.ToArray();
    }

    /// <summary>Lends the pixels of a texture to Skia, which counts rows from above.</summary>
    static unsafe T Read<T>(ReadOnlySpan<byte> pixels, int width, int height, TextureFormat format, Func<SKPixmap, T> read)
    {
        var flipped = format == TextureFormat.Rgb24 ? Widened(pixels) : pixels.ToArray();
        FlipRows(flipped, width * 4);
        fixed (byte* straight = flipped)
        {
            using var source = new SKPixmap(StraightInfo(width, height), (nint)straight);
            return read(source);
        }
    }

    // What stays on this machine need not be as small as can be, which would take four times as long.
    static byte[] EncodePng(SKPixmap pixels)
    {
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1));
        return png!.ToArray();
    }

    static void FlipRows(Span<byte> pixels, int rowLength)
    {
        Span<byte> kept = new byte[rowLength];
        for (int low = 0, high = pixels.Length - rowLength; low < high; low += rowLength, high -= rowLength)
        {
            pixels.Slice(low, rowLength).CopyTo(kept);
            pixels.Slice(high, rowLength).CopyTo(pixels[low..]);
            kept.CopyTo(pixels[high..]);
        }
    }

    static byte[] Widened(ReadOnlySpan<byte> rgb)
    {
        var rgba = new byte[rgb.Length / 3 * 4];
        for (int from = 0, to = 0; from < rgb.Length; from += 3, to += 4)
        {
            rgb.Slice(from, 3).CopyTo(rgba.AsSpan(to));
            rgba[to + 3] = 255;
        }
        return rgba;
    }

    public static byte[] Narrowed(ReadOnlySpan<byte> rgba)
    {
        var rgb = new byte[rgba.Length / 4 * 3];
        for (int from = 0, to = 0; from < rgba.Length; from += 4, to += 3) rgba.Slice(from, 3).CopyTo(rgb.AsSpan(to));
        return rgb;
    }
}
