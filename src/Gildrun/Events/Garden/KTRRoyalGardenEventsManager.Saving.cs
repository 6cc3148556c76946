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
        Keep(new(writer));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        Keep(new(reader));
    }

    void Keep(KeptValues kept)
    {
        shouldShowRoyalGardenNewFeaturePopup = kept.Keep(NewFeatureIsNewKey, shouldShowRoyalGardenNewFeaturePopup, true);
        hasViewedRoyalGardenScreen = kept.Keep(HasViewedScreenKey, hasViewedRoyalGardenScreen);
        hasSeenRoyalGardenFTUE = kept.Keep(HasSeenHelpKey, hasSeenRoyalGardenFTUE);
        hasSeenEarnedCansAnimation = kept.Keep(AppendEventsTypePrefix(HasSeenCansFlyKey), hasSeenEarnedCansAnimation);
    }
}
