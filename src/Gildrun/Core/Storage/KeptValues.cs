using System.Diagnostics.CodeAnalysis;

namespace Gildrun.Core;

/// <summary>
/// Saves and loads by the same line, such as <c>wins = kept.Keep("Wins", wins)</c>. Saving writes the value and gives it back; loading
/// gives what was saved, or else the usual one. Both set the value, so this is not for properties that do more when they are set.
/// </summary>
public readonly struct KeptValues
{
    const int MostDone = 10_000;

    readonly KTRIStorageWriter? writer;
    readonly KTRIStorageReader reader = null!;

    public KeptValues(KTRIStorageWriter writer) => this.writer = writer;
    public KeptValues(KTRIStorageReader reader) => this.reader = reader;

    public bool Keep(string key, bool value, bool usual = false)
    {
        if (writer is null) return reader.GetBool(key, usual);

        writer.SetBool(key, value);
        return value;
    }

    public int Keep(string key, int value, int usual = 0)
    {
        if (writer is null) return reader.GetInt(key, usual);

        writer.SetInt(key, value);
        return value;
    }

    /// <summary>How often the player has done something in one event. A damaged number, or that of a server, may be too large to add up.</summary>
    public int KeepCount(string key, int value) => Math.Clamp(Keep(key, value), 0, MostDone);

    public float Keep(string key, float value, float usual = 0)
    {
        if (writer is null) return reader.GetFloat(key, usual);

        writer.SetFloat(key, value);
        return value;
    }

    public DateTime Keep(string key, DateTime value, DateTime usual = default)
    {
        if (writer is null) return reader.GetDateTime(key, usual);

        writer.SetDateTime(key, value);
        return value;
    }

    [return: NotNullIfNotNull(nameof(value))]
    public string? Keep(string key, string? value)
    {
        if (writer is null) return reader.GetString(key, "") ?? "";

        writer.SetString(key, value);
        return value;
    }

    /// <summary>As its number. One that has no name here stays as it was saved.</summary>
    public T Keep<T>(string key, T value, T usual = default) where T : struct, Enum =>
        (T)(object)Keep(key, (int)(object)value, (int)(object)usual);

    /// <summary>Whole numbers from 0 on, such as days or levels.</summary>
    public void Keep(string key, ICollection<int> numbers)
    {
        if (writer is not null)
        {
            writer.SetString(key, KTRUtil.JoinWithCommas(numbers));
            return;
        }
        numbers.Clear();
        foreach (var number in KTRUtil.SplitAtCommas(reader.GetString(key, "")))
            if (number >= 0) numbers.Add(number);
    }

    /// <summary>A part with values of its own, whose keys get the prefix.</summary>
    public void Keep(KTRISaveable part, string prefix)
    {
        if (writer is null) reader.LoadMyDataWithPrefix(part, prefix);
        else writer.SaveMyDataWithPrefix(part, prefix);
    }

    /// <summary>Parts that belong together, and how many there are.</summary>
    /// <param name="sureKey">A key that each of them has. A damaged number, or that of a server, may name billions that are not there.</param>
    public void Keep<T>(string countKey, List<T> parts, Func<int, string> prefixOf, string sureKey, Func<T> make) where T : KTRISaveable
    {
        if (writer is not null)
        {
            writer.SetInt(countKey, parts.Count);
            for (var i = 0; i < parts.Count; i++) writer.SaveMyDataWithPrefix(parts[i], prefixOf(i));
            return;
        }
        parts.Clear();
        var count = reader.GetInt(countKey, 0);
        for (var i = 0; i < count && reader.HasKey(prefixOf(i) + sureKey); i++)
        {
            var part = make();
            reader.LoadMyDataWithPrefix(part, prefixOf(i));
            parts.Add(part);
        }
    }
}
