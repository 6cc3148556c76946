using Engine.Maths;

namespace Engine.Program;

/// <summary>The running program as a whole.</summary>
public static class App
{
    static IHost host = null!;

    public static Arguments Arguments { get; private set; } = new();

    /// <summary>Frames per second, whatever the display does.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>The program was asked to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Off while the player is in another window, or the screen is locked.</summary>
    public static bool HasFocus { get; internal set; }

    public static string? Clipboard { get => host.Clipboard; set => host.Clipboard = value; }
    internal static bool TakesText { set => host.TakesText = value; }
    internal static Rect CaretArea { set => host.CaretArea = value; }

    /// <summary>Takes the path of each file or folder that is let go over the window; null when nobody wants any.</summary>
    public static Action<string>? FileDropped { get; set; }

    public static void Quit() => IsQuitting = true;

    /// <summary>Opens a page or a mail in the system's program for it; false for any other kind of link.</summary>
    public static bool OpenLink(string link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto" && host.OpenLink(uri);

    /// <summary>Opens a page that came with the program in the system's browser.</summary>
    public static bool OpenPage(string file) => host.OpenLink(new(Path.GetFullPath(file)));

    internal static ISoundDevice? Sound => host.Sound;

    internal static void Follow(IHost newHost, Arguments arguments)
    {
        (host, Arguments) = (newHost, arguments);
        IsQuitting = false;
        HasFocus = true;
        TargetFrameRate = 60;
        FileDropped = null;
    }
}
