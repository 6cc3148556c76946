using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Chooses where a window opens, and how large.</summary>
static unsafe class WindowPlace
{
    public const int UsualWidth = 1280, UsualHeight = 800;

    // Room that the system takes above the picture.
    const int TitleBar = 40;

    /// <summary>
    /// As it was closed, if that still lies on a display; else in the middle of the first display that has room. Where none has,
    /// the window gets smaller.
    /// </summary>
    public static WindowArea Find(WindowArea last)
    {
        WindowArea? found = null;
        using var displays = SDL_GetDisplays();
        for (var i = 0; i < displays?.Count; i++)
        {
            var (width, height) = SizeOn(displays[i], last);
            SDL_Rect room;
            if (!SDL_GetDisplayUsableBounds(displays[i], &room) || width > room.w || height > room.h) continue;
            if (WasOn(room, last, width, height)) return last with { Width = width, Height = height };

            found ??= InMiddleOf(displays[i], width, height);
        }
        if (found is { } place) return place;

        var primary = SDL_GetPrimaryDisplay();
        var (wide, high) = SizeOn(primary, last);
        (wide, high) = FitInto(primary, wide, high);
        return InMiddleOf(primary, wide, high);
    }

    public static WindowArea InMiddleOf(SDL_DisplayID display, int width, int height) =>
        new((int)SDL_WINDOWPOS_CENTERED_DISPLAY(display), (int)SDL_WINDOWPOS_CENTERED_DISPLAY(display), width, height);

    /// <summary>The same shape, as large as it may be on this display with its title bar.</summary>
    public static (int Width, int Height) FitInto(SDL_DisplayID display, int width, int height)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return (width, height);

        var scale = MathF.Min(1, MathF.Min(room.w / (float)width, (room.h - TitleBar * ScaleOf(display)) / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>How many of the system's units are as long as one on a usual screen. Always 1 where the units grow with the scale.</summary>
    public static float ScaleOf(SDL_DisplayID display) => SDL_GetDisplayContentScale(display) is > 0 and var scale ? scale : 1;

    static (int Width, int Height) SizeOn(SDL_DisplayID display, WindowArea last) =>
        last is { Width: > 0, Height: > 0 } ? (last.Width, last.Height) : ((int)(UsualWidth * ScaleOf(display)), (int)(UsualHeight * ScaleOf(display)));

    // By its middle, and with a title bar of which the player can take hold.
    static bool WasOn(SDL_Rect room, WindowArea last, int width, int height)
    {
        var (x, y) = (last.X + width / 2 - room.x, last.Y - room.y);
        return (last.X, last.Y) != default && x >= 0 && x < room.w && y >= 0 && y + height / 2 < room.h;
    }
}
