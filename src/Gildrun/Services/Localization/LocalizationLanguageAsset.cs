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
        foreach (var line in table.Split('\n').Skip(1))
        {
            var columns = line.TrimEnd('\r').Split('\t');
            var point = columns[0].IndexOf('.');
            if (columns.Length < 2 || point < 0) continue;

            var set = columns[0][..point] == nameof(LocKey.Game) ? LocKey.Type.Game : LocKey.Type.KTR;
            translationValues[LocKey.ValueOf(set, columns[0][(point + 1)..])] = columns[1].Replace("\\n", "\n");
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
