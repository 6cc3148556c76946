using System.Globalization;

namespace Engine.Program;

/// <summary>What the program was started with: "--name value" pairs, and perhaps a link.</summary>
public sealed class Arguments
{
    /// <summary>What can be said, as one would write it, and what it does. A program adds its own.</summary>
    public static readonly (string Usage, string Effect)[] Options =
    [
        ("--data FOLDER", "keeps the player's data there, in place of the usual folder"),
        ("--size 800x1280", "size of the window"),
        ("--density 160", "pixels in an inch, in place of the screen's own"),
        ("--insets 0,50,0,80", "leaves free what a system bar would cover: left, bottom, right, top"),
        ("--script FILE", "replays inputs and takes pictures"),
        ("--log info", "tells more on standard error"),
        ("--help", "lists these options"),
    ];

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

    /// <summary>Throws a <see cref="FormatException"/> when something was given that is none of these options, or has no sound value.</summary>
    public void Check(IEnumerable<(string Usage, string Effect)> options)
    {
        var usages = options.ToDictionary(static option => option.Usage.Split(' ')[0][2..], static option => option.Usage);
        foreach (var (name, value) in values)
        {
            if (!usages.TryGetValue(name, out var usage)) throw new FormatException($"there is no option \"--{name}\"; \"--help\" lists them all");
            if (!HasSoundValue(name, value, usage)) throw new FormatException($"\"{$"--{name} {value}".TrimEnd()}\" should look like \"{usage}\"");
        }
    }

    bool HasSoundValue(string name, string value, string usage) => name switch
    {
        "size" => Numbers(name, 'x') is [> 0, > 0],
        "insets" => Numbers(name, ',') is [>= 0, >= 0, >= 0, >= 0],
        "density" => float.TryParse(value, CultureInfo.InvariantCulture, out var density) && density > 0,
        "log" => Enum.TryParse<LogLevel>(value, ignoreCase: true, out _),
        _ => value != "" == usage.Contains(' '),
    };

    int[] Numbers(string name, char separator) =>
        this[name] is { } text ? [.. text.Split(separator).Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : -1)] : [];
}
