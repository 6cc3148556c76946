using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The points of one kind that the player has on the way to the next badge.</summary>
public sealed class BrainTrainingPoints(BrainTrainingGame game)
{
    public BrainTrainingGame game { get; } = game;

    public int collected { get; set; }

    /// <summary>How many of them the event's page has shown already.</summary>
    public int shown { get; set; }

    /// <summary>Points that came when there was no more room for them, since the page was last opened.</summary>
    public int refused { get; set; }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt($"{game}Points", collected);
        writer.SetInt($"{game}PendingInvalidPoints", refused);
        writer.SetInt($"{game}AnimationStartPoints", shown);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        collected = reader.GetInt($"{game}Points", 0);
        refused = reader.GetInt($"{game}PendingInvalidPoints", 0);
        shown = reader.GetInt($"{game}AnimationStartPoints", 0);
    }
}
