/*
 * Gives the interface tests a small world in which a pointer and keys can be played by hand.
 * Coordinates are taken in canvas units and turned into pixels on the way to the host. Every event
 * passes through Do, which sends it and then runs one frame, so that what it causes can be checked
 * right after the call. Objects from Make take part from the next frame on, unless the code under
 * test lays them out earlier.
 */
namespace Engine.Tests.Interface;

/// <summary>A canvas of 100 by 100 units, seen by a camera on a screen of twice as many pixels, and a pointer.</summary>
sealed class Screenful
{
    public const int Scale = 2;

    readonly Stage stage = new(100 * Scale, 100 * Scale);

    public Screenful(bool overlay = false)
    {
        Camera = new SceneObject("Camera").Add<Camera>(c => c.HalfHeight = 5);
        // The initializer reads the Camera property, so the camera has to be made first. With
        // overlay the canvas gets none, though the camera is still there.
        Canvas = SceneObject.ForInterface("Canvas").Add<Canvas>(c =>
        {
            c.Camera = overlay ? null : Camera;
            c.Object.Add<CanvasScaler>(s => s.ReferenceSize = new(100, 100));
        });
        Events = new SceneObject("Events").Add<EventSystem>();
        Step();
    }

    public Camera Camera { get; }
    public Canvas Canvas { get; }
    public SceneObject Root => Canvas.Object;
    public EventSystem Events { get; }
    public OffscreenHost Host => stage.Host;

    /// <summary>An element with its lower left corner here, counted from that of its parent.</summary>
    public SceneObject Make(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        // With anchors and pivot at zero, the anchored position is the distance between the two
        // lower left corners.
        var made = new SceneObject(name, parent ?? Root);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (default, default, default);
        (made.Rect.AnchoredPosition, made.Rect.SizeOffset) = (new(x, y), new(width, height));
        return made;
    }

    /// <summary>
    /// The default of a tenth of a second also sets the speed of a drag: 15 units between two moves
    /// make 150 units a second.
    /// </summary>
    public void Step(float seconds = 0.1f) => stage.RunFrame(seconds);

    public void Move(float x, float y) => Do(HostEvent.Move(x * Scale, y * Scale));

    /// <summary>
    /// Takes two frames, as the pointer has to be in its place before the button goes down.
    /// </summary>
    public void Press(float x, float y)
    {
        Move(x, y);
        Do(HostEvent.Press);
    }

    public void Release() => Do(HostEvent.Release);

    public void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    public void Do(HostEvent happened)
    {
        Host.Send(happened);
        Step();
    }
}
