using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class GpuSurface : WindowSurface
{
    const uint Rgba8 = 0x8058;

    // Of pictures that nothing shows any more, Skia would keep a quarter of a gigabyte.
    const int MillisecondsToKeep = 10_000;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    GpuSurface(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
    }

    /// <summary>Null where there is no usable OpenGL.</summary>
    public static GpuSurface? TryCreate(SDL_Window* window)
    {
        if (!SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_OPENGL)) return null;

        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;

        SDL_GL_SetSwapInterval(1);
        using var functions = GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } skia) return new(window, context, skia);

        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Dispose()
    {
        Release();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    protected override SKSurface Prepare(int width, int height)
    {
        if (surface is not null && target!.Width == width && target.Height == height) return surface;

        Release();
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        return surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    protected override SKSurface MakeAside(SKImageInfo info) => SKSurface.Create(skia, budgeted: true, info.WithColorType(SKColorType.Rgba8888));

    protected override void Show()
    {
        skia.Flush();
        SDL_GL_SwapWindow(window);
        skia.PurgeUnusedResources(MillisecondsToKeep);
    }

    void Release()
    {
        surface?.Dispose();
        target?.Dispose();
    }
}
