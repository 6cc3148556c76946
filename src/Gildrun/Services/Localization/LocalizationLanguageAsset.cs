using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>All texts of one language, by key.</summary>
public sealed class LocalizationLanguageAsset : DataAsset
{
    readonly Dictionary<int, string> translationValues = [];

    /// <summary>Reads a table: a heading, then a line for each text with its set and key, a tab, and the text.</summary>
    public LocalizationLanguageAsset(string language, string table)
    {
        Name = Language = language;
        foreach (var line in table.AsSpan().EnumerateLines())
        {
            var end = line.IndexOf('\t');
            if (end < 0 || LocKey.Find(line[..end]) is not (not 0 and var key)) continue;

            var text = line[(end + 1)..];
            if (text.IndexOf('\t') is >= 0 and var noteStart) text = text[..noteStart];
            translationValues[key] = text.ToString().Replace("\\n", "\n");
        }
    }

    public string Language { get; }

    /// <summary>The text of a key, or null.</summary>
    public string? GetTranslation(int key)
    {
        if (translationValues.TryGetValue(key, out var text)) return text;

        KTRLogger.LogErrorFormat("There was no translation for {0} in the {1} language. Make sure your localization is up-to-date", key, Language);
        return null;
    }

    internal bool Has(int key) => translationValues.ContainsKey(key);
}
