/*
 * Helpers that let callers read loosely typed dictionaries without checking first for a missing
 * dictionary or key. The reads and DictionaryWithAllowedKeys leave their source untouched, while
 * SafeAdd and RemoveNullValues change it in place.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Gildrun.Core;

/// <summary>Reads with defaults, filters and a text form for dictionaries, such as those that servers send.</summary>
public static class DictionaryExtensions
{
    static readonly StringBuilder dictSB = new();

    /// <summary>
    /// Goes through the indexer, so a key that is already there gets the new value, where Add would
    /// throw.
    /// </summary>
    public static void SafeAdd<K, V>(this IDictionary<K, V> dictionary, K key, V value) => dictionary[key] = value;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static V? GetValue<K, V>(this IDictionary<K, V>? dictionary, K? key, V? defaultValue) =>
        key is not null && dictionary is not null && dictionary.TryGetValue(key, out var value) ? value : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetStringValue<K, V>(this IDictionary<K, V>? dictionary, K? key, string? defaultValue) =>
        key is not null && dictionary is not null && dictionary.TryGetValue(key, out var value) && value?.ToString() is { } text
            ? text
            : defaultValue;

    /// <summary>
    /// An int is returned as it is, and anything else is parsed from its text: "42" gives 42, while
    /// 3.5 or a number beyond the int range gives the default. A missing key and a stored null both
    /// end in the last case.
    /// </summary>
    public static int GetIntValue(this IDictionary<string, object?>? dictionary, string key, int defaultValue) =>
        dictionary.GetValue(key, null) switch
        {
            int number => number,
            { } other => other.ToString().ToInt32(defaultValue),
            null => defaultValue,
        };

    public static string ToDetailedString<K, V>(this IDictionary<K, V> dictionary)
    {
        dictSB.Clear().Append("dictionary:");
        foreach (var (key, value) in dictionary) dictSB.Append($" ({key}={value?.ToString() ?? "null"})");
        return dictSB.ToString();
    }

    public static void RemoveNullValues<K, V>(this IDictionary<K, V> dictionary)
    {
        // Walks a copy, because the dictionary itself shrinks during the loop.
        foreach (var (key, value) in dictionary.ToArray())
            if (value is null) dictionary.Remove(key);
    }

    /// <summary>A copy that holds only the allowed keys, in their order.</summary>
    [return: NotNullIfNotNull(nameof(dictionary))]
    public static Dictionary<K, V>? DictionaryWithAllowedKeys<K, V>(this IDictionary<K, V>? dictionary, K[]? allowedKeys) where K : notnull
    {
        if (dictionary is null) return null;

        // Allowed keys that the source lacks are left out, and a null list of keys gives an empty
        // copy. A key listed twice is just written twice.
        var allowed = new Dictionary<K, V>();
        foreach (var key in allowedKeys ?? [])
            if (dictionary.TryGetValue(key, out var value)) allowed[key] = value;
        return allowed;
    }
}
