using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Program;

/// <summary>All that comes from outside the program: clocks, the drawing surface, input, sound and the system's services.</summary>
public interface IHost
{
    /// <summary>Seconds since the program started; never goes back.</summary>
    double RealTime { get; }
    DateTime UtcNow { get; }
    TimeZoneInfo TimeZone { get; }

    int Width { get; }
    int Height { get; }

    /// <summary>Pixels in an inch; 0 when unknown.</summary>
    float Density { get; }
    float RefreshRate { get; }

    /// <summary>In pixels: the largest that the window can be.</summary>
    Vector2 DisplaySize { get; }
    string? Clipboard { get; set; }

    /// <summary>Whether keys write text now; the system may then help with it.</summary>
    bool TakesText { set; }

    /// <summary>Where on the screen the caret stands, in pixels from the lower left; the system shows its list of signs there.</summary>
    Rect CaretArea { set; }

    /// <summary>
    /// Seconds for which a window must be still before the program sees its new size: a dragged border would lay
    /// everything out anew for each pixel.
    /// </summary>
    double StillTime { get; }

    /// <summary>The next thing that happened, if any.</summary>
    bool TryTakeEvent(out HostEvent happened);

    /// <summary>Rests until this moment of <see cref="RealTime"/>.</summary>
    void WaitUntil(double realTime);

    /// <summary>The same, but ends as soon as the player does something.</summary>
    void RestUntil(double realTime);

    /// <summary>Gives the window another size; the system may refuse.</summary>
    void Resize(int width, int height);

    /// <summary>Makes an upright window a wide one, and the other way round.</summary>
    void Turn();

    /// <summary>Whether the window covers the whole screen, with what the system shows there.</summary>
    bool IsFullScreen { set; }

    /// <summary>Shows the window before all others, as far as the system lets it.</summary>
    void ComeForward();
    bool OpenLink(Uri link);

    internal ISoundDevice? Sound { get; }

    /// <summary>A canvas for a picture of this size, which is stretched when the window has another one now.</summary>
    internal SKCanvas BeginPicture(int width, int height);
    internal void EndPicture();

    /// <summary>What was drawn. To be called before the picture ends, since it may be gone from memory when it is shown.</summary>
    internal SKImage TakePicture();
}
