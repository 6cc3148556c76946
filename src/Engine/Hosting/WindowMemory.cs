using Engine.Files;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Keeps where the player has put the window, how large it is, and whether it fills the screen, for the next start.</summary>
sealed unsafe class WindowMemory
{
    const string XKey = "WindowX", YKey = "WindowY", WidthKey = "WindowWidth", HeightKey = "WindowHeight", MaximisedKey = "WindowIsMaximised";

    // Seconds within which a system tells of a new place or size and of what it comes from, in either order.
    const double Settling = 0.5;

    readonly SDL_Window* window;
    readonly WindowArea opened;
    WindowArea area, formerArea;
    double lastChange = double.NegativeInfinity;

    public WindowMemory(SDL_Window* window)
    {
        this.window = window;
        opened = area = formerArea = Current;
    }

    /// <summary>0 for what is not known: the size before the player has changed it, the place where the system keeps that to itself.</summary>
    public static WindowArea Last
    {
        get
        {
            var (width, height) = (Preferences.GetInt(WidthKey), Preferences.GetInt(HeightKey));
            // A window that was only opened may have been kept, too; on a sharp display, this size is half as large as usual.
            if ((width, height) == (WindowPlace.UsualWidth, WindowPlace.UsualHeight)) width = height = 0;
            return new(Preferences.GetInt(XKey), Preferences.GetInt(YKey), width, height);
        }
    }

    public static bool WasMaximised => Preferences.GetInt(MaximisedKey) != 0;

    /// <summary>To be called whenever the window has another place, size or state.</summary>
    public void Note(double now)
    {
        var state = SDL_GetWindowFlags(window);
        if ((state & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0) return;

        var isMaximised = (state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (isMaximised)
        {
            // The place and size of the whole screen came first, as if the player had chosen them.
            if (now - lastChange < Settling) area = formerArea;
        }
        else if (Current is var current && current != area)
        {
            if (now - lastChange >= Settling) formerArea = area;
            (area, lastChange) = (current, now);
        }
        Preferences.Set(XKey, area.X);
        Preferences.Set(YKey, area.Y);
        Preferences.Set(MaximisedKey, isMaximised ? 1 : 0);
        // A size that nobody has chosen suits this display, maybe not the one of the next start.
        if (Last.Width == 0 && (area.Width, area.Height) == (opened.Width, opened.Height)) return;

        Preferences.Set(WidthKey, area.Width);
        Preferences.Set(HeightKey, area.Height);
    }

    WindowArea Current
    {
        get
        {
            int x, y, width, height;
            SDL_GetWindowPosition(window, &x, &y);
            SDL_GetWindowSize(window, &width, &height);
            return new(x, y, width, height);
        }
    }
}
