/*
 * Saves and loads the countdown to the next toast and whether the help was seen, after the base
 * class's data. Keep serves both directions, so the keys and their order cannot drift apart.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class KTRBrainTrainingEventsManager
{
    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        Keep(new(writer));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        Keep(new(reader));
    }

    void Keep(KeptValues kept)
    {
        numDealsUntilNextToastShown = kept.Keep("BrainTrainingNumDealsUntilNextToast", numDealsUntilNextToastShown);
        hasViewedFTUEOverlay = kept.Keep("BrainTrainingHasViewedFTUEOverlay", hasViewedFTUEOverlay);
    }
}
