using System.Globalization;

namespace Engine.Hosting;

/// <summary>What the program was started with: "--name value" pairs, and perhaps a link.</summary>
public sealed class Arguments
{
    readonly Dictionary<string, string> values = [];

    public Arguments(params ReadOnlySpan<string> given)
    {
        for (var i = 0; i < given.Length; i++)
        {
            if (given[i].Contains("://")) Link = given[i];
            else if (!given[i].StartsWith("--")) throw new FormatException($"\"{given[i]}\" is neither a link nor an option, which begin with \"--\"");
            else if (i + 1 == given.Length || given[i + 1].StartsWith("--")) values[given[i][2..]] = "";
            else values[given[i][2..]] = given[++i];
        }
    }

    /// <summary>The argument that holds "://", or null.</summary>
    public string? Link { get; }

    /// <summary>A folder for the player's data in place of the usual one.</summary>
    public string? DataFolder => this["data"];

    /// <summary>A file of inputs to be replayed.</summary>
    public string? Script => this["script"];

    /// <summary>Pixels in an inch, in place of the screen's own.</summary>
    public float? Density => this["density"] is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : null;

    public LogLevel LogLevel => this["log"] is { } text ? Enum.Parse<LogLevel>(text, ignoreCase: true) : LogLevel.Warning;

    /// <summary>"1280x800"; the size of the window.</summary>
    public (int Width, int Height) WindowSize => Numbers("size", 'x') is [var width, var height] ? (width, height) : (1280, 800);

    /// <summary>"left,bottom,right,top"; what a system bar would cover.</summary>
    public ScreenInsets Insets => Numbers("insets", ',') is [var left, var bottom, var right, var top] ? new(left, bottom, right, top) : default;

    /// <summary>The value of an option, empty when it has none, or null when it was not given.</summary>
    public string? this[string name] => values.GetValueOrDefault(name);

    int[] Numbers(string name, char separator) =>
        this[name] is { } text ? [.. text.Split(separator).Select(part => int.Parse(part, CultureInfo.InvariantCulture))] : [];
}
