/*
 * Counts how often a player ignored an event and holds a flag for wanting no more prompts; either
 * one alone suppresses the event. The caller passes a prefix on saving, loading and merging, which
 * keeps several of these apart in one storage and must be the same each time.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A player who ignores an event three times, or says so, is asked about it no more.</summary>
public sealed class KTREventPopupSuppression
{
    public const string eventIgnoredCounterBaseKey = "EventIgnoredCounterKey";
    const string NoPromptsKey = "eventPopupNotificationFlagEnabled";
    const int timesToIgnoreForEventSuppression = 3;

    public int eventIgnoredCounter { get; private set; }
    public bool doNotShowEventPromptsChecked { get; private set; }

    /// <summary>
    /// Two ignored events still allow a prompt, the third stops them, as 3 &gt;= 3. The flag does
    /// so even with the counter at 0.
    /// </summary>
    public bool IsEventSuppressed() => eventIgnoredCounter >= timesToIgnoreForEventSuppression || doNotShowEventPromptsChecked;
    public void IncrementEventIgnoredCounter() => eventIgnoredCounter++;
    /// <summary>
    /// Leaves the flag alone, so a player who set it stays suppressed.
    /// </summary>
    public void ResetEventIgnoredCounter() => eventIgnoredCounter = 0;
    public void SetDoNotShowEventPromptsChecked(bool isChecked) => doNotShowEventPromptsChecked = isChecked;

    public void SaveMyData(KTRIStorageWriter writer, string prefix)
    {
        writer.SetInt(prefix + eventIgnoredCounterBaseKey, eventIgnoredCounter);
        writer.SetBool(prefix + NoPromptsKey, doNotShowEventPromptsChecked);
    }

    public void LoadMyData(KTRIStorageReader reader, string prefix)
    {
        eventIgnoredCounter = reader.GetInt(prefix + eventIgnoredCounterBaseKey, 0);
        doNotShowEventPromptsChecked = reader.GetBool(prefix + NoPromptsKey, false);
    }

    /// <summary>Events ignored on any device count together.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud, string prefix)
    {
        // The counter's key stands for both values: SaveMyData writes them together, so without it
        // the local ones stay as they are.
        if (!newDataFromCloud.HasKey(prefix + eventIgnoredCounterBaseKey)) return;

        var merge = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud);
        // Kept from falling below zero, whatever the merge gives.
        eventIgnoredCounter = Math.Max(0, merge.GetMergedInt(MergeStrategy.Delta, eventIgnoredCounter, prefix + eventIgnoredCounterBaseKey, 0));
        doNotShowEventPromptsChecked = merge.GetMergedBool(doNotShowEventPromptsChecked, prefix + NoPromptsKey, false);
    }
}
