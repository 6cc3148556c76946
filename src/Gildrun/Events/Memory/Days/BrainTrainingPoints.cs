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

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        collected = kept.Keep($"{game}Points", collected);
        refused = kept.Keep($"{game}PendingInvalidPoints", refused);
        shown = kept.Keep($"{game}AnimationStartPoints", shown);
    }
}
