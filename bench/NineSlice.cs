/*
 * Draws a sprite as nine quads between four lines each way, so that its corners keep their size
 * while the edges and the middle stretch to fill the area.
 */
namespace Bench;

/// <summary>A stretched button face, drawn the way the interface does it.</summary>
sealed class NineSlice : Renderer
{
    public Sprite Sprite = null!;
    public Rect Area;

    public override Bounds Bounds => default;

    public override void Draw(Painter painter)
    {
        Span<float> xs = [Area.Left, Area.Left + Sprite.Border.Left, Area.Right - Sprite.Border.Right, Area.Right];
        Span<float> ys = [Area.Bottom, Area.Bottom + Sprite.Border.Bottom, Area.Top - Sprite.Border.Top, Area.Top];
        var size = Sprite.Texture.Size;
        // The same lines as shares of the texture: a border of 12 on a width of 32 gives 0, 0.375,
        // 0.625 and 1.
        Span<float> us = [0, Sprite.Border.Left / size.X, 1 - Sprite.Border.Right / size.X, 1];
        Span<float> vs = [0, Sprite.Border.Bottom / size.Y, 1 - Sprite.Border.Top / size.Y, 1];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                painter.Quad([new(xs[x], ys[y], 0), new(xs[x], ys[y + 1], 0), new(xs[x + 1], ys[y + 1], 0), new(xs[x + 1], ys[y], 0)],
                    new(us[x], vs[y], us[x + 1] - us[x], vs[y + 1] - vs[y]), Sprite.Texture, null, Color);
    }
}
