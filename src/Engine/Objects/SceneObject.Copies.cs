namespace Engine.Objects;

public sealed partial class SceneObject
{
    Action<SceneObject>? builder;

    /// <summary>Builds an object whole before its first hook runs, and remembers how, so that it can be copied later.</summary>
    public static SceneObject Make(string name, SceneObject? parent, Action<SceneObject> build) =>
        Make(name, parent, parent?.IsInterface ?? false, build);

    public static SceneObject MakeForInterface(string name, SceneObject? parent, Action<SceneObject> build) =>
        Make(name, parent, isInterface: true, build);

    /// <summary>
    /// A new object like this one was when it was built, with this one's name, switch and placement.
    /// Run-time listeners and values do not come along.
    /// </summary>
    public SceneObject Copy(SceneObject? newParent)
    {
        if (builder is null) throw new InvalidOperationException($"{Path} can't be copied, because it was not made by a builder");

        World.BeginBuild();
        try
        {
            var copy = Make(Name, newParent, IsInterface, builder);
            copy.active = active;
            copy.PassActivityDown();
            copy.TakePlacement(this);
            return copy;
        }
        finally
        {
            World.EndBuild();
        }
    }

    static SceneObject Make(string name, SceneObject? parent, bool isInterface, Action<SceneObject> build)
    {
        World.BeginBuild();
        try
        {
            var made = new SceneObject(name, parent, isInterface) { builder = build };
            build(made);
            return made;
        }
        finally
        {
            World.EndBuild();
        }
    }

    void TakePlacement(SceneObject other)
    {
        if (IsInterface && other.IsInterface)
        {
            UIRect own = Rect, theirs = other.Rect;
            (own.AnchorMin, own.AnchorMax, own.Pivot) = (theirs.AnchorMin, theirs.AnchorMax, theirs.Pivot);
            (own.AnchoredPosition, own.SizeOffset) = (theirs.AnchoredPosition, theirs.SizeOffset);
        }
        else Transform.LocalPosition = other.Transform.LocalPosition;

        Transform.LocalRotation = other.Transform.LocalRotation;
        Transform.LocalScale = other.Transform.LocalScale;
    }
}
