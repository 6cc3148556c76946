/*
 * Opens an OpenGL window, wraps its framebuffer in a Skia surface and shows one green frame, so
 * that the life of this small process can be timed against a start of the game.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Bench;

/// <summary>The least program that shows something with the parts that the game is built from.</summary>
static unsafe class BareWindow
{
    public static void ShowOneFrame()
    {
        SDL_SetHint(SDL_HINT_VIDEO_FORCE_EGL, "1"u8);
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = SDL_CreateWindow("Bare", 1280, 800, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        SDL_GL_CreateContext(window);
        using var functions = GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));
        using var context = GRContext.CreateGl(functions);
        using var target = new GRBackendRenderTarget(1280, 800, 0, 8, new GRGlFramebufferInfo(0, 0x8058));
        using var surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        surface.Canvas.Clear(SKColors.DarkGreen);
        // Skia has only recorded the clearing so far; it must reach OpenGL before the buffers are
        // swapped.
        context.Flush();
        SDL_GL_SwapWindow(window);
    }
}
