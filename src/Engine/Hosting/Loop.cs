using System.Numerics;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Program;

namespace Engine.Hosting;

/// <summary>Runs the frames of one program on one host, each in the same order.</summary>
public sealed class Loop
{
    // A part of the window's width or height.
    const float LeastJump = 0.15f;

    // Seconds in which neither the picture nor the player has moved.
    const double UntilStill = 1;
    const int StillFrameRate = 10;

    readonly IHost host;
    double frameStart;
    double lastChange;
    double? newSizeDue;
    bool isPaused;
    string? pictureFile;
    InputScript? script;

    public Loop(IHost host, Arguments? arguments = null)
    {
        this.host = host;
        arguments ??= new();
        Device.LeaveCulture();
        Log.Level = arguments.LogLevel;

        Clock.Follow(host);
        MainThread.Reset();
        FrameTask.Reset();
        Scenes.Reset();
        World.Reset();
        Pointer.Reset();
        Keys.Escape.Reset();
        App.Follow(host, arguments);
        Screen.Follow(host, arguments.Insets);
        frameStart = lastChange = host.RealTime;
        if (arguments.Script is { } file) Replay(File.ReadAllText(file));
    }

    /// <summary>Adds the inputs of a script to the player's.</summary>
    public void Replay(string text) => script = new(text, this, host);

    /// <summary>Goes on until the program quits or its window is closed.</summary>
    public void Run()
    {
        var due = host.RealTime;
        while (!App.IsQuitting)
        {
            if (IsStill) host.RestUntil(due);
            else host.WaitUntil(due);
            // The player may have ended the rest.
            due = Math.Min(due, host.RealTime);
            RunFrame();
            // What a slow frame took too long is not made up for.
            due = Math.Max(due + 1.0 / Math.Max(1, FrameRate), host.RealTime);
        }
        Pause(true);
        World.Quit();
        Preferences.Flush();
    }

    /// <summary>One frame, which covers the time since the last one. Nothing happens while the window is minimised.</summary>
    public void RunFrame()
    {
        Pointer.BeginFrame();
        Keys.Escape.BeginFrame();
        if (LaterLinks.TryNotice()) host.ComeForward();
        if (isPaused) TakeEvents();
        if (isPaused) return;

        var now = host.RealTime;
        Clock.BeginFrame((float)(now - frameStart));
        frameStart = now;

        TakeEvents();
        TakeSizeWhenStill();
        if (isPaused) return;

        EventSystem.Current?.Look();

        MainThread.RunPosted();
        Scenes.LoadWaiting();
        FrameTask.RunDue(atEndOfFrame: false);
        World.RunEachFrame();
        World.RunLateFrame();
        World.FreeMarked();
        Layout.Settle();
        Draw();
        FrameTask.RunDue(atEndOfFrame: true);
    }

    /// <summary>Writes the next picture into a file, as PNG.</summary>
    public void PhotographInto(string file) => pictureFile = file;

    bool IsStill => host.RealTime - lastChange > UntilStill;
    int FrameRate => IsStill ? Math.Min(StillFrameRate, App.TargetFrameRate) : App.TargetFrameRate;

    void Draw()
    {
        if (!Redraw.Take() && newSizeDue is null && pictureFile is null) return;

        lastChange = frameStart;
        DrawList.Draw(host.BeginPicture(Screen.Width, Screen.Height));
        if (pictureFile is not null) Photograph(pictureFile);
        pictureFile = null;
        host.EndPicture();
    }

    void Photograph(string file)
    {
        using var picture = host.TakePicture();
        using var png = picture.Encode();
        File.WriteAllBytes(file, png.ToArray());
    }

    void TakeEvents()
    {
        // What follows a press or a release waits for the next frame. So those who only look at the button once a frame
        // see every change of it, and the pointer where it was.
        while (!Pointer.Button.HasChanged && !Keys.Escape.HasChanged &&
            (host.TryTakeEvent(out var happened) || script is not null && script.TryTakeEvent(out happened))) Take(happened);
    }

    void Take(HostEvent happened)
    {
        lastChange = host.RealTime;
        try
        {
            Handle(happened);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{happened.Kind} was not handled");
        }
    }

    void Handle(HostEvent happened)
    {
        switch (happened.Kind)
        {
            case HostEventKind.PointerMoved:
                // The picture is stretched while the window changes, and the pointer's place with it.
                Pointer.Move(happened.Point * new Vector2(Screen.Width, Screen.Height) / new Vector2(host.Width, host.Height));
                EventSystem.Current?.Move(Pointer.Position);
                break;
            case HostEventKind.PointerPressed:
                // Nobody hears of it, also not those who look at the button themselves.
                if (EventSystem.Current?.IsSecondHalfOfClick() == true) break;

                Pointer.Button.Press();
                EventSystem.Current?.Press();
                break;
            case HostEventKind.PointerReleased:
                Pointer.Button.Release();
                EventSystem.Current?.Release();
                break;
            case HostEventKind.Scrolled:
                EventSystem.Current?.Scroll(happened.Point);
                break;
            case HostEventKind.KeyPressed:
                // While the system makes a word, its keys are for that: Enter ends the word, not the window.
                if (Field is { IsComposing: true }) break;

                Keys.Find(happened.Key)?.Press();
                Field?.Take(happened.Key, happened.WithCommand);
                break;
            case HostEventKind.Typed:
                Field?.Type(happened.Text);
                break;
            case HostEventKind.Composed:
                Field?.Compose(happened.Text, happened.Caret);
                break;
            case HostEventKind.Dropped:
                App.FileDropped?.Invoke(happened.Text);
                break;
            case HostEventKind.KeyReleased:
                Keys.Find(happened.Key)?.Release();
                break;
            case HostEventKind.Resized:
                AwaitNewSize();
                break;
            case HostEventKind.Focused or HostEventKind.Unfocused:
                if (happened.Kind == HostEventKind.Unfocused) LetGo();
                Focus(happened.Kind == HostEventKind.Focused);
                break;
            case HostEventKind.Minimised or HostEventKind.Restored:
                Pause(happened.Kind == HostEventKind.Minimised);
                break;
            case HostEventKind.Closed:
                App.Quit();
                break;
        }
    }

    static TextField? Field => EventSystem.Current?.Selected as TextField;

    void AwaitNewSize()
    {
        // The system also tells the size that a window opens with.
        if (newSizeDue is null && (host.Width, host.Height) == (Screen.Width, Screen.Height))
        {
            Redraw.Request();
            return;
        }
        // A dragged border moves by little at first. A window that jumps, to fill the screen or to end that, rests at once: a
        // single stretched picture fills it while everything is laid out anew.
        var hasJumped = newSizeDue is null && (IsJump(Screen.Width, host.Width) || IsJump(Screen.Height, host.Height));
        newSizeDue = frameStart + (hasJumped ? host.StillTime / 20 : host.StillTime);
    }

    static bool IsJump(int from, int to) => Math.Abs(to - from) > from * LeastJump;

    void TakeSizeWhenStill()
    {
        if (newSizeDue is not { } due || frameStart < due) return;

        newSizeDue = null;
        Screen.TakeSize();
    }

    void Focus(bool focused)
    {
        if (focused == App.HasFocus) return;

        App.HasFocus = focused;
        World.Focus(focused);
    }

    // The system may tell only the program that has the focus when the button is released.
    static void LetGo()
    {
        if (!Pointer.Button.IsHeld) return;

        EventSystem.Current?.LetGo();
        Pointer.Button.Release();
    }

    void Pause(bool paused)
    {
        if (paused == isPaused) return;

        isPaused = paused;
        host.Sound?.Pause(paused);
        if (!paused) Redraw.Request();
        World.Pause(paused);
    }
}
