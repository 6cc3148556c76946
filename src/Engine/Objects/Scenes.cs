namespace Engine.Objects;

/// <summary>The scenes by name: each a method that builds everything below one root.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action<SceneObject>> builders = [];
    static readonly List<SceneLoad> waiting = [];

    public static void Register(string name, Action<SceneObject> build) => builders[name] = build;

    /// <summary>Adds a scene to what is there, at the start of the next frame.</summary>
    public static SceneLoad Load(string name)
    {
        if (!builders.TryGetValue(name, out var build)) throw new ArgumentException($"There is no scene \"{name}\"", nameof(name));

        var load = new SceneLoad(name, build);
        waiting.Add(load);
        return load;
    }

    /// <summary>The first active object of this name, or null.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in World.Roots)
            if (Find(root, name) is { } found) return found;
        return null;
    }

    /// <summary>All components of this class or interface on active objects.</summary>
    public static List<T> All<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in World.Roots) root.AllInChildren(found, inactiveToo);
        return found;
    }

    internal static void LoadWaiting()
    {
        if (waiting.Count == 0) return;

        var loads = waiting.ToArray();
        waiting.Clear();
        foreach (var load in loads) load.Finish();
    }

    internal static void Reset() => waiting.Clear();

    static SceneObject? Find(SceneObject top, string name)
    {
        if (!top.ActiveInTree || top.IsDestroyed) return null;
        if (top.Name == name) return top;

        foreach (var child in top.Children)
            if (Find(child, name) is { } found) return found;
        return null;
    }
}
