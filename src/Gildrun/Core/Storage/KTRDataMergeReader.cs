using System.Numerics;

namespace Gildrun.Core;

/// <summary>Merges values of this device with new ones from the cloud, seen against those of the last merge.</summary>
public sealed class KTRDataMergeReader(KTRIStorageReader? newData, KTRIStorageReader? prevData)
{
    public int GetMergedInt(MergeStrategy argMergeStrategy, int argCurrentValue, string argSaveKey, int argDefaultPrevValue) =>
        newData is null || !newData.HasKey(argSaveKey) ? argCurrentValue : Merge(argMergeStrategy, argCurrentValue,
            newData.GetInt(argSaveKey, 0), prevData?.GetInt(argSaveKey, argDefaultPrevValue) ?? argDefaultPrevValue);

    public long GetMergedLong(MergeStrategy argMergeStrategy, long argCurrentValue, string argSaveKey, long argDefaultPrevValue) =>
        newData is null || !newData.HasKey(argSaveKey) ? argCurrentValue : Merge(argMergeStrategy, argCurrentValue,
            newData.GetLong(argSaveKey, 0), prevData?.GetLong(argSaveKey, argDefaultPrevValue) ?? argDefaultPrevValue);

    public float GetMergedFloat(MergeStrategy argMergeStrategy, float argCurrentValue, string argSaveKey, float argDefaultPrevValue) =>
        newData is null || !newData.HasKey(argSaveKey) ? argCurrentValue : Merge(argMergeStrategy, argCurrentValue,
            newData.GetFloat(argSaveKey, 0), prevData?.GetFloat(argSaveKey, argDefaultPrevValue) ?? argDefaultPrevValue);

    public bool GetMergedBool(bool argCurrentValue, string argSaveKey, bool argDefaultPrevValue) =>
        newData is null || !newData.HasKey(argSaveKey) ? argCurrentValue : GetSelectionMergeValue(argCurrentValue,
            newData.GetBool(argSaveKey, false), prevData?.GetBool(argSaveKey, argDefaultPrevValue) ?? argDefaultPrevValue);

    /// <summary>The new value if another device changed it, else the current one.</summary>
    public T GetSelectionMergeValue<T>(T argCurrentValue, T argNewValue, T argPrevValue) where T : struct =>
        EqualityComparer<T>.Default.Equals(argPrevValue, argNewValue) ? argCurrentValue : argNewValue;

    T Merge<T>(MergeStrategy strategy, T current, T newValue, T previous) where T : struct, INumber<T> => strategy switch
    {
        MergeStrategy.Selection => GetSelectionMergeValue(current, newValue, previous),
        MergeStrategy.Delta => newValue + current - previous,
        _ => current,
    };
}
