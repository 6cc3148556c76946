namespace Engine.Assets;

/// <summary>The resources of one folder, loaded and let go together.</summary>
public sealed class Bundle(string folder)
{
    readonly HashSet<object> taken = [];

    public string Name => folder;

    public T? Load<T>(string name) where T : class
    {
        var thing = Resources.Load<T>($"{folder}/{name}");
        if (thing is not null) taken.Add(thing);
        return thing;
    }

    /// <summary>Everything of this type, in the order of the names.</summary>
    public List<T> LoadAll<T>() where T : class
    {
        var things = Resources.LoadAll<T>(folder);
        taken.UnionWith(things);
        return things;
    }

    /// <summary>Lets go of the bundle, and on demand of all that was loaded from it.</summary>
    public void Unload(bool contentsToo)
    {
        if (contentsToo)
            foreach (var thing in taken) Resources.Unload(thing);
        taken.Clear();
    }
}
