using System.Text.Json;
using Engine.Hosting;

namespace Engine.Files;

/// <summary>Small values apart from the saved game: whole numbers and texts by name.</summary>
public static class Preferences
{
    const string FileName = "preferences.json";

    static Dictionary<string, JsonElement>? values;
    static bool changed;

    static string FilePath => Path.Combine(Folders.Data, FileName);

    public static bool Has(string name) => Values.ContainsKey(name);

    public static int GetInt(string name, int fallback = 0) =>
        Values.TryGetValue(name, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number) ? number : fallback;

    public static string? GetText(string name, string? fallback = "") =>
        Values.TryGetValue(name, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : fallback;

    public static void Set(string name, int value) => Put(name, JsonSerializer.SerializeToElement(value));
    public static void Set(string name, string value) => Put(name, JsonSerializer.SerializeToElement(value));

    public static void Delete(string name) => changed |= Values.Remove(name);

    public static void DeleteAll()
    {
        changed |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes what has changed; true when the file holds everything.</summary>
    public static bool Flush()
    {
        if (!changed) return true;

        try
        {
            SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values));
            changed = false;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "The preferences could not be written and stay in memory");
            return false;
        }
    }

    /// <summary>Forgets what is in memory, so that the next question reads the file.</summary>
    public static void Reload()
    {
        values = null;
        changed = false;
    }

    static Dictionary<string, JsonElement> Values => values ??= Read();

    static void Put(string name, JsonElement value)
    {
        Values[name] = value;
        changed = true;
    }

    static Dictionary<string, JsonElement> Read()
    {
        try
        {
            if (File.Exists(FilePath))
                return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(FilePath)) ?? [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(exception, "The preferences could not be read, so all have their defaults");
        }
        return [];
    }
}
