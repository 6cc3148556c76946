using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pictures from outside the program: of any size and format, turned as the camera was held, damaged or no pictures at all.</summary>
public static class Photo
{
    // Each takes four bytes while the photo is read. Cameras make larger ones, but in a format that can be read in a smaller size.
    const long MostPixels = 150_000_000;

    // That format comes in eighths of its size, and the nearest may be much too small. Asked for so much more, it lacks next to nothing.
    const float RoundingUp = 0.05f;

    // Some programs write a few bytes more behind the end of a picture.
    const int MostBehindEnd = 1024;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Whether there is a picture from its beginning to its end. It may still be damaged between them.</summary>
    public static bool IsReadable(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            using var codec = SKCodec.Create(file);
            return codec is not null && HasEnd(file, codec.EncodedFormat);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Reads a whole photo, upright and made smaller where a side is longer than this. Null when there is none, or only a
    /// part. Takes long; any thread may do it.
    /// </summary>
    public static Texture? Load(string path, int longestSide) => Load(path, size => longestSide / MathF.Max(size.X, size.Y));

    /// <summary>The same, but made smaller only as far as it still covers this size.</summary>
    public static Texture? LoadToCover(string path, Vector2 area) => Load(path, size => MathF.Max(area.X / size.X, area.Y / size.Y));

    /// <summary>Draws a file so large that it covers this size, and cuts off what is too much; null when it holds no picture.</summary>
    public static Texture? Cover(ReadOnlySpan<byte> file, int width, int height)
    {
        using var photo = SKImage.FromEncodedData(file);
        if (photo is null) return null;

        var scale = MathF.Max((float)width / photo.Width, (float)height / photo.Height);
        return Draw(photo, width, height, new Vector2(width, height) / 2, new Vector2(photo.Width, photo.Height) * scale);
    }

    /// <summary>
    /// Draws a picture once more, on a ground of this size: its middle in pixels from the lower left, its size, and its angle
    /// against the clock.
    /// </summary>
    public static Texture Place(Texture photo, int width, int height, Vector2 middle, Vector2 size, float angle, Color ground) =>
        Draw(photo.Image, width, height, middle, size, angle, ground);

    /// <summary>The largest circle that fits into the middle of a picture, with nothing around it.</summary>
    public static Texture CutRound(Texture photo)
    {
        var size = Math.Min(photo.Width, photo.Height);
        using var surface = SKSurface.Create(SkiaPixels.NativeInfo(size, size));
        using var circle = new SKRoundRect(new(0, 0, size, size), size / 2f);
        surface.Canvas.ClipRoundRect(circle, antialias: true);
        surface.Canvas.DrawImage(photo.Image, (size - photo.Width) / 2, (size - photo.Height) / 2, SKSamplingOptions.Default);
        return new(surface.Snapshot());
    }

    static bool HasEnd(FileStream file, SKEncodedImageFormat format)
    {
        var mark = format switch
        {
            SKEncodedImageFormat.Png => "IEND"u8,
            SKEncodedImageFormat.Jpeg => [0xFF, 0xD9],
            _ => [],
        };
        var end = new byte[Math.Min(MostBehindEnd, file.Length)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        return end.AsSpan().IndexOf(mark) >= 0;
    }

    static Texture? Load(string path, Func<Vector2, float> scaleFor)
    {
        try
        {
            using var file = File.OpenRead(path);
            using var codec = SKCodec.Create(file);
            return codec is null ? null : Load(codec, scaleFor);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or OutOfMemoryException)
        {
            return null;
        }
    }

    static Texture? Load(SKCodec codec, Func<Vector2, float> scaleFor)
    {
        var isOnItsSide = codec.EncodedOrigin >= SKEncodedOrigin.LeftTop;
        var stated = codec.Info;
        var scale = MathF.Min(1, scaleFor(isOnItsSide ? new(stated.Height, stated.Width) : new(stated.Width, stated.Height)));
        var read = codec.GetScaledDimensions(MathF.Min(1, scale + RoundingUp));
        if ((long)read.Width * read.Height > MostPixels) return null;

        // Phones take photos in more colours than are drawn here. Without being turned into these they would look pale.
        using var colors = SKColorSpace.CreateSrgb();
        using var whole = new SKBitmap();
        if (!whole.TryAllocPixels(SkiaPixels.NativeInfo(read.Width, read.Height).WithColorSpace(colors))) return null;
        if (codec.GetPixels(whole.Info, whole.GetPixels()) != SKCodecResult.Success) return null;

        whole.SetImmutable();
        using var photo = SKImage.FromBitmap(whole);
        var width = Math.Clamp((int)MathF.Round(stated.Width * scale), 1, read.Width);
        var height = Math.Clamp((int)MathF.Round(stated.Height * scale), 1, read.Height);
        if (isOnItsSide) (width, height) = (height, width);

        using var surface = SKSurface.Create(SkiaPixels.NativeInfo(width, height));
        surface.Canvas.Concat(Upright(codec.EncodedOrigin, width, height));
        surface.Canvas.DrawImage(photo, isOnItsSide ? new SKRect(0, 0, height, width) : new(0, 0, width, height), smooth);
        return new(surface.Snapshot());
    }

    static Texture Draw(SKImage photo, int width, int height, Vector2 middle, Vector2 size, float angle = 0, Color ground = default)
    {
        using var surface = SKSurface.Create(SkiaPixels.NativeInfo(width, height));
        var canvas = surface.Canvas;
        canvas.Clear(ground.ToSkia());
        canvas.Translate(middle.X, height - middle.Y);
        canvas.RotateDegrees(-angle);
        canvas.DrawImage(photo, SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y), smooth);
        return new(surface.Snapshot());
    }

    /// <summary>From the rows and columns of the file to an upright picture of this size. Where each begins is in the name.</summary>
    static SKMatrix Upright(SKEncodedOrigin origin, float width, float height) => origin switch
    {
        SKEncodedOrigin.TopRight => new(-1, 0, width, 0, 1, 0, 0, 0, 1),
        SKEncodedOrigin.BottomRight => new(-1, 0, width, 0, -1, height, 0, 0, 1),
        SKEncodedOrigin.BottomLeft => new(1, 0, 0, 0, -1, height, 0, 0, 1),
        SKEncodedOrigin.LeftTop => new(0, 1, 0, 1, 0, 0, 0, 0, 1),
        SKEncodedOrigin.RightTop => new(0, -1, width, 1, 0, 0, 0, 0, 1),
        SKEncodedOrigin.RightBottom => new(0, -1, width, -1, 0, height, 0, 0, 1),
        SKEncodedOrigin.LeftBottom => new(0, 1, 0, -1, 0, height, 0, 0, 1),
        _ => SKMatrix.Identity,
    };
}
