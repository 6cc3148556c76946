namespace Gildrun.Core;

/// <summary>Typed values by key, in memory. For the main thread.</summary>
public class KTRDictionaryStorage : KTRIStorageReader, KTRIStorageWriter, IDisposable
{
    /// <summary>Each value is a bool, float, int, uint, long, ulong or string, or null if its type was unknown when it was loaded.</summary>
    protected readonly Dictionary<string, object?> dictionary = [];
    string currKeyPrefix = "";
    ISet<string>? usedKeys;

    /// <summary>With its prefix; empty before the first write.</summary>
    public string lastKeyWrittenTo { get; private set; } = "";

    /// <summary>The map itself, not a copy.</summary>
    public IReadOnlyDictionary<string, object?> GetDictionary() => dictionary;

    public bool HasKey(string key) => dictionary.ContainsKey(FullKey(key));

    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);
    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);
    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);
    public uint GetUInt(string key, uint defaultValue) => Get(key, defaultValue);
    public long GetLong(string key, long defaultValue) => Get(key, defaultValue);
    public ulong GetULong(string key, ulong defaultValue) => Get(key, defaultValue);

    public string? GetString(string key, string? defaultValue) =>
        dictionary.TryGetValue(FullKey(key), out var value) && value is null ? null : Get(key, defaultValue);

    public DateTime GetDateTime(string key, DateTime defaultValue)
    {
        if (!HasKey(key)) return defaultValue;

        try
        {
            return DateTime.FromBinary(GetLong(key, 0));
        }
        catch (ArgumentException)
        {
            return defaultValue;
        }
    }

    public void SetBool(string key, bool value) => SetValue(key, value);
    public void SetFloat(string key, float value) => SetValue(key, value);
    public void SetInt(string key, int value) => SetValue(key, value);
    public void SetUInt(string key, uint value) => SetValue(key, value);
    public void SetLong(string key, long value) => SetValue(key, value);
    public void SetULong(string key, ulong value) => SetValue(key, value);
    public void SetString(string key, string? value) => SetValue(key, value);
    public void SetDateTime(string key, DateTime value) => SetLong(key, value.ToBinary());

    /// <summary>Takes the whole key; the current prefix doesn't count.</summary>
    public virtual void DeleteKey(string key) => dictionary.Remove(key);

    public virtual void DeleteAll() => dictionary.Clear();

    /// <summary>All entries as they are now.</summary>
    public IReadOnlyDictionary<string, object?> TakeSnapshot() => new Dictionary<string, object?>(dictionary);

    /// <summary>Adds the entries whose keys are not there.</summary>
    public void AddMissing(IEnumerable<KeyValuePair<string, object?>> entries)
    {
        foreach (var (key, value) in entries) dictionary.TryAdd(key, value);
    }

    /// <summary>Writes all entries of the other store into this one.</summary>
    public void TakeOver(KTRDictionaryStorage other)
    {
        foreach (var (key, value) in other.dictionary) SetValue(key, value);
    }

    /// <summary>Collects the keys, with their prefixes, that the action asks for.</summary>
    public void CollectUsedKeys(ISet<string> keys, Action action)
    {
        var outerKeys = usedKeys;
        usedKeys = keys;
        try
        {
            action();
        }
        finally
        {
            usedKeys = outerKeys;
        }
    }

    public void AddKeyPrefix(string prefix) => currKeyPrefix += prefix;

    public void RemoveKeyPrefix(string prefix)
    {
        if (currKeyPrefix.EndsWith(prefix, StringComparison.Ordinal)) currKeyPrefix = currKeyPrefix[..^prefix.Length];
    }

    public void LoadMyDataWithPrefix(KTRISaveable objectToLoad, string keyPrefix) =>
        ExecuteWithPrefix(keyPrefix, () => objectToLoad.LoadMyData(this));

    public void SaveMyDataWithPrefix(KTRISaveable objectToSave, string keyPrefix) =>
        ExecuteWithPrefix(keyPrefix, () => objectToSave.SaveMyData(this));

    public void ExecuteWithPrefix(string prefix, Action action)
    {
        var outerPrefix = currKeyPrefix;
        AddKeyPrefix(prefix);
        try
        {
            action();
        }
        finally
        {
            // Not only this prefix: what failed inside may have left its own.
            currKeyPrefix = outerPrefix;
        }
    }

    public void Dispose()
    {
        DeleteAll();
        GC.SuppressFinalize(this);
    }

    /// <summary>True if something was stored: null is not, and leaves what the key had.</summary>
    protected virtual bool SetValue(string key, object? value)
    {
        if (key is null) throw new ArgumentNullException(nameof(key), "Can not assign a key of null.");
        if (value is null) return false;

        var fullKey = FullKey(key);
        dictionary[fullKey] = value;
        lastKeyWrittenTo = fullKey;
        return true;
    }

    string FullKey(string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        var fullKey = currKeyPrefix + key;
        usedKeys?.Add(fullKey);
        return fullKey;
    }

    /// <summary>Nothing is converted: a value of another type is a mistake of the caller, who gets the default.</summary>
    T Get<T>(string key, T defaultValue)
    {
        if (!dictionary.TryGetValue(FullKey(key), out var value)) return defaultValue;
        if (value is T typed) return typed;

        KTRLogger.LogErrorFormatAsException("Exception while getting key=[{0}]", key);
        return defaultValue;
    }
}
