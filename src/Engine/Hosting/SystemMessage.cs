using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Tells the player something when there is no window, and perhaps no library that could open one.</summary>
public static class SystemMessage
{
    const uint ErrorSign = 0x10;

    /// <summary>Waits on Windows until the player has read it: programs there have no console.</summary>
    public static void Show(string title, string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, text, title, ErrorSign);
    }

    [DllImport("user32", CharSet = CharSet.Unicode, ExactSpelling = true)]
    static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}
