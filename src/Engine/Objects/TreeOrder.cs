using Engine.Program;

namespace Engine.Objects;

/// <summary>Numbers all objects depth first, anew only when the tree has changed.</summary>
static class TreeOrder
{
    static bool outdated = true;

    /// <summary>Grows whenever an interface element gets another place in the tree.</summary>
    public static int InterfaceVersion { get; private set; }

    public static void Changed(SceneObject moved)
    {
        outdated = true;
        if (moved.IsInterface) InterfaceVersion++;
        Redraw.Request();
    }

    public static void Refresh()
    {
        if (!outdated) return;

        outdated = false;
        var next = 0;
        foreach (var root in World.Roots) Number(root, ref next);
    }

    static void Number(SceneObject top, ref int next)
    {
        top.OrderInTree = next++;
        foreach (var child in top.Children) Number(child, ref next);
    }
}
