using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that can be drawn into.</summary>
public sealed class RenderTexture : Texture
{
    static readonly Painter painter = new();

    readonly SKSurface surface;

    public RenderTexture(int width, int height) : this(SKSurface.Create(SkiaPixels.NativeInfo(width, height))) { }

    RenderTexture(SKSurface surface) : base(surface.Snapshot()) => this.surface = surface;

    /// <summary>What the window would show now. Belongs to whoever asks.</summary>
    public static RenderTexture OfWindow()
    {
        var picture = new RenderTexture(Program.Screen.Width, Program.Screen.Height);
        DrawList.Draw(picture.Canvas);
        return picture;
    }

    public void Clear(Color color) => Canvas.Clear(color.ToSkia());

    /// <summary>Draws another texture through a material into an area of pixels, counted from the lower left.</summary>
    /// <param name="part">What is shown of it, in fractions; all of it if there is none.</param>
    public void Draw(Texture texture, Rect area, Material? material = null, Rect? part = null)
    {
        painter.Begin(Canvas, Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, Height, 0));
        painter.Quad(
            [new(area.Min, 0), new(area.Left, area.Top, 0), new(area.Max, 0), new(area.Right, area.Bottom, 0)],
            part ?? new(0, 0, 1, 1), texture, material, Color.White);
        painter.End();
    }

    /// <summary>Draws a part of vector art, given in fractions from its lower left, into an area of pixels.</summary>
    public void Draw(VectorArt art, Rect area, Rect part, float alpha = 1)
    {
        var canvas = Canvas;
        canvas.Save();
        canvas.ClipRect(new(area.Left, Height - area.Top, area.Right, Height - area.Bottom));
        canvas.Translate(area.Left, Height - area.Top);
        canvas.Scale(area.Width / (part.Width * art.Width), area.Height / (part.Height * art.Height));
        canvas.Translate(-part.Left * art.Width, (part.Top - 1) * art.Height);
        art.Draw(canvas, alpha);
        canvas.Restore();
    }

    /// <summary>Lets somebody draw the world, which lies on the texture as the matrix says.</summary>
    internal void Draw(in Matrix4x4 worldToPixels, Action<Painter> draw)
    {
        painter.Begin(Canvas, worldToPixels);
        draw(painter);
        painter.End();
    }

    /// <summary>To be asked for anew before each drawing.</summary>
    internal SKCanvas Canvas
    {
        get
        {
            // While an image of the surface lives, Skia would copy all pixels before changing one.
            SetImage(null);
            return surface.Canvas;
        }
    }

    private protected override SKImage MakeImage() => surface.Snapshot();

    protected override void OnFreed()
    {
        base.OnFreed();
        surface.Dispose();
    }
}
