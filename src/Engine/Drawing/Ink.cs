using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The paint of the next call, set to what a material and a colour ask for.</summary>
sealed unsafe class Ink
{
    readonly SKPaint paint = new();
    nint filter;

    public nint Handle => paint.Handle;

    /// <summary>Whether a picture's own colours are kept, apart from its opacity.</summary>
    public static bool KeepsColors(Color color) => color is { R: >= 1, G: >= 1, B: >= 1 };

    /// <summary>For pictures and triangles of one colour; white leaves the colours to the vertices.</summary>
    public void Take(Material? material, Color color, nint shader, bool smoothEdges)
    {
        paint.BlendMode = material?.Program.Blend ?? SKBlendMode.SrcOver;
        paint.IsAntialias = smoothEdges;
        paint.ColorF = new(1, 1, 1, Math.Clamp(color.A, 0, 1));
        Skia.SetShader(paint.Handle, shader);
        if (material?.Program == ShaderProgram.Flash) SetFilter(FlashFilter(material, color));
        else SetFilter(KeepsColors(color) ? 0 : Skia.MakeFilter(ToBytes(color.WithAlpha(1)), SKBlendMode.Modulate));
    }

    /// <summary>For areas without a picture.</summary>
    public void Take(Material? material, Color color)
    {
        Take(material, Color.White, shader: 0, smoothEdges: false);
        paint.ColorF = new(color.R, color.G, color.B, Math.Clamp(color.A, 0, 1));
    }

    public static uint ToBytes(Color color)
    {
        var bytes = Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.W << 24 | (uint)bytes.X << 16 | (uint)bytes.Y << 8 | (uint)bytes.Z;
    }

    // The filter sees straight colours, so what it adds stays within the picture's outline.
    static nint FlashFilter(Material material, Color color)
    {
        var tint = material.GetColor(ShaderProgram.FlashTint) * color;
        var added = material.GetColor(ShaderProgram.FlashAdd);
        var matrix = stackalloc float[20]
        {
            tint.R, 0, 0, 0, added.R,
            0, tint.G, 0, 0, added.G,
            0, 0, tint.B, 0, added.B,
            0, 0, 0, material.GetColor(ShaderProgram.FlashTint).A, 0,
        };
        return Skia.MakeFilter(matrix);
    }

    void SetFilter(nint next)
    {
        if (next == 0 && filter == 0) return;

        Skia.SetFilter(paint.Handle, next);
        if (filter != 0) Skia.FreeFilter(filter);
        filter = next;
    }
}
