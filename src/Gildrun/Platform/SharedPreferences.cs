/*
 * Keeps small sets of values as JSON objects, a file for each name in the folder "shared" of the
 * data folder. Read, Set and Clear go through Access, which holds one lock for the whole step and
 * turns disk errors into a log entry. Nothing is cached, so Read and Set go to the file.
 */
using System.Text;
using System.Text.Json;

namespace Gildrun.Platform;

/// <summary>Values that libraries leave for one another, in a JSON file for each name. For any thread.</summary>
public static class SharedPreferences
{
    public const string Default = "default";

    static readonly Lock gate = new();

    /// <summary>Empty when nothing was ever kept under that name.</summary>
    public static IReadOnlyDictionary<string, object?> Read(string name)
    {
        // Stays the answer when Access catches an error, since the assignment is then never
        // reached.
        IReadOnlyDictionary<string, object?> values = new Dictionary<string, object?>();
        Access(name, path => values = Values(path));
        return values;
    }

    public static void Set(string name, string key, object value) => Access(name, path =>
    {
        var values = Values(path);
        // An unchanged value costs no write. Boxed numbers are equal just when their types are
        // too: an int 5 is not a long 5.
        if (Equals(values.GetValueOrDefault(key), value)) return;

        values[key] = value;
        // The folder may not be there before the first value is written.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        SafeFile.Write(path, Encoding.UTF8.GetBytes(Json.Write(values)));
    });

    public static string FileOf(string name) => Path.Combine(Folders.Data, "shared", name + ".json");

    public static void Clear(string name) => Access(name, SafeFile.Delete);

    static void Access(string name, Action<string> action)
    {
        try
        {
            lock (gate) action(FileOf(name));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"The shared values \"{name}\" are out of reach");
        }
    }

    static Dictionary<string, object?> Values(string path)
    {
        if (!SafeFile.MayExist(path)) return [];

        try
        {
            return Json.Read(File.ReadAllText(path)) as Dictionary<string, object?> ?? [];
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, $"{path} is damaged, so it holds nothing");
            return [];
        }
    }
}
