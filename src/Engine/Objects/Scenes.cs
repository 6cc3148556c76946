using Engine.Program;

namespace Engine.Objects;

/// <summary>The scenes by name: each a method that builds everything below one root.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action<SceneObject>> builders = [];
    static readonly List<string> waiting = [];

    public static void Register(string name, Action<SceneObject> build) => builders[name] = build;

    /// <summary>Adds a scene to what is there, at the start of the next frame.</summary>
    public static void Load(string name)
    {
        if (!builders.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\"", nameof(name));

        waiting.Add(name);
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

        var names = waiting.ToArray();
        waiting.Clear();
        foreach (var name in names) Build(name);
    }

    internal static void Reset() => waiting.Clear();

    static void Build(string name)
    {
        try
        {
            SceneObject.Make(name, null, builders[name]);
            World.StartPending();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The scene \"{name}\" could not be built");
        }
    }
}
