using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A level of the weekly event, and why the player has got this task.</summary>
public sealed class KTRHolidayEventDealObjective : KTRDealObjective
{
    /// <summary>An easier task keeps the marks of the one whose place it takes.</summary>
    [Flags]
    public enum HolidayEventObjectiveInfo { Unknown = 0, Normal = 2, Eased = 4, Challenge = 8 }

    const string ObjectiveInfoKey = "ObjectiveInfo";

    public HolidayEventObjectiveInfo objectiveInfo { get; set; }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(ObjectiveInfoKey, (int)objectiveInfo);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        objectiveInfo = (HolidayEventObjectiveInfo)reader.GetInt(ObjectiveInfoKey, 0);
    }
}
