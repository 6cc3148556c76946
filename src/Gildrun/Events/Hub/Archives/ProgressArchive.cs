/*
 * Extends the common event record with a progress number, which is taken, saved and loaded right
 * after the base has done the same with its own values.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A record that also says how far the player came.</summary>
public abstract class ProgressArchive<TEventInstance> : KTREventArchive<TEventInstance> where TEventInstance : KTRIEventInstance
{
    const string ProgressKey = "EventProgress";

    public int eventProgress { get; private set; }

    public override void SetDataTyped(TEventInstance instance)
    {
        base.SetDataTyped(instance);
        eventProgress = instance.GetEventProgress();
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(ProgressKey, eventProgress);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Hands in 0 instead of the present eventProgress, so a number held before loading is not
        // carried over.
        eventProgress = new KeptValues(reader).KeepCount(ProgressKey, 0);
    }
}
