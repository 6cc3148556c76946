/*
 * Checks what goes into a Texture and comes out again: raw pixels, PNG, drawing into a
 * RenderTexture, vector art and uploads. Results that live elsewhere are copied into a 1 by 1
 * texture first, which takes on their size and lets GetPixel read them. Row 0 is the lowest one
 * throughout.
 */
namespace Engine.Tests.Drawing;

public sealed class TextureTests
{
    // Three by two pixels, no two alike, some half transparent: any flip, turn or darkening shows.
    static readonly byte[] Pixels =
    [
        255, 0, 0, 255, /**/ 0, 255, 0, 128, /**/ 0, 0, 255, 255,
        255, 255, 255, 128, /**/ 0, 0, 0, 0, /**/ 200, 100, 50, 255,
    ];

    [Fact]
    public void A_picture_survives_png_and_drawing_pixel_by_pixel()
    {
        var picture = new Texture(3, 2);
        Pixels.CopyTo(picture.Pixels);
        Assert.Equal(new Color(1, 0, 0), picture.GetPixel(0, 0));

        var decoded = new Texture(1, 1);
        Assert.True(decoded.Decode(picture.EncodePng()));
        Assert.Equal(Pixels, decoded.Pixels.ToArray());

        var target = new RenderTexture(4, 3);
        target.Clear(Color.Clear);
        // One pixel off the corner, so that the left column and the lowest row must stay clear and
        // a shifted picture is noticed.
        target.Draw(decoded, new(1, 1, 3, 2), new Material(ShaderProgram.AtlasCopy));
        var read = new Texture(1, 1);
        read.CopyFrom(target);

        Assert.Equal((4, 3), (read.Width, read.Height));
        for (var y = 0; y < 2; y++)
            for (var x = 0; x < 3; x++) Assert.Equal(decoded.GetPixel(x, y), read.GetPixel(x + 1, y + 1));
        Assert.Equal(Color.Clear, read.GetPixel(0, 0));
    }

    /// <summary>
    /// A zero leaves that side to the art: with both zero it is the stated 40 by 20, and a height
    /// of 30 alone gives a width of 60. The red fills only the upper half, so the lowest row stays
    /// clear.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 40, 20)]
    [InlineData(20, 0, 20, 10)]
    [InlineData(0, 30, 60, 30)]
    [InlineData(0, 1000, 2000, 1000)] // so large that it is drawn in strips
    public void Vector_art_is_drawn_at_its_stated_size_or_a_chosen_one(int width, int height, int drawnWidth, int drawnHeight)
    {
        var file = """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20" viewBox="0 0 4 2"><rect width="4" height="1" fill="#f00"/></svg>"""u8;
        var art = new Texture(1, 1);
        art.CopyFrom(Texture.FromSvg(file, width, height));

        Assert.Equal((drawnWidth, drawnHeight), (art.Width, art.Height));
        Assert.Equal(new Color(1, 0, 0), art.GetPixel(0, art.Height - 1));
        Assert.Equal(Color.Clear, art.GetPixel(0, 0));
    }

    [Fact]
    public void A_texture_without_a_readable_copy_says_so()
    {
        var picture = new Texture(2, 2, TextureFormat.Rgb24);
        // Rgb24 has no room for alpha, so the 0.5 is lost and the pixel comes back opaque.
        picture.SetPixel(1, 1, new(0, 0, 1, 0.5f));
        Assert.Equal(new Color(0, 0, 1), picture.GetPixel(1, 1));

        picture.Upload(dropCopy: true);

        Assert.False(picture.IsReadable);
        Assert.Throws<InvalidOperationException>(() => picture.GetPixel(1, 1));
    }

    [Fact]
    public void A_file_that_is_no_picture_changes_nothing()
    {
        var texture = new Texture(2, 1);
        Assert.False(texture.Decode("no picture"u8));
        Assert.Equal(2, texture.Width);
    }
}
