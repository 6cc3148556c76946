using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Reads what other libraries and earlier versions of the game have left under a name. A value of another kind throws.
/// </summary>
public sealed class KTRAndroidSharedPreferencesReader(string sharedPrefsName)
{
    public bool Contains(string key) => KTRUtil.GetAndroidSharedPreferences(sharedPrefsName).ContainsKey(key);

    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);
    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);
    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);
    public long GetLong(string key, long defaultValue) => Get(key, defaultValue);
    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue);

    public string? GetStringSanitized(string key, string? defaultValue) =>
        KTRUtil.GetAndroidSharedPreferencesStringSanitized(sharedPrefsName, key, defaultValue);

    T Get<T>(string key, T fallback) =>
        KTRUtil.GetAndroidSharedPreferences(sharedPrefsName).TryGetValue(key, out var value)
            ? (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!
            : fallback;
}
