namespace Engine.Program;

/// <summary>Something that can be said when the program is started.</summary>
/// <param name="Usage">As one would write it, with an example of its value.</param>
/// <param name="Effect">What it does; it names the values, where they are few.</param>
/// <param name="Takes">Tells sound values from mistyped ones. Without it, any will do.</param>
public readonly record struct StartOption(string Usage, string Effect, Func<string, bool>? Takes = null)
{
    public string Name => Usage.Split(' ')[0][2..];

    /// <summary>The line that tells of it in a list of all.</summary>
    public override string ToString() => $"{Usage,-20} {Effect}";

    public bool IsSound(string value) => value != "" == Usage.Contains(' ') && (value == "" || Takes is null || Takes(value));
}
