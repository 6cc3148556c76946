/*
 * Stores the journey's state after the base manager's, and loads it in the same order and under
 * the same prefix.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class JourneyEventsManager<TManager>
{
    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        journey.SaveMyData(writer, EVENTS_TYPE_PREFIX);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        journey.LoadMyData(reader, EVENTS_TYPE_PREFIX);
    }
}
