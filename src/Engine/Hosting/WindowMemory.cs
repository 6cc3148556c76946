using Engine.Files;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Keeps how large the player has made the window, and whether it fills the screen, for the next start.</summary>
sealed unsafe class WindowMemory
{
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight", MaximisedKey = "WindowIsMaximised";

    // Seconds within which a system tells of a new size and of what it comes from, in either order.
    const double Settling = 0.5;

    readonly SDL_Window* window;
    (int Width, int Height) size, formerSize;
    double lastChange = double.NegativeInfinity;

    public WindowMemory(SDL_Window* window)
    {
        this.window = window;
        size = formerSize = CurrentSize;
    }

    /// <summary>Null before the window was ever changed.</summary>
    public static (int Width, int Height)? LastSize =>
        (Preferences.GetInt(WidthKey), Preferences.GetInt(HeightKey)) is (var width and > 0, var height and > 0) ? (width, height) : null;

    public static bool WasMaximised => Preferences.GetInt(MaximisedKey) != 0;

    /// <summary>To be called whenever the window has another size or state.</summary>
    public void Note(double now)
    {
        var state = SDL_GetWindowFlags(window);
        if ((state & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0) return;

        var isMaximised = (state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (isMaximised)
        {
            // The size of the screen came first, as if the player had chosen it.
            if (now - lastChange < Settling) size = formerSize;
        }
        else if (CurrentSize is var current && current != size)
        {
            if (now - lastChange >= Settling) formerSize = size;
            (size, lastChange) = (current, now);
        }
        Preferences.Set(WidthKey, size.Width);
        Preferences.Set(HeightKey, size.Height);
        Preferences.Set(MaximisedKey, isMaximised ? 1 : 0);
    }

    (int Width, int Height) CurrentSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(window, &width, &height);
            return (width, height);
        }
    }
}
