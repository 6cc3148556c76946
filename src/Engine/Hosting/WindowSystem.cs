using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The connection to what shows windows. On Linux there are two such systems, Wayland and X11.</summary>
static unsafe class WindowSystem
{
    public static void Connect()
    {
        if (OperatingSystem.IsLinux())
        {
            // Skia's interface to GL crashes with the other way to create a context.
            SDL_SetHint(SDL_HINT_VIDEO_FORCE_EGL, "1"u8);
            // By itself SDL prefers X11 on many a Wayland desktop, which then blurs the window where its scale is above 1.
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, LacksTitleBars() ? "x11,wayland"u8 : "wayland,x11"u8);
        }
        // Fields show the words that are being made; the system shows the choice of signs.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException($"There is no screen to open a window on: {SDL_GetError()}");
    }

    /// <summary>Leaves Wayland for X11. False where that is not to be had, or SDL_VIDEO_DRIVER says what the player wants.</summary>
    public static bool TryX11()
    {
        if (SDL_GetCurrentVideoDriver() != "wayland" || !SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8)) return false;

        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>GNOME leaves the title bars of Wayland's windows to the programs, and SDL leaves them to a library.</summary>
    static bool LacksTitleBars() =>
        Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP")?.Contains("GNOME", StringComparison.OrdinalIgnoreCase) == true
        && !NativeLibrary.TryLoad("libdecor-0.so.0", out _);
}
