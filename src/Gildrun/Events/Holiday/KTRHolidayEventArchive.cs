using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of a past week.</summary>
public sealed class KTRHolidayEventArchive : KTREventArchive<KTRHolidayEventInstance>
{
    const string ProgressKey = "EventProgress";

    /// <summary>Levels won.</summary>
    public int eventProgress { get; private set; }

    public override void SetDataTyped(KTRHolidayEventInstance instance)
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
        eventProgress = reader.GetInt(ProgressKey, 0);
    }

    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new BadgeRewardsStatus();
}
