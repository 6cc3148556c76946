/*
 * Draws the halo of a white square into an empty target and reads the alpha of the ten pixels left
 * of it, as digits from 0 to 9. A solid width of 4 fills pixels 6 to 9.
 */
namespace Engine.Tests.Drawing;

public sealed class HaloTests
{
    [Theory]
    [InlineData(4, 0, "0 0 0 0 0 0 9 9 9 9")]
    [InlineData(4, 4, "0 0 0 0 1 3 5 7 8 8")]
    [InlineData(0, 0, "0 0 0 0 0 0 0 0 0 0")]
    public void A_band_leads_from_a_shape_outwards_and_leaves_its_inside_free(float solid, float fading, string expected)
    {
        // The shape begins at 10.
        var shape = new Texture(40, 40);
        for (var y = 10; y < 30; y++)
            for (var x = 10; x < 30; x++) shape.SetPixel(x, y, Color.White);

        var band = new RenderTexture(40, 40);
        band.Clear(Color.Clear);
        band.Draw(new Halo(solid, fading).Around(shape), new(0, 0, 40, 40));
        var drawn = new Texture(0, 0);
        drawn.CopyFrom(band);
        // The extra 0.01 keeps a full alpha from being cut down to 8 by rounding.
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 10).Select(x => (int)(drawn.GetPixel(x, 20).A * 9.01f))));
        Assert.Equal(0, drawn.GetPixel(20, 20).A);
    }
}
