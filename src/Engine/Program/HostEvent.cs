using System.Numerics;
using Engine.Input;

namespace Engine.Program;

/// <summary>Something that happened outside of the program. Points are pixels from the lower left.</summary>
public readonly record struct HostEvent(
    HostEventKind Kind, Vector2 Point = default, Key Key = Key.Other, bool WithCommand = false, string Text = "", int Caret = 0)
{
    public static HostEvent Move(float x, float y) => new(HostEventKind.PointerMoved, new(x, y));
    public static HostEvent Press => new(HostEventKind.PointerPressed);
    public static HostEvent Release => new(HostEventKind.PointerReleased);

    /// <summary>Notches of the wheel; up and right are positive.</summary>
    public static HostEvent Scroll(float x, float y) => new(HostEventKind.Scrolled, new(x, y));

    /// <summary>The command key is the one that makes shortcuts: Control on most systems.</summary>
    public static HostEvent KeyDown(Key key, bool withCommand = false) => new(HostEventKind.KeyPressed, Key: key, WithCommand: withCommand);
    public static HostEvent KeyUp(Key key) => new(HostEventKind.KeyReleased, Key: key);
    public static HostEvent Type(string text) => new(HostEventKind.Typed, Text: text);

    /// <summary>
    /// The system is making a word of the keys, as Japanese, Korean and Chinese are written. The word so far, and where in
    /// it the player is; empty when it was typed or given up.
    /// </summary>
    public static HostEvent Compose(string text, int caret) => new(HostEventKind.Composed, Text: text, Caret: caret);

    /// <summary>A file or folder from another program was let go over the window. Several come one after the other.</summary>
    public static HostEvent Drop(string path) => new(HostEventKind.Dropped, Text: path);
    public static HostEvent Resize(int width, int height) => new(HostEventKind.Resized, new(width, height));
}
