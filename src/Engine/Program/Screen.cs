using System.Numerics;
using Engine.Maths;

namespace Engine.Program;

/// <summary>The window as the program sees it. Its values change together, once the window has been still for a moment.</summary>
public static class Screen
{
    static IHost host = null!;
    static ScreenInsets insets;

    public static int Width { get; private set; }
    public static int Height { get; private set; }

    /// <summary>What no system bar or rounded corner covers, in pixels from the lower left.</summary>
    public static Rect SafeArea => new(insets.Left, insets.Bottom, Width - insets.Left - insets.Right, Height - insets.Bottom - insets.Top);

    /// <summary>Pixels in an inch; 0 when unknown.</summary>
    public static float Density => App.Arguments.Density ?? host.Density;
    public static float RefreshRate => host.RefreshRate;

    /// <summary>The pixels of the whole display, the largest that the window can be.</summary>
    public static Vector2 DisplaySize => host.DisplaySize;

    /// <summary>The shape of the window. A window of the other shape swaps its sides when this is set.</summary>
    public static ScreenOrientation Orientation
    {
        get => Width < Height ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;
        set
        {
            var wantsPortrait = value is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
            if (wantsPortrait != host.Width < host.Height) host.Turn();
        }
    }

    /// <summary>Whether the window covers the whole screen, with what the system shows there.</summary>
    public static bool IsFullScreen { set => host.IsFullScreen = value; }

    internal static void Follow(IHost newHost, ScreenInsets newInsets)
    {
        (host, insets) = (newHost, newInsets);
        TakeSize();
    }

    internal static void TakeSize()
    {
        (Width, Height) = (Math.Max(1, host.Width), Math.Max(1, host.Height));
        Redraw.Request();
    }
}
