using System.Numerics;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Everything that can be seen, and the cameras that look at it.</summary>
static class DrawList
{
    static readonly Painter painter = new();
    static readonly List<Camera> cameras = [];
    static readonly List<IDrawn> drawn = [];
    static readonly List<IDrawn> seen = [];

    public static int ScreenWidth { get; set; } = 1280;
    public static int ScreenHeight { get; set; } = 800;

    public static void Add(Camera camera) => cameras.Add(camera);
    public static void Remove(Camera camera) => cameras.Remove(camera);
    public static void Add(IDrawn thing) => drawn.Add(thing);
    public static void Remove(IDrawn thing) => drawn.Remove(thing);

    /// <summary>Draws one frame: all cameras by their depth, then what lies over them.</summary>
    public static void Draw(SKCanvas screen)
    {
        cameras.Sort((a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var camera in cameras) Draw(camera, camera.Target?.Canvas ?? screen);

        var pixels = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, ScreenHeight, 0);
        painter.Begin(screen, pixels);
        foreach (var thing in drawn)
            if (thing.IsOverlay) thing.Draw(painter);
        painter.End();
    }

    public static void Draw(Camera camera, SKCanvas canvas)
    {
        if (camera.Clear == CameraClear.Color)
        {
            var color = camera.ClearColor;
            canvas.Clear(new SKColorF(color.R, color.G, color.B, color.A));
        }
        TreeOrder.Refresh();
        seen.Clear();
        foreach (var thing in drawn)
            if (!thing.IsOverlay && (camera.Layers >> thing.Object.Layer & 1) != 0) seen.Add(thing);
        seen.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order)
            : Distance(a) != Distance(b) ? Distance(b).CompareTo(Distance(a))
            : a.Object.OrderInTree.CompareTo(b.Object.OrderInTree));

        painter.Begin(canvas, camera.WorldToPixels);
        foreach (var thing in seen) thing.Draw(painter);
        painter.End();
        camera.Target?.Changed();
    }

    static float Distance(IDrawn thing) => thing.Object.Transform.Position.Z + thing.DepthBias;
}
