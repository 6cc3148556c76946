using Engine.Objects;
using Engine.Program;

namespace Engine.Assets;

/// <summary>
/// What the program brings along, by the path below its resource folder, with or without the file's ending:
/// pictures, texts, sounds and fonts from files, templates and data assets from code.
/// </summary>
public static class Resources
{
    readonly record struct Key(string Path, Type Type);

    static readonly Dictionary<Key, object> loaded = [];
    static readonly Dictionary<string, List<Lazy<object>>> provided = [];

    /// <summary>The folder that holds the files.</summary>
    public static string Root { get; set; } = Path.Combine(AppContext.BaseDirectory, "Resources");

    /// <summary>Puts something made in code under a path; it is made when first asked for.</summary>
    public static void Provide(string path, Func<object> make)
    {
        if (!provided.TryGetValue(path, out var things)) provided[path] = things = [];
        things.Add(new(() => Prepared(make())));
    }

    /// <summary>The thing of this type at this path, or null. Asked again, it is the same one.</summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    /// <summary>The bytes of the file at this path, or null. The ending must be named.</summary>
    public static byte[]? LoadBytes(string path) => IsSafe(path) && FindFile(path, [""]) is { } file ? ReadBytes(file) : null;

    /// <summary>Everything of this type below a folder, in the order of the names.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class
    {
        if (!IsSafe(folder)) return [];

        var start = folder.TrimEnd('/') + "/";
        var paths = new SortedSet<string>(provided.Keys.Where(p => p.StartsWith(start, StringComparison.Ordinal)), StringComparer.Ordinal);
        if (AssetReader.For(typeof(T)) is { } reader && Directory.Exists(Path.Combine(Root, folder)))
        {
            foreach (var file in Directory.EnumerateFiles(Path.Combine(Root, folder), "*", SearchOption.AllDirectories))
                if (reader.Endings.Contains(Path.GetExtension(file))) paths.Add(Path.GetRelativePath(Root, file).Replace('\\', '/'));
        }
        return [.. paths.Select(Load<T>).OfType<T>()];
    }

    /// <summary>Lets go of one thing that came from a file, and leaves it to those who still hold it.</summary>
    public static void Forget(object thing)
    {
        foreach (var (key, known) in loaded)
            if (ReferenceEquals(known, thing)) loaded.Remove(key);
    }

    /// <summary>Lets go of everything from files that no one else holds, and gives free memory back to the system. Takes some milliseconds.</summary>
    public static void UnloadUnused()
    {
        var held = loaded.Select(entry => (entry.Key, Thing: new WeakReference(entry.Value))).ToArray();
        loaded.Clear();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        foreach (var (key, thing) in held)
            if (thing.Target is { } alive) loaded[key] = alive;
        NativeHeap.GiveBack();
    }

    static object? Load(string path, Type type)
    {
        if (!IsSafe(path)) return null;
        if (provided.TryGetValue(path, out var things) && things.Find(thing => type.IsInstanceOfType(thing.Value)) is { } made) return made.Value;

        var key = new Key(path, type);
        if (loaded.TryGetValue(key, out var known) && known.Exists()) return known;
        if (AssetReader.For(type) is not { } reader || FindFile(path, reader.Endings) is not { } file || ReadBytes(file) is not { } bytes) return null;

        try
        {
            var thing = reader.Read(bytes, file);
            if (thing is EngineObject { Name: "" } asset) asset.Name = Path.GetFileNameWithoutExtension(file);
            return loaded[key] = thing;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"\"{path}\" could not be read as {type.Name}");
            return null;
        }
    }

    static object Prepared(object thing)
    {
        if (thing is DataAsset asset) asset.OnLoaded();
        return thing;
    }

    static byte[]? ReadBytes(string file)
    {
        try
        {
            return File.ReadAllBytes(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"\"{file}\" could not be read");
            return null;
        }
    }

    static string? FindFile(string path, ReadOnlySpan<string> endings)
    {
        var whole = Path.Combine(Root, path);
        foreach (var ending in endings)
            if (whole.EndsWith(ending, StringComparison.Ordinal) && File.Exists(whole)) return whole;
        foreach (var ending in endings)
            if (File.Exists(whole + ending)) return whole + ending;

        // Callers may name the ending of another format than the one the file has.
        var bare = Path.ChangeExtension(whole, null);
        foreach (var ending in endings)
            if (File.Exists(bare + ending)) return bare + ending;
        return null;
    }

    static bool IsSafe(string path)
    {
        if (path != "" && !Path.IsPathRooted(path) && !path.Split('/', '\\').Contains("..")) return true;

        Log.Error($"\"{path}\" is no path below the resources");
        return false;
    }
}
