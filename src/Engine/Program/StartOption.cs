namespace Engine.Program;

/// <summary>Something that can be said when the program is started.</summary>
/// <param name="Usage">As one would write it, with an example of its value.</param>
/// <param name="Effect">What it does; it names the values, where they are few.</param>
/// <param name="Takes">Tells sound values from mistyped ones. Without it, any will do.</param>
/// <param name="Names">Lists many values, in lines of their own. Only whoever reads the list pays for it.</param>
public readonly record struct StartOption(string Usage, string Effect, Func<string, bool>? Takes = null, Func<string>? Names = null)
{
    const int Indent = 21;
    const int Width = 80;

    public string Name => Usage.Split(' ')[0][2..];

    /// <summary>Its lines in a list of all.</summary>
    public override string ToString() =>
        Usage.PadRight(Indent - 1) + " " + string.Join($"\n{new string(' ', Indent)}", Wrap(Names is null ? Effect : $"{Effect}:\n{Names()}"));

    public bool IsSound(string value) => value != "" == Usage.Contains(' ') && (value == "" || Takes is null || Takes(value));

    static IEnumerable<string> Wrap(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            var rest = line;
            while (rest.Length > Width - Indent && rest.LastIndexOf(' ', Width - Indent) is > 0 and var end)
            {
                yield return rest[..end];
                rest = rest[(end + 1)..];
            }
            yield return rest;
        }
    }
}
