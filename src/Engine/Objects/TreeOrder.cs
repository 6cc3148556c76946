using Engine.Hosting;

namespace Engine.Objects;

/// <summary>Numbers all objects depth first, anew only when the tree has changed.</summary>
static class TreeOrder
{
    static bool outdated = true;

    public static void Changed()
    {
        outdated = true;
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
