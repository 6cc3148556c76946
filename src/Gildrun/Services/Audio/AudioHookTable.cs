/*
 * Turns the text of a table into hooks and finds the fields for them by reflection. The public
 * Fill first lists the paths of the object's hooks, crosses off those that have a line, and logs
 * the rest. The private Fill follows one dotted path and sets the field at its end.
 */
using System.Reflection;
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Reads which sounds a hook plays: a line each with the hook's name, its sounds, and those for reduced audio.</summary>
public static class AudioHookTable
{
    const string SoundFolder = "Sounds/";

    /// <summary>Gives the named fields of a hook asset their sounds; a dot leads into a nested group.</summary>
    public static void Fill(KTRCoreAudioHooks hooks, string table)
    {
        var silent = HookNames(hooks).ToHashSet();
        // The first line that is not empty is taken for the heading.
        foreach (var line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            var columns = line.TrimEnd('\r').Split('\t');
            if (columns.Length != 3) throw new FormatException($"Not three columns: \"{line}\"");
            Fill(hooks, columns[0].Split('.'), Names(columns[1]), Names(columns[2]));
            silent.Remove(columns[0]);
        }
        if (silent.Count > 0) KTRLogger.LogError($"Nothing is heard of these, as hooks.tsv has no line for them: {string.Join(", ", silent)}");
    }

    /// <summary>
    /// Gives paths as the table writes them: a hook or an array of hooks by its name, a nested
    /// class as group.hook. The nested object must not be null; a bool gives nothing.
    /// </summary>
    static IEnumerable<string> HookNames(object group) => group.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).SelectMany(field =>
        field.FieldType == typeof(KTRAudioHook) || field.FieldType == typeof(KTRAudioHook[]) ? [field.Name]
        : field.FieldType.IsClass ? HookNames(field.GetValue(group)!).Select(name => $"{field.Name}.{name}") : []);

    static void Fill(object group, ReadOnlySpan<string> path, string[] sounds, string[] reduced)
    {
        var field = group.GetType().GetField(path[0], BindingFlags.Instance | BindingFlags.Public)
            ?? throw new FormatException($"{group.GetType().Name} has no hook \"{path[0]}\"");
        if (path.Length > 1)
        {
            Fill(field.GetValue(group)!, path[1..], sounds, reduced);
            return;
        }
        // One reduced sound serves all: "a b" with "r" gives (a, r) and (b, r). Two or more are
        // matched by place, so there must be one for each sound; with none it is null.
        var hooks = sounds.Select((sound, i) => new KTRAudioHook(Clip(sound), Clip(reduced.Length > 1 ? reduced[i] : reduced.FirstOrDefault()))).ToArray();
        field.SetValue(group, field.FieldType.IsArray ? hooks : hooks[0]);
    }

    static string[] Names(string column) => column.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static SoundClip? Clip(string? name) => name is null ? null : Resources.Load<SoundClip>(SoundFolder + name);
}
