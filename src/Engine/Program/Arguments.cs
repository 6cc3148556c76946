using System.Globalization;

namespace Engine.Program;

/// <summary>What the program was started with: "--name value" pairs, and perhaps a link.</summary>
public sealed class Arguments
{
    /// <summary>A program adds its own.</summary>
    public static readonly StartOption[] Options =
    [
        new("--data FOLDER", "keeps the player's data there, in place of the usual folder"),
        new("--size 800x1280", "size of the window, in place of its last one", static value => Numbers(value, 'x') is [> 0, > 0]),
        new("--density 160", "pixels in an inch, in place of the screen's own",
            static value => float.TryParse(value, CultureInfo.InvariantCulture, out var density) && density > 0),
        new("--insets 0,50,0,80", "leaves free what a system bar would cover: left, bottom, right, top",
            static value => Numbers(value, ',') is [>= 0, >= 0, >= 0, >= 0]),
        new("--script FILE", "replays inputs and takes pictures"),
        new("--log info", $"tells more on standard error, or less: {string.Join(", ", Enum.GetNames<LogLevel>()).ToLowerInvariant()}",
            static value => Enum.TryParse<LogLevel>(value, ignoreCase: true, out _)),
        new("--help", "lists these options"),
    ];

    readonly Dictionary<string, string> values = [];

    public Arguments(params ReadOnlySpan<string> given)
    {
        for (var i = 0; i < given.Length; i++)
        {
            if (IsLink(given[i])) Link = given[i];
            else if (!given[i].StartsWith("--")) throw new FormatException($"\"{given[i]}\" is neither a link nor an option, which begin with \"--\"");
            else if (i + 1 == given.Length || given[i + 1].StartsWith("--") || IsLink(given[i + 1])) values[given[i][2..]] = "";
            else values[given[i][2..]] = given[++i];
        }
    }

    /// <summary>The argument that begins like "program://", or null. It is never the value of the option before it.</summary>
    public string? Link { get; }

    /// <summary>A folder for the player's data in place of the usual one.</summary>
    public string? DataFolder => this["data"];

    /// <summary>A file of inputs to be replayed.</summary>
    public string? Script => this["script"];

    /// <summary>Pixels in an inch, in place of the screen's own.</summary>
    public float? Density => this["density"] is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : null;

    public LogLevel LogLevel => this["log"] is { } text ? Enum.Parse<LogLevel>(text, ignoreCase: true) : LogLevel.Warning;

    /// <summary>"1280x800"; the size of the window, in place of its last one.</summary>
    public (int Width, int Height)? WindowSize => Numbers(this["size"], 'x') is [var width, var height] ? (width, height) : null;

    /// <summary>"left,bottom,right,top"; what a system bar would cover.</summary>
    public ScreenInsets Insets => Numbers(this["insets"], ',') is [var left, var bottom, var right, var top] ? new(left, bottom, right, top) : default;

    /// <summary>The value of an option, empty when it has none, or null when it was not given.</summary>
    public string? this[string name] => values.GetValueOrDefault(name);

    /// <summary>Throws a <see cref="FormatException"/> when something was given that is none of these options, or has no sound value.</summary>
    public void Check(StartOption[] options)
    {
        foreach (var (name, value) in values)
        {
            var known = Array.Find(options, option => option.Name == name);
            if (known == default) throw new FormatException($"there is no option \"--{name}\"; \"--help\" lists them all");
            if (!known.IsSound(value)) throw new FormatException($"\"{$"--{name} {value}".TrimEnd()}\" should look like this:\n{known}");
        }
    }

    // Values may hold links, as the JSON of a reminder does.
    static bool IsLink(string text) => text.IndexOf("://", StringComparison.Ordinal) is > 0 and var end && Uri.CheckSchemeName(text[..end]);

    static int[] Numbers(string? text, char separator) =>
        text is null ? [] : [.. text.Split(separator).Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : -1)];
}
