/*
 * Settles a value by comparing three states of it: current, new and previous. The typed methods
 * return the current value when there is no new store or it lacks the key. Otherwise the caller's
 * default stands in for a missing previous value, and the three go to the shared merge rule, or
 * for a bool straight to selection. Nothing is written back, so the caller must keep the result.
 */
namespace Gildrun.Core;

/// <summary>Merges values of this device with new ones from the cloud, seen against those of the last merge.</summary>
public sealed class KTRDataMergeReader(KTRIStorageReader? newData, KTRIStorageReader? prevData)
{
    /// <summary>However much a server adds, no gain becomes a loss.</summary>
    public int GetMergedInt(MergeStrategy mergeStrategy, int currentValue, string saveKey, int defaultPrevValue) =>
        newData is null || !newData.HasKey(saveKey) ? currentValue : int.CreateSaturating(Merge<long>(mergeStrategy, currentValue,
            newData.GetInt(saveKey, 0), prevData?.GetInt(saveKey, defaultPrevValue) ?? defaultPrevValue));

    public long GetMergedLong(MergeStrategy mergeStrategy, long currentValue, string saveKey, long defaultPrevValue) =>
        newData is null || !newData.HasKey(saveKey) ? currentValue : Merge(mergeStrategy, currentValue,
            newData.GetLong(saveKey, 0), prevData?.GetLong(saveKey, defaultPrevValue) ?? defaultPrevValue);

    public float GetMergedFloat(MergeStrategy mergeStrategy, float currentValue, string saveKey, float defaultPrevValue) =>
        newData is null || !newData.HasKey(saveKey) ? currentValue : Merge(mergeStrategy, currentValue,
            newData.GetFloat(saveKey, 0), prevData?.GetFloat(saveKey, defaultPrevValue) ?? defaultPrevValue);

    public bool GetMergedBool(bool currentValue, string saveKey, bool defaultPrevValue) =>
        newData is null || !newData.HasKey(saveKey) ? currentValue : GetSelectionMergeValue(currentValue,
            newData.GetBool(saveKey, false), prevData?.GetBool(saveKey, defaultPrevValue) ?? defaultPrevValue);

    /// <summary>The new value if another device changed it, else the current one.</summary>
    public T GetSelectionMergeValue<T>(T currentValue, T newValue, T prevValue) where T : struct =>
        EqualityComparer<T>.Default.Equals(prevValue, newValue) ? currentValue : newValue;

    /// <summary>
    /// Delta keeps the changes of both sides: previous 10, current 12 and new 15 give 15 + 12 - 10
    /// = 17. A strategy not named here leaves the current value.
    /// </summary>
    T Merge<T>(MergeStrategy strategy, T current, T newValue, T previous) where T : struct, INumber<T> => strategy switch
    {
        // If both sides changed, the new value wins: previous 5, current 7 and new 6 give 6.
        MergeStrategy.Selection => GetSelectionMergeValue(current, newValue, previous),
        MergeStrategy.Delta => newValue + current - previous,
        _ => current,
    };
}
