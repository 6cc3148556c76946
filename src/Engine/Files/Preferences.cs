using System.Text.Json;
using Engine.Program;

namespace Engine.Files;

/// <summary>Small values apart from the saved game: whole numbers and texts by name. For any thread.</summary>
public static class Preferences
{
    const string FileName = "preferences.json";

    static readonly Lock gate = new();
    // Apart from the gate, so that nobody who reads a value waits for the disk.
    static readonly Lock writing = new();
    static readonly Dictionary<string, JsonElement> values = [];
    static bool isRead, isOutOfReach, changed;

    public static string FilePath => Path.Combine(Folders.Data, FileName);

    /// <summary>
    /// False while there is a file that can't be opened. Then all have their defaults, and nothing is written, until the
    /// file can be read and replaces what was set meanwhile.
    /// </summary>
    public static bool AreWithinReach
    {
        get
        {
            lock (gate)
            {
                _ = Values;
                return isRead;
            }
        }
    }

    public static bool Has(string name)
    {
        lock (gate) return Values.ContainsKey(name);
    }

    public static int GetInt(string name, int fallback = 0) =>
        Find(name) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt32(out var number) ? number : fallback;

    public static string? GetText(string name, string? fallback = "")
    {
        try
        {
            return Find(name) is { ValueKind: JsonValueKind.String } value ? value.GetString() : fallback;
        }
        catch (InvalidOperationException exception)
        {
            // A turned bit may have left half a letter.
            Log.Exception(exception, $"The preference {name} could not be read and has its default");
            return fallback;
        }
    }

    public static void Set(string name, int value) => Put(name, JsonSerializer.SerializeToElement(value, PreferencesText.Default.Int32));
    public static void Set(string name, string value) => Put(name, JsonSerializer.SerializeToElement(value, PreferencesText.Default.String));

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

                var all = Values;
                if (!isRead || Folders.IsDataOfAnother) return false;

                text = JsonSerializer.SerializeToUtf8Bytes(all, PreferencesText.Default.All);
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
            values.Clear();
            isRead = isOutOfReach = changed = false;
        }
    }

    static Dictionary<string, JsonElement> Values
    {
        get
        {
            if (!isRead) Read();
            return values;
        }
    }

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

    static void Read()
    {
        try
        {
            var text = SafeFile.MayExist(FilePath) ? File.ReadAllText(FilePath) : "{}";
            foreach (var (name, value) in Parse(text) ?? ParseLines(text)) values[name] = value;
            isRead = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!isOutOfReach) Log.Exception(exception, "The preferences can't be opened, so all have their defaults for now");
            isOutOfReach = true;
        }
    }

    static Dictionary<string, JsonElement> ParseLines(string damaged)
    {
        Log.Warning("The preferences are damaged. Those that can't be read have their defaults");
        var whole = new Dictionary<string, JsonElement>();
        foreach (var line in damaged.Split('\n'))
            foreach (var (name, value) in Parse($"{{{line.Trim().TrimEnd(',')}}}") ?? []) whole[name] = value;
        return whole;
    }

    /// <summary>Null when the text is no JSON object.</summary>
    static Dictionary<string, JsonElement>? Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, PreferencesText.Default.All);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
