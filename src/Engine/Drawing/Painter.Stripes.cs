using System.Numerics;
using Engine.Maths;
using Engine.Program;
using SkiaSharp;

namespace Engine.Drawing;

// Slanting stripes that run to the right, over what is drawn between two calls and nowhere else.
public sealed unsafe partial class Painter
{
    // In heights of the picture: from one stripe to the next, and their way in a second.
    const float StripeDistance = 1.4f;
    const float StripeSpeed = 2;

    // Soft edges, so that they don't show steps.
    static readonly SKShader stripes = SKShader.CreateLinearGradient(new(0, 0), new(StripeDistance * 0.8f, StripeDistance * 0.4f),
        [SKColors.White, SKColors.White, SKColors.Transparent, SKColors.Transparent, SKColors.White], [0, 0.46f, 0.5f, 0.96f, 1], SKShaderTileMode.Repeat);

    readonly SKPaint stripePaint = new() { Shader = stripes, BlendMode = SKBlendMode.SrcATop };

    internal void BeginStripes(Rect area, in Matrix4x4 toWorld)
    {
        clips.Add(Lend(toWorld).SaveLayer(new(area.Left, -area.Top, area.Right, -area.Bottom), null));
        TakeBack();
    }

    internal void EndStripes(Rect area, in Matrix4x4 toWorld, float alpha)
    {
        var way = (float)(Clock.Time * StripeSpeed % StripeDistance);
        var target = Lend(toWorld);
        target.Translate(area.Left, -area.Top);
        target.Scale(area.Height);
        target.Translate(way, 0);
        stripePaint.ColorF = new(1, 1, 1, alpha);
        target.DrawRect(-way, 0, area.Width / area.Height, 1, stripePaint);
        TakeBack();
        PopClip();
        Redraw.Request();
    }
}
