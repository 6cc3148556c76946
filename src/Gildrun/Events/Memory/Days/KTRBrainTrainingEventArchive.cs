/*
 * Takes the number of mini games over from an event instance, and stores it beside what the base
 * archive keeps.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public sealed class KTRBrainTrainingEventArchive : KTREventArchive<KTRBrainTrainingEventInstance>
{
    const string MiniGamesKey = "MiniGamesCompleted";

    public int miniGamesCompleted { get; private set; }

    public override void SetDataTyped(KTRBrainTrainingEventInstance instance)
    {
        base.SetDataTyped(instance);
        miniGamesCompleted = instance.totalMiniGamesCompleted;
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(MiniGamesKey, miniGamesCompleted);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Starts from 0 and not from the present count, so what this object held before has no
        // part in the result.
        miniGamesCompleted = new KeptValues(reader).KeepCount(MiniGamesKey, 0);
    }

    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new KTRBrainTrainingEventRewardsStatus();
}
