using Gildrun.Core;

namespace Gildrun.Events;

public abstract partial class KTRBrainTrainingEventsManager
{
    const string NUM_DEALS_UNTIL_NEXT_TOAST = "BrainTrainingNumDealsUntilNextToast";
    const string HAS_VIEWED_FTUE_OVERLAY_KEY = "BrainTrainingHasViewedFTUEOverlay";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(NUM_DEALS_UNTIL_NEXT_TOAST, numDealsUntilNextToastShown);
        writer.SetBool(HAS_VIEWED_FTUE_OVERLAY_KEY, hasViewedFTUEOverlay);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        numDealsUntilNextToastShown = reader.GetInt(NUM_DEALS_UNTIL_NEXT_TOAST, 0);
        hasViewedFTUEOverlay = reader.GetBool(HAS_VIEWED_FTUE_OVERLAY_KEY, false);
    }
}
