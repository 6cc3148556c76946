/*
 * Saveable parts write their state through this contract, and any key they skip after
 * GetAndResetStorageWriter has emptied the store is missing from the next save.
 */
namespace Gildrun.Core;

/// <summary>Takes the values to be saved, by key.</summary>
public interface KTRIStorageWriter
{
    void SetBool(string key, bool value);
    /// <summary>
    /// The save text keeps seven significant digits, so 0.123456789 comes back as 0.1234568.
    /// </summary>
    void SetFloat(string key, float value);
    void SetInt(string key, int value);
    void SetUInt(string key, uint value);
    void SetLong(string key, long value);
    void SetULong(string key, ulong value);
    void SetString(string key, string? value);
    void SetDateTime(string key, DateTime value);

    void SaveMyDataWithPrefix(KTRISaveable objectToSave, string keyPrefix);
    void AddKeyPrefix(string prefix);
    void RemoveKeyPrefix(string prefix);
}
