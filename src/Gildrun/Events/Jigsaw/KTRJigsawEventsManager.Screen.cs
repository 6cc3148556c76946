using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Events;

// The board, and the ways there.
public sealed partial class KTRJigsawEventsManager
{
    KTRJigsawScreenController? jigsawController;

    public bool IsPuzzleUIShowing() => jigsawController.Exists();
    public override bool IsEventViewDisplayed() => IsPuzzleUIShowing();

    public bool IsAutoPlacementOptionAvailable() => firebaseAutoPlacementFeatureAvailable;
    public bool IsAutoPlacementEnabled() => isAutoPlacementToggledOn && IsAutoPlacementOptionAvailable();

    public void SetAutoPlacementEnabled(bool isEnabled)
    {
        isAutoPlacementToggledOn = isEnabled;
        Game.SaveSoon();
    }

    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    public void ShowPuzzleUI(string entryPoint)
    {
        if (activeEvent is not { } week || IsPuzzleUIShowing()) return;

        GameManager.instance.gameLogic.hintManager.ClearHints();
        UIManager.instance.DismissPlayMenu();
        Sounds.jigsawBoardAppears.Play();
        jigsawController = UIManager.instance.InstantiateMultiLayoutUI<KTRJigsawScreenController>();
        jigsawController.Configure(week);
        UIManager.instance.ShowView(jigsawController, playDefaultSound: false);
        Report(KTRAnalyticsKeys.JIGSAW_OPENED_BOARD, KTRAnalyticsKeys.JIGSAW_PARAM_BOARD_ENTRY_POINT, entryPoint);
    }

    public override void DismissBoard(bool showEventsHub)
    {
        if (!IsPuzzleUIShowing()) return;

        UIManager.instance.DismissToViewImmediately(jigsawController!);
        UIManager.instance.DismissView(jigsawController!);
        if (showEventsHub) KTREventsHubManager.instance.ShowEventsHub(instantly: true);
    }

    /// <summary>It is on its way out, by whichever way.</summary>
    public void HandleBoardClosed()
    {
        jigsawController = null;
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
        Game.SaveSoon();
    }

    /// <summary>A picture is in the player's collection.</summary>
    public static void HandleRewardCollected()
    {
        KTREventsHubManager.instance.UpdatePlayfieldButton();
        Game.SaveSoon();
    }

    /// <summary>The board is there. What its first sight is like can be asked before.</summary>
    public void HandleEventPuzzleViewed()
    {
        hasViewedActiveEventPuzzleMenu = hasViewedPuzzleMenu = true;
        Game.SaveSoon();
    }

    /// <summary>Nobody has explained the board yet.</summary>
    public bool ShouldShowJigsawFTUE() => !hasViewedPuzzleMenu;

    /// <summary>With each new week the box comes with its first pieces.</summary>
    public bool ShouldShowPuzzleBoxAnimation() => !hasViewedActiveEventPuzzleMenu && IsUntouched && !activeEvent!.GetPiecesInHoldingArea().Any();

    /// <summary>A new player sees what to do with a piece.</summary>
    public bool ShouldShowJigsawPointer() => !hasJigsawPointerDismissed && IsUntouched && activeEvent!.GetPiecesInHoldingArea().Any();

    protected override void ShowEventView(string entryPoint) => ShowPuzzleUI(entryPoint);

    protected override void HandleEventSelectedTyped(KTRJigsawEventInstance instance)
    {
        ShowPuzzleUI("EventHub");
        Report(KTRAnalyticsKeys.CLICKED_EVENT_HUB_PLAY_CURRENT_EVENT);
    }

    bool IsUntouched => activeEvent is { } week && week.puzzleData[0].completedPieceList.Count == 0;
}
