using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that can be drawn into.</summary>
public sealed class RenderTexture : Texture
{
    readonly SKSurface surface;

    public RenderTexture(int width, int height) : this(SKSurface.Create(Drawing.Pixels.NativeInfo(width, height))) { }

    RenderTexture(SKSurface surface) : base(surface.Snapshot()) => this.surface = surface;

    public void Clear(Color color)
    {
        surface.Canvas.Clear(new SKColorF(color.R, color.G, color.B, color.A));
        Changed();
    }

    internal SKCanvas Canvas => surface.Canvas;

    /// <summary>To be called after drawing, so that users of the texture see it.</summary>
    internal void Changed() => SetImage(surface.Snapshot());

    protected override void OnFreed()
    {
        base.OnFreed();
        surface.Dispose();
    }
}
