using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

// What the player has seen and chosen, in whichever week.
public sealed partial class KTRJigsawEventsManager
{
    // The names of some keys say the opposite of what they hold.
    const string HasViewedBoardKey = "ShouldShowPuzzleEventFTUE";
    const string HasViewedActiveBoardKey = "ShouldShowActiveEventBouncingBox";
    const string HasSeenPiecesFlyKey = "hasSeenEarnedPieceAnimation";

    bool hasViewedPuzzleMenu, hasViewedActiveEventPuzzleMenu, isAutoPlacementToggledOn;

    /// <summary>The player has learnt what to do with a piece.</summary>
    public bool hasJigsawPointerDismissed { get; set; }

    /// <summary>Whether pieces have ever flown into the event's button.</summary>
    public bool hasSeenEarnedPieceAnimation { get; set; }

    public override bool HasViewedBoard => hasViewedPuzzleMenu;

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
        hasViewedPuzzleMenu = kept.Keep(HasViewedBoardKey, hasViewedPuzzleMenu);
        hasJigsawPointerDismissed = kept.Keep("hasJigsawPointerDismissed", hasJigsawPointerDismissed);
        isAutoPlacementToggledOn = kept.Keep("isAutoPlacementToggledOn", isAutoPlacementToggledOn);
        hasViewedActiveEventPuzzleMenu = kept.Keep(AppendEventsTypePrefix(HasViewedActiveBoardKey), hasViewedActiveEventPuzzleMenu);
        hasSeenEarnedPieceAnimation = kept.Keep(AppendEventsTypePrefix(HasSeenPiecesFlyKey), hasSeenEarnedPieceAnimation);
    }

    /// <summary>For another player.</summary>
    public override void ResetPlayerAccountData()
    {
        hasViewedActiveEventPuzzleMenu = hasViewedPuzzleMenu = false;
        BeginAnew();
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    public override void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        hasViewedPuzzleMenu |= newDataFromCloud.GetBool(HasViewedBoardKey, false);
        base.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        extraPiecesPrompt?.AttemptDismissPopupAfterCloudMerge();
    }

    protected override void ShowCloudSavePopup() => UIManager.instance.ShowJigsawEventsCloudSaveReminderPopup();

    protected override void MergeActiveEvent(KTRJigsawEventInstance active, KTRJigsawEventInstance other)
    {
        // There, the box has come with its first pieces already.
        hasViewedActiveEventPuzzleMenu |= other.GetPiecesInHoldingArea().Any();
        active.MergeWith(other);
        jigsawController.OrNull()?.OnPiecesSyncedMergedFromCloud();
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }
}
