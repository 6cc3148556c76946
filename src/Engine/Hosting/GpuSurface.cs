using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class GpuSurface : WindowSurface
{
    const uint Rgba8 = 0x8058, RendererName = 0x1F01;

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

    /// <summary>Null where there is no usable OpenGL, or drawing into memory costs less.</summary>
    public static GpuSurface? TryCreate(SDL_Window* window)
    {
        if (!SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_OPENGL)) return null;

        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;

        if (CostsMoreThanMemory())
        {
            SDL_GL_DestroyContext(context);
            // SDL would take the same OpenGL to show what was drawn.
            SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software"u8);
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
            return null;
        }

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

    // What the window still shows was used up to then.
    public override void FreeUnused(double sinceLastPicture) =>
        skia.PurgeUnusedResources(Math.Max(MillisecondsToKeep, (long)(sinceLastPicture * 1000) + 100));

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
    }

    /// <summary>
    /// Without a graphics card, Mesa does its work on all cores, with four times the processor time that Skia takes alone. Only X11
    /// shows what lies in memory without OpenGL. LIBGL_ALWAYS_SOFTWARE=1, by which Mesa is told to do so, keeps OpenGL where there is
    /// no card to try it on.
    /// </summary>
    static bool CostsMoreThanMemory()
    {
        if (SDL_GetCurrentVideoDriver() != "x11" || Environment.GetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE") == "1") return false;

        var glGetString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        var card = glGetString is null ? null : Marshal.PtrToStringUTF8((nint)glGetString(RendererName));
        return card is not null && (card.Contains("llvmpipe") || card.Contains("softpipe"));
    }

    void Release()
    {
        surface?.Dispose();
        target?.Dispose();
    }
}
