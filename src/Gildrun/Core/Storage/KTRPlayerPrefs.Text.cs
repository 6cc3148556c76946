using System.Globalization;
using System.Text;

namespace Gildrun.Core;

// The save text: "key : value : type ; key : value : type", in which keys and values have their separators escaped.
public sealed partial class KTRPlayerPrefs
{
    const string PARAMETERS_SEPERATOR = ";";
    const string KEY_VALUE_SEPERATOR = ":";
    const string BetweenEntries = $" {PARAMETERS_SEPERATOR} ";
    const string BetweenParts = $" {KEY_VALUE_SEPERATOR} ";

    static string Serialize(IReadOnlyCollection<KeyValuePair<string, object?>> entries)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in entries)
        {
            // Came with a type that is unknown here, so there is nothing to write.
            if (value is null) continue;

            if (text.Length > 0) text.Append(BetweenEntries);
            text.Append(Escape(key)).Append(BetweenParts).Append(ValueText(value)).Append(BetweenParts).Append(value.GetType().FullName);
        }
        return text.ToString();
    }

    static string ValueText(object value) => value switch
    {
        string text => Escape(text),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    /// <summary>Adds the entries as they are: no prefix is put before the keys, and nothing counts as changed.</summary>
    bool Deserialize(string text)
    {
        if (text.Length == 0) return false;

        Span<Range> parts = stackalloc Range[4];
        var (index, lastKey) = (0, "");
        string? fault = null;
        foreach (var place in text.AsSpan().Split(BetweenEntries))
        {
            var entry = text.AsSpan(place);
            if (entry.Length == 0) continue;

            if (entry.Split(parts, BetweenParts) == 3)
            {
                lastKey = Unescape(entry[parts[0]]);
                var value = ReadValue(Unescape(entry[parts[1]]), entry[parts[2]]);
                dictionary.Add(lastKey, value);
                if (value is null) fault ??= $"Unsupported type: {entry[parts[2]]}";
            }
            else
            {
                fault ??= string.Format(CultureInfo.InvariantCulture,
                    "PlayerPrefs::Deserialize() parameterContent has {0} elements | String: {1} | Index: {2} | LastKey: {3}",
                    entry.ToString().Split(BetweenParts).Length, entry.ToString(), index, lastKey);
            }
            index++;
        }
        // The first of them: a server may send a million.
        if (fault is not null) LogFailure("DeserializeFail", fault);
        return true;
    }

    /// <summary>Null for a type that is unknown here.</summary>
    static object? ReadValue(string text, ReadOnlySpan<char> type)
    {
        switch (type)
        {
            case "System.String": return text;
            case "System.Int32": return int.Parse(text, CultureInfo.InvariantCulture);
            case "System.UInt32": return uint.Parse(text, CultureInfo.InvariantCulture);
            case "System.Boolean": return bool.Parse(text);
            case "System.Single": return float.Parse(text, CultureInfo.InvariantCulture);
            case "System.Int64": return long.Parse(text, CultureInfo.InvariantCulture);
            case "System.UInt64": return ulong.Parse(text, CultureInfo.InvariantCulture);
            default: return null;
        }
    }

    // The backslash comes first here and last on the way back; else it would double, or halve, those of the separators.
    static string Escape(string text) => !text.AsSpan().ContainsAny('\\', ';', ':')
        ? text
        : text.Replace("\\", "\\\\").Replace(PARAMETERS_SEPERATOR, "\\;").Replace(KEY_VALUE_SEPERATOR, "\\:");

    static string Unescape(ReadOnlySpan<char> text) => !text.Contains('\\')
        ? text.ToString()
        : text.ToString().Replace("\\;", PARAMETERS_SEPERATOR).Replace("\\:", KEY_VALUE_SEPERATOR).Replace("\\\\", "\\");
}
