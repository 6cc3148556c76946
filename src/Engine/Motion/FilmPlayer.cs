using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Program;

namespace Engine.Motion;

/// <summary>Shows a film in a texture, and tells how far it is.</summary>
public sealed class FilmPlayer : Component, IEachFrame
{
    static readonly int layer = Layers.Add("Film");

    Film? film;
    SceneObject screen = null!;
    Camera camera = null!;

    /// <summary>Where the film is shown.</summary>
    public RenderTexture Target { get; set; } = null!;

    public Action? Prepared { get; set; }
    public Action? Ended { get; set; }

    /// <summary>Tells why there is nothing to see.</summary>
    public Action<string>? Failed { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>In seconds, as is the time.</summary>
    public float Length => film?.Clip.Length ?? 0;
    public float Time { get; private set; }

    /// <summary>Makes a film of the resources ready. The answer comes with the next frame, as from a file that takes its time.</summary>
    public void Prepare(string path)
    {
        film = Resources.Load<Film>(path);
        MainThread.Post(() =>
        {
            if (IsDestroyed) return;
            if (film is null)
            {
                Failed?.Invoke($"There is no film \"{path}\"");
                return;
            }
            Build(film);
            Show();
            Prepared?.Invoke();
        });
    }

    /// <summary>Begins as soon as the film is ready.</summary>
    public void Play() => IsPlaying = film is not null;
    public void Stop() => IsPlaying = false;

    void IEachFrame.EachFrame()
    {
        if (!IsPlaying || !screen.Exists()) return;

        Time = MathF.Min(Length, Time + Clock.Delta);
        Show();
        if (Time < Length) return;

        Stop();
        Ended?.Invoke();
    }

    void Build(Film shown)
    {
        // Switched off, it draws only when it is told to.
        camera = new SceneObject("Camera", Object) { Active = false }.Add<Camera>(camera =>
            (camera.Layers, camera.Target, camera.Near, camera.HalfHeight) = (1u << layer, Target, 0, shown.Size.Y / 2));
        screen = SceneObject.ForInterface("Film");
        screen.Layer = layer;
        screen.Add<CanvasScaler>(scaler => scaler.ReferenceSize = shown.Size);
        screen.Add<Canvas>(canvas => canvas.Camera = camera);
        shown.Build(screen);
        screen.SetLayerOfTree(layer);
    }

    void Show()
    {
        film!.Clip.Pose(screen, Time);
        camera.RenderNow();
        Redraw.Request();
    }

    protected internal override void OnDestroyed() => screen.OrNull()?.Destroy();
}
