using System.Text.Json;
using Engine.Hosting;

namespace Engine.Files;

/// <summary>Small values apart from the saved game: whole numbers and texts by name. For any thread.</summary>
public static class Preferences
{
    const string FileName = "preferences.json";

    static readonly Lock gate = new();
    // Apart from the gate, so that nobody who reads a value waits for the disk.
    static readonly Lock writing = new();
    static Dictionary<string, JsonElement>? values;
    static bool changed;

    static string FilePath => Path.Combine(Folders.Data, FileName);

    public static bool Has(string name)
    {
        lock (gate) return Values.ContainsKey(name);
    }

    public static int GetInt(string name, int fallback = 0) =>
        Find(name) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt32(out var number) ? number : fallback;

    public static string? GetText(string name, string? fallback = "") =>
        Find(name) is { ValueKind: JsonValueKind.String } value ? value.GetString() : fallback;

    public static void Set(string name, int value) => Put(name, JsonSerializer.SerializeToElement(value));
    public static void Set(string name, string value) => Put(name, JsonSerializer.SerializeToElement(value));

    public static void Delete(string name)
    {
        lock (gate) changed |= Values.Remove(name);
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            changed |= Values.Count > 0;
            Values.Clear();
        }
    }

    /// <summary>Writes what has changed; true when the file holds everything.</summary>
    public static bool Flush()
    {
        lock (writing)
        {
            byte[] text;
            lock (gate)
            {
                if (!changed) return true;

                text = JsonSerializer.SerializeToUtf8Bytes(Values);
                changed = false;
            }

            try
            {
                SafeFile.Write(FilePath, text);
                return true;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Exception(exception, "The preferences could not be written and stay in memory");
                lock (gate) changed = true;
                return false;
            }
        }
    }

    /// <summary>Forgets what is in memory, so that the next question reads the file.</summary>
    public static void Reload()
    {
        lock (gate)
        {
            values = null;
            changed = false;
        }
    }

    static Dictionary<string, JsonElement> Values => values ??= Read();

    static JsonElement? Find(string name)
    {
        lock (gate) return Values.TryGetValue(name, out var value) ? value : null;
    }

    static void Put(string name, JsonElement value)
    {
        lock (gate)
        {
            Values[name] = value;
            changed = true;
        }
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
