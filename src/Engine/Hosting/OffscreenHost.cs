using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Program;
using SkiaSharp;

namespace Engine.Hosting;

/// <summary>A host without a window, whose time passes only when it is told to. For tests and pictures.</summary>
public sealed class OffscreenHost(int width = 1280, int height = 800) : IHost, IDisposable
{
    readonly Queue<HostEvent> events = new();
    SKSurface? surface;
    SKCanvas? nowhere;

    public double RealTime { get; private set; }
    public DateTime UtcNow => Start.AddSeconds(RealTime);
    public TimeZoneInfo TimeZone { get; set; } = TimeZoneInfo.Utc;

    /// <summary>The date and time at which the program began.</summary>
    public DateTime Start { get; set; } = new(2026, 12, 22, 12, 0, 0, DateTimeKind.Utc);

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public float Density { get; set; } = 96;
    public float RefreshRate { get; set; } = 60;
    public Vector2 DisplaySize { get; set; } = new(1920, 1080);
    public string? Clipboard { get; set; }
    public bool TakesText { get; set; }
    public Rect CaretArea { get; set; }
    public double StillTime { get; set; }
    public bool IsFullScreen { get; set; }

    /// <summary>Off: frames are worked out but not painted, which takes most of their time.</summary>
    public bool Paints { get; init; } = true;

    /// <summary>Who hears what is played; usually nobody.</summary>
    public ISoundDevice? Sound { get; init; }

    /// <summary>How many frames were drawn, painted or not.</summary>
    public int Pictures { get; private set; }

    /// <summary>The last link that was opened.</summary>
    public Uri? OpenedLink { get; private set; }

    /// <summary>Systems refuse links that are too long for them.</summary>
    public int LongestLink { get; set; } = int.MaxValue;

    public void Send(params ReadOnlySpan<HostEvent> happened)
    {
        foreach (var one in happened) events.Enqueue(one);
    }

    /// <summary>Lets time pass; the next frame covers it.</summary>
    public void Advance(double seconds) => RealTime += seconds;

    public bool TryTakeEvent(out HostEvent happened) => events.TryDequeue(out happened);
    public void WaitUntil(double realTime) => RealTime = Math.Max(RealTime, realTime);

    public void RestUntil(double realTime)
    {
        if (events.Count == 0) WaitUntil(realTime);
    }

    public void Resize(int width, int height)
    {
        (Width, Height) = (width, height);
        Send(HostEvent.Resize(width, height));
    }

    public void Turn() => Resize(Height, Width);

    public void ComeForward() { }

    public bool OpenLink(Uri link)
    {
        if (link.AbsoluteUri.Length > LongestLink) return false;

        OpenedLink = link;
        return true;
    }

    /// <summary>What was drawn last, as PNG.</summary>
    public byte[] TakePng()
    {
        using var picture = ((IHost)this).TakePicture();
        using var png = picture.Encode();
        return png.ToArray();
    }

    public void Dispose()
    {
        surface?.Dispose();
        nowhere?.Dispose();
    }

    SKCanvas IHost.BeginPicture(int pictureWidth, int pictureHeight)
    {
        Pictures++;
        if (!Paints) return nowhere ??= new SKNoDrawCanvas(pictureWidth, pictureHeight);

        var size = surface?.Canvas.DeviceClipBounds.Size ?? default;
        if (size.Width != pictureWidth || size.Height != pictureHeight)
        {
            surface?.Dispose();
            surface = SKSurface.Create(SkiaPixels.NativeInfo(pictureWidth, pictureHeight));
        }
        return surface!.Canvas;
    }

    void IHost.EndPicture() => VectorTexture.DropUnseen(Clock.Time);

    SKImage IHost.TakePicture() => surface?.Snapshot() ?? throw new InvalidOperationException("Nothing has been drawn yet");
}
