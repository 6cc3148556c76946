using Gildrun.Core;

namespace Gildrun.Events;

// What the player has seen of the gardens, in whichever week.
public sealed partial class KTRRoyalGardenEventsManager
{
    // The names of some keys say the opposite of what they hold.
    const string NewFeatureIsNewKey = "SeenRoyalGardenNewFeaturePopup";
    const string HasViewedScreenKey = "ShouldShowRoyalGardenEventFTUE";
    const string HasSeenHelpKey = "RoyalGardenHasSeenFTUE";
    const string HasSeenCansFlyKey = "hasSeenEarnedPieceAnimation";

    bool hasSeenRoyalGardenFTUE;

    /// <summary>Whether the player has ever come to see a garden.</summary>
    public bool hasViewedRoyalGardenScreen { get; private set; }

    /// <summary>Whether cans have ever flown into the event's button.</summary>
    public bool hasSeenEarnedCansAnimation { get; set; }

    public override bool HasViewedBoard => hasViewedRoyalGardenScreen;

    protected override string LATEST_DATE_TIME_EVER_KEY => "RoyalGardensLatestDateTimeEver";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(NewFeatureIsNewKey, shouldShowRoyalGardenNewFeaturePopup);
        writer.SetBool(HasViewedScreenKey, hasViewedRoyalGardenScreen);
        writer.SetBool(HasSeenHelpKey, hasSeenRoyalGardenFTUE);
        writer.SetBool(AppendEventsTypePrefix(HasSeenCansFlyKey), hasSeenEarnedCansAnimation);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        shouldShowRoyalGardenNewFeaturePopup = reader.GetBool(NewFeatureIsNewKey, true);
        hasViewedRoyalGardenScreen = reader.GetBool(HasViewedScreenKey, false);
        hasSeenRoyalGardenFTUE = reader.GetBool(HasSeenHelpKey, false);
        hasSeenEarnedCansAnimation = reader.GetBool(AppendEventsTypePrefix(HasSeenCansFlyKey), false);
    }
}
