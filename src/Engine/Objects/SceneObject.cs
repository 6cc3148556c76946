using Engine.Program;

namespace Engine.Objects;

/// <summary>A thing in the world or on the screen: a name, a place in the tree, a placement, and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> children = [];
    readonly bool isInert = World.IsInert;

    bool active = true;
    int layer;

    /// <summary>Below an interface element this makes another one, else an object of the world.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, parent?.IsInterface ?? false) { }

    SceneObject(string name, SceneObject? parent, bool isInterface)
    {
        Name = name;
        Transform = isInterface ? new UIRect(this) : new Transform(this);
        ActiveInTree = parent?.ActiveInTree ?? true;
        layer = parent?.layer ?? 0;
        Parent = parent;
        Siblings?.Add(this);
        TreeOrder.Changed(this);
        parent?.TellChildrenChanged();
    }

    /// <summary>An interface element, also where its parent is none.</summary>
    public static SceneObject ForInterface(string name, SceneObject? parent = null) => new(name, parent, isInterface: true);

    public Transform Transform { get; }

    /// <summary>The placement of an interface element.</summary>
    public UIRect Rect => Transform as UIRect ?? throw new InvalidOperationException($"{Path} is no interface element");

    public bool IsInterface => Transform is UIRect;

    /// <summary>A free word by which others recognise the object.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            UpdateActivity();
            Parent?.TellChildrenChanged();
        }
    }

    /// <summary>Whether the object and all above it are switched on.</summary>
    public bool ActiveInTree { get; private set; }

    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layer = value;
            Redraw.Request();
        }
    }

    /// <summary>The number of the object when the tree is walked depth first.</summary>
    internal int OrderInTree { get; set; }

    public void SetLayerOfTree(int newLayer)
    {
        Layer = newLayer;
        foreach (var child in children) child.SetLayerOfTree(newLayer);
    }

    /// <summary>The names from the root down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Gone with its components at once for everyone who asks; freed with its children at the end of the frame.</summary>
    public override void Destroy()
    {
        if (IsDestroyed) return;

        MarkDestroyed();
        World.FreeLater(this);
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components) component.MarkGone();
    }

    private protected override void Free()
    {
        MarkDestroyed();
        for (var i = components.Count - 1; i >= 0; i--) components[i].DestroyNow();
        while (children.Count > 0) children[^1].DestroyNow();
        Siblings?.Remove(this);
        TreeOrder.Changed(this);
        Parent?.TellChildrenChanged();
        base.Free();
    }

    void UpdateActivity()
    {
        Redraw.Request();
        if (PassActivityDown() && !isInert) World.FollowTree(this);
    }

    bool PassActivityDown()
    {
        var now = active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return false;

        ActiveInTree = now;
        foreach (var child in children) child.PassActivityDown();
        return true;
    }
}
