using System.Globalization;
using System.Text.Json;

namespace Gildrun.Platform;

/// <summary>
/// Values that change the game without a new version: those of a file that comes with the program, and over them those of
/// one of the same name in the data folder.
/// </summary>
public sealed class RemoteConfiguration(string name)
{
    /// <summary>All values as texts.</summary>
    public IReadOnlyDictionary<string, string> Values { get; private set; } = new Dictionary<string, string>();

    /// <summary>Reads both files anew. A missing one has no values, a damaged one neither.</summary>
    public void Fetch()
    {
        var values = new Dictionary<string, string>();
        Add(values, Resources.Load<string>("Data/" + name));
        Add(values, ReadOwn());
        Values = values;
    }

    string? ReadOwn()
    {
        try
        {
            var path = Path.Combine(Folders.Data, name + ".json");
            return File.Exists(path) ? File.ReadAllText(path) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"The {name} in the data folder could not be read");
            return null;
        }
    }

    void Add(Dictionary<string, string> values, string? text)
    {
        if (text is null) return;

        try
        {
            if (Json.Read(text) is not Dictionary<string, object?> read) throw new JsonException("It holds no object.");

            foreach (var (key, value) in read)
                values[key] = value is string or bool or long or double ? Convert.ToString(value, CultureInfo.InvariantCulture)! : Json.Write(value);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, $"A file of {name} is no JSON object, so it has no values");
        }
    }
}
