namespace Gildrun.Core;

/// <summary>Reads saved values by key. A value is only found as the type it was written as.</summary>
public interface KTRIStorageReader
{
    bool GetBool(string key, bool defaultValue);
    float GetFloat(string key, float defaultValue);
    int GetInt(string key, int defaultValue);
    uint GetUInt(string key, uint defaultValue);
    long GetLong(string key, long defaultValue);
    ulong GetULong(string key, ulong defaultValue);

    /// <summary>Null, whatever the default, for an entry that another version wrote in a type unknown here.</summary>
    string? GetString(string key, string? defaultValue);
    DateTime GetDateTime(string key, DateTime defaultValue);
    bool HasKey(string key);

    void LoadMyDataWithPrefix(KTRISaveable objectToLoad, string keyPrefix);
    void AddKeyPrefix(string prefix);
    void RemoveKeyPrefix(string prefix);
}
