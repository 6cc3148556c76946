/*
 * Checks how photo files are read: turned upright, shrunk to a limit, refused when damaged and
 * converted to the usual colors. xUnit builds a new object for each case, so each one gets its own
 * temporary file, deleted in Dispose. The tests write made-up bytes into it, mostly from Jpeg,
 * load them through Photo, and copy the result into a 1 by 1 Texture, which takes on its size,
 * where pixels are to be looked at.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class PhotoTests : IDisposable
{
    readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    // Where the red upper left corner of the file belongs, by the number that cameras write.
    [Theory]
    [InlineData(1, 80, 40, 0, 1)]
    [InlineData(2, 80, 40, 1, 1)]
    [InlineData(3, 80, 40, 1, 0)]
    [InlineData(4, 80, 40, 0, 0)]
    [InlineData(5, 40, 80, 0, 1)]
    [InlineData(6, 40, 80, 1, 1)]
    [InlineData(7, 40, 80, 1, 0)]
    [InlineData(8, 40, 80, 0, 0)]
    public void A_photo_stands_upright_however_the_camera_was_held(byte origin, int width, int height, int right, int top)
    {
        File.WriteAllBytes(file, Jpeg(80, 40, origin));
        var photo = new Texture(1, 1);
        photo.CopyFrom(Photo.Load(file, 1000)!);

        Assert.Equal(new Vector2(width, height), photo.Size);
        // Row 0 is the lowest, so the top is at height - 5. Four pixels in from the edges is well
        // inside the red quarter, where JPEG has not mixed it with white.
        var corner = photo.GetPixel(right == 0 ? 4 : width - 5, top == 0 ? 4 : height - 5);
        Assert.True(corner is { R: > 0.9f, G: < 0.1f });
    }

    [Fact]
    public void Large_photos_get_smaller_and_damaged_ones_are_none()
    {
        File.WriteAllBytes(file, Jpeg(3000, 1500));
        Assert.InRange(Photo.Load(file, 400)!.Width, 300, 400);
        File.WriteAllBytes(file, Jpeg(3000, 1500, origin: 6));
        // Upright, the photo is 1500 by 3000. To cover 300 by 200 it needs the larger scale, 300 /
        // 1500 = 0.2, which gives 300 by 600.
        Assert.Equal(new Vector2(300, 600), Photo.LoadToCover(file, new(300, 200))!.Size);

        File.WriteAllBytes(file, Jpeg(3000, 1500)[..9000]);
        Assert.Null(Photo.Load(file, 400));
        File.WriteAllText(file, "no photo");
        Assert.Null(Photo.Load(file, 400));
        File.WriteAllText(file, "");
        Assert.Null(Photo.Load(file, 400));
        Assert.Null(Photo.Load(Path.GetTempPath(), 400));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_photo_without_its_end_is_not_readable(bool isPng)
    {
        var whole = isPng ? SKImage.FromEncodedData(Jpeg(400, 200)).Encode(SKEncodedImageFormat.Png, 100).ToArray() : Jpeg(400, 200);
        File.WriteAllBytes(file, [.. whole, 0, 0]);
        Assert.True(Photo.IsReadable(file));

        // Twelve bytes are exactly the closing chunk of a PNG, so its pixels are still whole here
        // and only the end is missing.
        File.WriteAllBytes(file, whole[..^12]);
        Assert.False(Photo.IsReadable(file));
    }

    [Fact]
    public void Colors_that_only_newer_screens_show_become_the_nearest_usual_ones()
    {
        using var wide = SKColorSpace.CreateRgb(SKColorSpaceTransferFn.Srgb, SKColorSpaceXyz.DisplayP3);
        using var picture = new SKBitmap(new SKImageInfo(8, 8, SKColorType.Rgba8888, SKAlphaType.Opaque, wide));
        picture.SetPixel(4, 3, new(200, 150, 130));
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
        var photo = new Texture(1, 1);
        photo.CopyFrom(Photo.Load(file, 1000)!);

        // Row 3 from the top is row 4 from below. Unconverted, the red would read 200 / 255 =
        // 0.78; the same color in sRGB has about 0.82.
        Assert.InRange(photo.GetPixel(4, 4).R, 0.8f, 0.86f);
    }

    /// <summary>White with a red upper left quarter.</summary>
    static byte[] Jpeg(int width, int height, byte origin = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var red = new SKPaint { Color = SKColors.Red };
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.DrawRect(0, 0, width / 2, height / 2, red);
        using var picture = surface.Snapshot();
        using var jpeg = picture.Encode(SKEncodedImageFormat.Jpeg, 90);
        var bytes = jpeg.ToArray();
        // Right behind the mark that begins the file: "Exif", big-endian, one entry.
        byte[] note = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, origin, 0, 0, 0, 0, 0, 0];
        return [.. bytes[..2], .. note, .. bytes[2..]];
    }
}
