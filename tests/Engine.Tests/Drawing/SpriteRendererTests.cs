/*
 * Draws a part of a texture as a sprite and compares the row of pixels with letters.
 */
namespace Engine.Tests.Drawing;

public sealed class SpriteRendererTests
{
    [Theory]
    [InlineData(null, 0f, 0f, "RG...")]
    [InlineData(4f, 0f, 0f, "RRGG.")]
    [InlineData(4f, 0.5f, 2f, "RRGG.")]
    public void Lies_around_its_pivot_in_its_own_size_or_another(float? width, float pivot, float x, string seen)
    {
        var picture = new Picture(5, 1);
        // Point filtering keeps the stretched colors pure enough for letters. The blue pixel lies
        // outside the part, so a B would betray a wrong cutout.
        var texture = new Texture(3, 1) { Filter = TextureFilter.Point };
        texture.SetPixel(0, 0, new(0, 0, 1));
        texture.SetPixel(1, 0, new(1, 0, 0));
        texture.SetPixel(2, 0, new(0, 1, 0));
        var part = new Sprite(texture, new(1, 0, 2, 1), new(pivot, 0));
        new SceneObject("Sprite").Add<SpriteRenderer>(r =>
        {
            // With a pivot of 0.5 and a width of 4, the left edge lies at 2 - 0.5 * 4 = 0, so the
            // last case looks like the one before.
            r.Transform.LocalPosition = new(x, 0, 0);
            (r.Sprite, r.Size) = (part, width is { } wide ? new(wide, 1) : null);
        });

        Assert.Equal([seen], picture.Rows);
    }
}
