using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>
/// Looks along z at the objects of its layers and draws them on the screen or into a texture. Cameras draw in the order
/// of their depth. The conversions also work while it is switched off.
/// </summary>
public sealed class Camera : Component
{
    public float Depth { get; set => Show(out field, value); }

    /// <summary>The layers it sees, one bit each; see <see cref="Objects.Layers.Mask"/>.</summary>
    public uint Layers { get; set => Show(out field, value); } = Objects.Layers.All;

    public CameraClear Clear { get; set => Show(out field, value); } = CameraClear.Color;
    public Color ClearColor { get; set => Show(out field, value); } = Color.Black;

    /// <summary>Half of the height that it sees, in units of the world. Without meaning when it has an angle of view.</summary>
    public float HalfHeight { get; set => Show(out field, value); } = 5;

    /// <summary>
    /// In degrees, from the lower to the upper edge: what is farther away looks smaller then, and flat things are drawn in the order in
    /// which they cover one another. Without it everything keeps its size.
    /// </summary>
    public float AngleOfView { get; set => Show(out field, value); }

    /// <summary>
    /// Moves the lens across what it looks at, in halves of the picture: all is seen as much farther to the left and lower, but not
    /// from another side.
    /// </summary>
    public Vector2 LensShift { get; set => Show(out field, value); }

    /// <summary>Objects nearer than this are not drawn.</summary>
    public float Near { get; set => Show(out field, value); } = 0.3f;

    /// <summary>Objects farther away than this are not drawn.</summary>
    public float Far { get; set => Show(out field, value); } = 1000;

    /// <summary>The texture it draws into, or null for the screen.</summary>
    public RenderTexture? Target { get; set => Show(out field, value); }

    public int PixelWidth => Target.Exists() ? Target.Width : Screen.Width;
    public int PixelHeight => Target.Exists() ? Target.Height : Screen.Height;

    /// <summary>Whether an object is on one of its layers.</summary>
    public bool Sees(SceneObject thing) => (Layers >> thing.Layer & 1) != 0;

    /// <summary>Takes the settings of another camera, not its place.</summary>
    public void CopySettings(Camera other)
    {
        (Depth, Layers, Clear, ClearColor) = (other.Depth, other.Layers, other.Clear, other.ClearColor);
        (HalfHeight, AngleOfView, LensShift, Near, Far, Target) =
            (other.HalfHeight, other.AngleOfView, other.LensShift, other.Near, other.Far, other.Target);
    }

    /// <summary>Draws into its target now, also while it is switched off.</summary>
    public void RenderNow()
    {
        if (Target.Exists()) DrawList.Draw(this, Target.Canvas);
    }

    /// <summary>What the window would show of it now, also while it is switched off. Belongs to whoever asks.</summary>
    public RenderTexture TakePicture()
    {
        var (picture, usual) = (new RenderTexture(Screen.Width, Screen.Height), Target);
        Target = picture;
        RenderNow();
        Target = usual;
        return picture;
    }

    /// <summary>The point of the world under a pixel, at the distance z from the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var scale = 2 * HalfHeightAt(point.Z) / PixelHeight;
        var seen = new Vector3((point.X - Middle.X) * scale, (point.Y - Middle.Y) * scale, point.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    public Vector3 ScreenToWorld(Vector2 point, float distance = 0) => ScreenToWorld(new Vector3(point, distance));

    /// <summary>The pixel, counted from the lower left, in which a point of the world is seen; z is its distance.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var scale = PixelHeight / (2 * HalfHeightAt(seen.Z));
        return new(seen.X * scale + Middle.X, seen.Y * scale + Middle.Y, seen.Z);
    }

    /// <summary>Takes points of the world to pixels counted from the upper left; with an angle of view, they are still to be divided by w.</summary>
    internal Matrix4x4 WorldToPixels
    {
        get
        {
            var scale = PixelHeight / (2 * HalfHeightAt(1));
            var toView = Matrix4x4.CreateTranslation(-Transform.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation))
                * Matrix4x4.CreateScale(scale, -scale, 1);
            var middle = Middle with { Y = PixelHeight - Middle.Y };
            return AngleOfView > 0
                ? toView * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, middle.X, middle.Y, 1, 1, 0, 0, 0, 0)
                : toView * Matrix4x4.CreateTranslation(new(middle, 0));
        }
    }

    /// <summary>The pixel, counted from the lower left, in which the camera sees what lies straight before it.</summary>
    Vector2 Middle => (Vector2.One - LensShift) * new Vector2(PixelWidth, PixelHeight) / 2;

    protected internal override void OnEnabled() => DrawList.Add(this);
    protected internal override void OnDisabled() => DrawList.Remove(this);

    float HalfHeightAt(float distance) => AngleOfView > 0 ? distance * MathF.Tan(float.DegreesToRadians(AngleOfView / 2)) : HalfHeight;

    static void Show<T>(out T field, T value)
    {
        field = value;
        Redraw.Request();
    }
}
