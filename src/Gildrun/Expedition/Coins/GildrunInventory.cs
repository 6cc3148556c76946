/*
 * Counts the player's free items in an array indexed by InventoryItemType, with a floor of 0
 * whether a count is set, loaded or merged.
 */
using Gildrun.Core;

namespace Gildrun.Expedition;

/// <summary>What the player has for the way and need not buy.</summary>
public sealed class GildrunInventory : KTRISaveable
{
    const int DEFAULT_WILDCARD_COUNT = 1;

    /// <summary>
    /// The place in this list is the number of the InventoryItemType, so another order would give a
    /// player's items to the wrong kind. The keys name the stored values.
    /// </summary>
    static readonly (string Key, int AtFirst)[] items = [("stockRecycleCount", 0), ("wildCardCount", DEFAULT_WILDCARD_COUNT), ("undoCount", 0)];

    readonly int[] counts = [.. items.Select(static item => item.AtFirst)];

    public int GetItemCount(InventoryItemType item) => counts[(int)item];
    public void SetItemCount(InventoryItemType item, int count) => counts[(int)item] = Math.Max(0, count);
    public void IncrementItemCount(InventoryItemType item, int by) => SetItemCount(item, GetItemCount(item) + by);

    /// <summary>False when there is none.</summary>
    public bool ConsumeItem(InventoryItemType item)
    {
        // No count is below 0, so this test is enough.
        if (GetItemCount(item) == 0) return false;

        IncrementItemCount(item, -1);
        return true;
    }

    public void MergeWith(KTRDataMergeReader cloud)
    {
        // The merge is told what a new player starts with, so that the first wild card isn't
        // counted again for another computer.
        foreach (var (i, (key, atFirst)) in items.Index())
            SetItemCount((InventoryItemType)i, cloud.GetMergedInt(MergeStrategy.Delta, counts[i], key, atFirst));
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        foreach (var (i, (key, atFirst)) in items.Index()) counts[i] = Math.Max(0, kept.Keep(key, counts[i], atFirst));
    }
}
