using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Input;
using Engine.Maths;
using Engine.Program;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>A window on the desktop.</summary>
public sealed unsafe class DesktopHost : IHost, IDisposable
{
    const int LeastSize = 320;

    // What title bars, taskbars and window lists ask for. Windows takes the first one on usual screens; others make all sizes of it.
    static readonly int[] iconSizes = [OperatingSystem.IsWindows() ? 32 : 128, 16, 24, 48, 64, 256];

    readonly long start = Stopwatch.GetTimestamp();
    readonly SDL_Window* window;
    readonly WindowMemory memory;
    readonly WindowSurface surface;
    readonly PosixSignalRegistration[] signals;
    readonly Task<SdlSoundDevice> sound;
    GCHandle self;
    float displayScale;
    double lastPicture;
    // Wholly covered. Wayland says the same of a minimised window.
    bool isUnseen;

    /// <param name="icon">Reads a square. On another thread; should it fail, the window has the system's icon.</param>
    /// <param name="size">Null for a window as it was closed.</param>
    public DesktopHost(string title, Func<VectorArt> icon, (int Width, int Height)? size)
    {
        // Beside all that the window needs.
        var icons = Task.Run(() => DrawIcon(icon));
        WindowSystem.Connect();
        window = Open(title, size, out surface);
        ShowIcon(icons.Result);
        memory = new(window);
        if (size is null && WindowMemory.WasMaximised) SDL_MaximizeWindow(window);
        SDL_ShowWindow(window);
        displayScale = SDL_GetWindowDisplayScale(window);
        TakeSize();
        // Opening the loudspeaker takes longer than the first picture may.
        sound = Task.Run(SdlSoundDevice.Open);
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(static signal => PosixSignalRegistration.Create(signal, Close))];
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&DrawWhileHeld, GCHandle.ToIntPtr(self));
    }

    public double RealTime => Stopwatch.GetElapsedTime(start).TotalSeconds;
    public DateTime UtcNow => DateTime.UtcNow;
    public TimeZoneInfo TimeZone => TimeZoneInfo.Local;
    public int Width { get; private set; }
    public int Height { get; private set; }
    public float Density => 96 * displayScale;
    public double StillTime => 0.2;

    public Vector2 DisplaySize
    {
        get
        {
            var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null ? new(Width, Height) : new Vector2(mode->w, mode->h) * mode->pixel_density;
        }
    }

    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null || mode->refresh_rate <= 0 ? 60 : mode->refresh_rate;
        }
    }

    public string? Clipboard { get => SDL_GetClipboardText(); set => SDL_SetClipboardText(value ?? ""); }

    public bool TakesText
    {
        set
        {
            if (value) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }
    }

    public Rect CaretArea
    {
        set
        {
            // The window counts in its own units from the upper left.
            var pixelsPerUnit = SDL_GetWindowPixelDensity(window);
            var area = new SDL_Rect
            {
                x = (int)(value.Left / pixelsPerUnit), y = (int)((Height - value.Top) / pixelsPerUnit),
                w = (int)MathF.Ceiling(value.Width / pixelsPerUnit), h = (int)MathF.Ceiling(value.Height / pixelsPerUnit),
            };
            SDL_SetTextInputArea(window, &area, 0);
        }
    }

    public bool TryTakeEvent(out HostEvent happened)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            if (Translate(e) is { } known)
            {
                if (known.Kind is HostEventKind.PointerMoved or HostEventKind.PointerPressed or HostEventKind.KeyPressed) Loudspeaker?.Expect();
                happened = known;
                return true;
            }
        happened = default;
        return false;
    }

    public void WaitUntil(double realTime)
    {
        var left = realTime - RealTime;
        if (left > 0) SDL_DelayNS((ulong)(left * 1e9));
    }

    public void RestUntil(double realTime)
    {
        FreeUnused();
        var left = realTime - RealTime;
        if (left > 0) SDL_WaitEventTimeout(null, (int)Math.Ceiling(left * 1000));
    }

    public void Resize(int width, int height)
    {
        var pixelsPerUnit = SDL_GetWindowPixelDensity(window);
        SDL_SetWindowSize(window, (int)(width / pixelsPerUnit), (int)(height / pixelsPerUnit));
    }

    /// <summary>As large as before where the display has room for that.</summary>
    public void Turn()
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var display = SDL_GetDisplayForWindow(window);
        (width, height) = WindowPlace.FitInto(display, height, width);
        var place = WindowPlace.InMiddleOf(display, width, height);
        SDL_SetWindowSize(window, width, height);
        SDL_SetWindowPosition(window, place.X, place.Y);
        SDL_SyncWindow(window);
        TakeSize();
    }

    public bool IsFullScreen { set => SDL_SetWindowFullscreen(window, value); }

    public void ComeForward()
    {
        // One that fills the screen would shrink.
        if (SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public bool OpenLink(Uri link) => SDL_OpenURL(link.AbsoluteUri);

    public void Dispose()
    {
        SDL_RemoveEventWatch(&DrawWhileHeld, GCHandle.ToIntPtr(self));
        self.Free();
        surface.Dispose();
        SDL_DestroyWindow(window);
        foreach (var signal in signals) signal.Dispose();
        // Only this: the loudspeaker may still be opening or closing, and the system takes it back with the process.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    ISoundDevice? IHost.Sound => Loudspeaker;
    SKCanvas IHost.BeginPicture(int width, int height) => surface.Begin(width, height, Width, Height);

    void IHost.EndPicture()
    {
        surface.End();
        lastPicture = Clock.Time;
        FreeUnused();
    }

    SKImage IHost.TakePicture() => surface.TakePicture();

    SdlSoundDevice? Loudspeaker => sound.IsCompletedSuccessfully ? sound.Result : null;

    void FreeUnused()
    {
        Loudspeaker?.Rest();
        VectorTexture.DropUnseen(lastPicture);
        surface.FreeUnused(Clock.Time - lastPicture);
    }

    /// <summary>A hidden window that can be drawn into.</summary>
    static SDL_Window* Open(string title, (int Width, int Height)? size, out WindowSurface surface)
    {
        var place = size is var (width, height) ? WindowPlace.InMiddleOf(SDL_GetPrimaryDisplay(), width, height) : WindowPlace.Find(WindowMemory.Last);
        // Where there is no OpenGL, the window is made anew for what else can draw.
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var window = SDL_CreateWindow(title, place.Width, place.Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null) window = SDL_CreateWindow(title, place.Width, place.Height, flags);
        if (window is null) throw new InvalidOperationException($"The window could not be opened: {SDL_GetError()}");

        SDL_SetWindowPosition(window, place.X, place.Y);
        // Whoever names a size means these pixels, also on a sharp display.
        var least = size is null ? (int)(LeastSize * WindowPlace.ScaleOf(SDL_GetDisplayForWindow(window))) : LeastSize;
        SDL_SetWindowMinimumSize(window, least, least);
        if (WindowSurface.For(window) is { } drawable)
        {
            surface = drawable;
            return window;
        }

        var reason = SDL_GetError();
        SDL_DestroyWindow(window);
        // Wayland shows only what a graphics driver has drawn.
        return WindowSystem.TryX11() ? Open(title, size, out surface) : throw new InvalidOperationException($"Nothing can draw into the window: {reason}");
    }

    static SKImage[] DrawIcon(Func<VectorArt> read)
    {
        try
        {
            using var icon = read();
            return Array.ConvertAll(iconSizes, size => icon.Draw(size, size));
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The window's icon could not be drawn");
            return [];
        }
    }

    void ShowIcon(SKImage[] sizes)
    {
        if (sizes.Length == 0) return;

        SDL_Surface* icon = null;
        foreach (var drawn in sizes)
        {
            var picture = SDL_CreateSurface(drawn.Width, drawn.Height, SDL_PIXELFORMAT_RGBA32);
            drawn.ReadPixels(new(drawn.Width, drawn.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), picture->pixels, picture->pitch, 0, 0);
            drawn.Dispose();
            if (icon is null)
            {
                icon = picture;
                continue;
            }
            SDL_AddSurfaceAlternateImage(icon, picture);
            SDL_DestroySurface(picture);
        }
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Whoever ends the program from outside wants it to save as well.</summary>
    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        var closed = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&closed);
    }

    /// <summary>
    /// Windows and macOS hold the program as long as a border of its window is dragged. All that it can do meanwhile is to
    /// draw from here.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool DrawWhileHeld(nint host, SDL_Event* e)
    {
        // Only then the event carries a 1.
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1) ((DesktopHost)GCHandle.FromIntPtr(host).Target!).DrawStretched();
        return true;
    }

    void DrawStretched()
    {
        TakeSize();
        DrawList.Draw(surface.Begin(Screen.Width, Screen.Height, Width, Height));
        surface.End();
    }

    HostEvent? Translate(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return PointerAt(e.motion.x, e.motion.y);
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                // Nothing lies there that would light up.
                return HostEvent.Move(-Width, -Height);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return HostEvent.Press;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return HostEvent.Release;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return HostEvent.Scroll(e.wheel.x, e.wheel.y);
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat || Named(e.key.key) > Key.Enter:
                return HostEvent.KeyDown(Named(e.key.key), (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0);
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return HostEvent.KeyUp(Named(e.key.key));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return HostEvent.Type(e.text.GetText() ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                return Composing(e.edit.GetText() ?? "", e.edit.start);
            case SDL_EventType.SDL_EVENT_DROP_FILE:
                return HostEvent.Drop(e.drop.GetData() ?? "");
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                memory.Note(RealTime);
                displayScale = SDL_GetWindowDisplayScale(window);
                TakeSize();
                return HostEvent.Resize(Width, Height);
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                isUnseen = true;
                return new(HostEventKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                Redraw.Request();
                if (!isUnseen) return null;

                isUnseen = false;
                return new(HostEventKind.Restored);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                // The player may have travelled since.
                TimeZoneInfo.ClearCachedData();
                return new(HostEventKind.Focused);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                return new(HostEventKind.Unfocused);
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                return new(HostEventKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                memory.Note(RealTime);
                return null;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                memory.Note(RealTime);
                return new(HostEventKind.Restored);
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                Loudspeaker?.CloseIfLost();
                return null;
            case SDL_EventType.SDL_EVENT_QUIT:
                return new(HostEventKind.Closed);
            default:
                return null;
        }
    }

    // The place is counted in whole signs, of which some are two chars long; it is negative when it is unknown. A single syllable
    // is still being made, as in Korean: systems say that the caret is before it, but the next one comes behind it.
    static HostEvent Composing(string text, int place) =>
        HostEvent.Compose(text, place < 0 || text.Length == 1 ? text.Length : text.EnumerateRunes().Take(place).Sum(static sign => sign.Utf16SequenceLength));

    // The window counts in its own units from the upper left.
    HostEvent PointerAt(float x, float y)
    {
        var pixelsPerUnit = SDL_GetWindowPixelDensity(window);
        return HostEvent.Move(x * pixelsPerUnit, Height - y * pixelsPerUnit);
    }

    void TakeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        (Width, Height) = (width, height);
    }

    static Key Named(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Key.Other,
    };
}
