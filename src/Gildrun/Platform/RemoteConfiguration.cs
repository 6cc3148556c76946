using System.Globalization;
using System.Text.Json;

namespace Gildrun.Platform;

/// <summary>
/// Values that change the game without a new version: those of a file that comes with the program, and over them those of
/// one of the same name in the data folder.
/// </summary>
public sealed class RemoteConfiguration(string name)
{
    // All values are in each save, too.
    const int MostBytes = 1 << 18;

    static readonly TimeSpan longestFetch = TimeSpan.FromSeconds(30);

    /// <summary>The one in the data folder.</summary>
    public string OwnFile => Path.Combine(Folders.Data, name + ".json");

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

    /// <summary>
    /// Replaces the file in the data folder by what the server says now, if there is a server and the file is older than this.
    /// Tells whether the file is as it should be.
    /// </summary>
    public void Update(TimeSpan leastAge, Action<bool> done)
    {
        // A file from the future comes from a clock that was wrong: it is as good as old.
        if (Servers.Find(name) is not { } server || (DateTime.UtcNow - File.GetLastWriteTimeUtc(OwnFile)).Duration() < leastAge)
        {
            done(true);
            return;
        }
        new WebRequest(WebMethod.Get, server) { TimeLimit = longestFetch }.Send(answer =>
        {
            if (answer.Error is not null) Log.Warning($"The {name} of the server did not come: {answer.Error}");
            done(answer.Error is null && TryKeep(answer));
        });
    }

    bool TryKeep(WebAnswer answer)
    {
        if (answer.Content.Length > MostBytes)
        {
            Log.Warning($"The {name} of the server is longer than {MostBytes >> 10} KB, so the former one stays");
            return false;
        }
        try
        {
            if (Json.Read(answer.Text) is not Dictionary<string, object?>) throw new JsonException("It holds no object.");

            SafeFile.Write(OwnFile, answer.Content);
            return true;
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"The {name} of the server can't be used");
            return false;
        }
    }

    string? ReadOwn()
    {
        try
        {
            return File.Exists(OwnFile) ? File.ReadAllText(OwnFile) : null;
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
