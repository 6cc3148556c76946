using Engine.Drawing;
using SDL;
using SkiaSharp;

namespace Engine.Hosting;

/// <summary>Where the pictures of a window are drawn.</summary>
abstract unsafe class WindowSurface : IDisposable
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    SKSurface? aside;
    int windowWidth, windowHeight;

    /// <summary>On the graphics card where there is one, else by the processor. Null where the window can show neither.</summary>
    public static WindowSurface? For(SDL_Window* window) => GpuSurface.TryCreate(window) ?? (WindowSurface?)CpuSurface.TryCreate(window);

    /// <summary>A canvas of the picture's size. While the window has another one, the picture is stretched into it.</summary>
    public SKCanvas Begin(int width, int height, int newWindowWidth, int newWindowHeight)
    {
        (windowWidth, windowHeight) = (newWindowWidth, newWindowHeight);
        var window = Prepare(windowWidth, windowHeight);
        if (width == windowWidth && height == windowHeight) return window.Canvas;

        aside = MakeAside(SkiaPixels.NativeInfo(width, height));
        return aside.Canvas;
    }

    public void End()
    {
        if (aside is not null)
        {
            using var picture = aside.Snapshot();
            Prepare(windowWidth, windowHeight).Canvas.DrawImage(picture, SKRect.Create(windowWidth, windowHeight), smooth);
            aside.Dispose();
            aside = null;
        }
        Show();
    }

    public SKImage TakePicture()
    {
        var drawn = (aside ?? Prepare(windowWidth, windowHeight)).Snapshot();
        var inMemory = drawn.ToRasterImage();
        if (inMemory != drawn) drawn.Dispose();
        return inMemory;
    }

    /// <summary>Lets go of what no picture has needed for a while.</summary>
    /// <param name="sinceLastPicture">Seconds; what that one shows is kept.</param>
    public virtual void FreeUnused(double sinceLastPicture) { }

    public abstract void Dispose();

    /// <summary>The window's own surface in this size.</summary>
    protected abstract SKSurface Prepare(int width, int height);

    /// <summary>A surface for a picture that is not shown as it is.</summary>
    protected abstract SKSurface MakeAside(SKImageInfo info);
    protected abstract void Show();
}
