using Engine.Drawing;
using Engine.Interface;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Motion;

/// <summary>
/// A movement that was drawn up in advance: curves over time for an object and what lies below it. Parts are named by
/// their path, "" for the object itself; those that an object lacks are passed over.
/// </summary>
public sealed class Clip : DataAsset
{
    readonly List<(string Path, Action<SceneObject, float> Pose)> tracks = [];

    public Clip(string name, float length, bool loops = false) => (Name, Length, Loops) = (name, length, loops);

    /// <summary>Seconds.</summary>
    public float Length { get; }
    public bool Loops { get; }

    /// <summary>Lets a part follow whatever the function makes of the time in seconds.</summary>
    public Clip Add(string path, Action<SceneObject, float> pose)
    {
        tracks.Add((path, pose));
        return this;
    }

    /// <summary>Moves an interface element within its anchors.</summary>
    public Clip MoveAnchored(string path, Curve x, Curve y) => Add(path, (part, time) => part.Rect.AnchoredPosition = new(x.At(time), y.At(time)));

    /// <summary>Turns a part about z.</summary>
    public Clip Turn(string path, Curve degrees) => Add(path, (part, time) => part.Transform.LocalAngles = new(0, 0, degrees.At(time)));

    public Clip Scale(string path, Curve both) => Scale(path, both, both);

    public Clip Scale(string path, Curve x, Curve y) => Add(path, (part, time) => part.Transform.LocalScale = new(x.At(time), y.At(time), 1));

    /// <summary>Leads a part's colour from one to another, while the curve goes from 0 to 1.</summary>
    public Clip Tint(string path, Color from, Color to, Curve mix) => Add(path, (part, time) => SetColor(part, Color.Lerp(from, to, mix.At(time))));

    /// <summary>Sets the opacity of a part, or of all below it where it has a group.</summary>
    public Clip Fade(string path, Curve alpha) => Add(path, (part, time) =>
    {
        if (part.Get<Group>() is { } group) group.Alpha = alpha.At(time);
        else SetColor(part, ColorOf(part).WithAlpha(alpha.At(time)));
    });

    /// <summary>Shows a part while the curve is above a half.</summary>
    public Clip Show(string path, Curve isShown) => Add(path, (part, time) => part.Active = isShown.At(time) > 0.5f);

    /// <summary>Puts the object into the pose of this moment; what nothing else changes stays so.</summary>
    internal void Pose(SceneObject top, float time)
    {
        foreach (var (path, pose) in tracks)
            if (Find(top, path) is { } part) pose(part, time);
    }

    static Color ColorOf(SceneObject part) => part.Get<Graphic>()?.Color ?? part.Get<Renderer>()?.Color ?? Color.White;

    static void SetColor(SceneObject part, Color color)
    {
        if (part.Get<Graphic>() is { } graphic) graphic.Color = color;
        else if (part.Get<Renderer>() is { } renderer) renderer.Color = color;
    }

    static SceneObject? Find(SceneObject? top, ReadOnlySpan<char> path)
    {
        while (top is not null && path.Length > 0)
        {
            var end = path.IndexOf('/');
            var name = end < 0 ? path : path[..end];
            path = end < 0 ? default : path[(end + 1)..];
            top = Child(top, name);
        }
        return top;
    }

    static SceneObject? Child(SceneObject parent, ReadOnlySpan<char> name)
    {
        foreach (var child in parent.Children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }
}
