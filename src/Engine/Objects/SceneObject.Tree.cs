namespace Engine.Objects;

public sealed partial class SceneObject
{
    public SceneObject? Parent { get; private set; }

    public ChildList Children => new(children);

    /// <summary>The place among the parent's children, counted after the object has left its old one.</summary>
    public int ChildIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this)) return;

            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TreeOrder.Changed(this);
            Parent?.TellChildrenChanged();
        }
    }

    public void MoveFirst() => ChildIndex = 0;
    public void MoveLast() => ChildIndex = int.MaxValue;

    public bool IsBelow(SceneObject other)
    {
        for (var above = this; above is not null; above = above.Parent)
            if (above == other) return true;
        return false;
    }

    /// <summary>Puts the object last below another one, either where it was in the world or with its local values kept.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld)
    {
        if (parent == Parent) return;
        if (parent is not null && parent.IsBelow(this)) throw new InvalidOperationException($"{parent.Path} is below {Path} and can't be its parent");

        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.WorldScale);
        var formerParent = Parent;
        Siblings?.Remove(this);
        Parent = parent;
        Siblings?.Add(this);
        TreeOrder.Changed(this);
        Transform.MarkMovedTree();
        if (keepWorld) Transform.Restore(position, rotation, scale);
        UpdateActivity();
        for (var i = 0; i < components.Count; i++) components[i].TellParentChanged();
        formerParent?.TellChildrenChanged();
        parent?.TellChildrenChanged();
    }

    void TellChildrenChanged()
    {
        for (var i = 0; i < components.Count; i++) components[i].OnChildrenChanged();
    }

    // A prototype stands outside of the world, so it has no place among the roots.
    List<SceneObject>? Siblings => Parent?.children ?? (isInert ? null : World.Roots);
}
