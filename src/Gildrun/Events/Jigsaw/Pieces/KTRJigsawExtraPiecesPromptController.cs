using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Offers as many pieces again as a win brings.</summary>
/// <param name="openBoard">The player wants to go on, with the new pieces or without.</param>
sealed class KTRJigsawExtraPiecesPromptController(Action openBoard) : ExtraEarningsPrompt
{
    const string Location = "DoublePuzzlePiecesResultsScreen";

    PiecePictures? pictures;

    protected override string PopupName => "ExtraPuzzlePiecesPopup";
    protected override Wording Title => LocKey.KTR.PUZZLE_EVENTS_EXTRA_PIECES_TITLE;
    protected override Wording Text => LocKey.KTR.PUZZLE_EVENTS_EXTRA_PIECES_BODY;
    protected override Sprite Picture => Manager.activeEvent!.GetCurrentPuzzleAssets().eventIcon;

    protected override PromptButton GoOn => new(LocKey.KTR.PUZZLE_EVENTS_BUILD_JIGSAW, "Build", () =>
    {
        Sounds.playYourJigsawButton.Play();
        openBoard();
    });

    protected override PromptButton GetMore => new(
        KTRLocalization.Get(LocKey.KTR.PUZZLE_EVENTS_BUILD_EXTRA_PIECES, Manager.GetNumExtraPiecesToAward()), "WatchRV", () => Sounds.winningSequencePuzzlePieceDoubleCollect.Play());

    static KTRJigsawEventsManager Manager => KTRJigsawEventsManager.instance;
    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    /// <summary>The last pieces may have been won on another device: then the prompt leads on as if the player had chosen so.</summary>
    public void AttemptDismissPopupAfterCloudMerge()
    {
        if (!box.Exists() || Manager.GetNumExtraPiecesToAward() > 0) return;
        if (box.currentlyDisplayedElement.button1 is { IsLive: true, IsInteractable: true } goOn) goOn.Clicked.Invoke();
    }

    protected override bool Award(Action<IReadOnlyList<Sprite>> done) => Manager.AwardExtraPieces(Location, given =>
    {
        if (given.Count > 0) pictures = new(given);
        done(pictures?.Sprites ?? []);
        AttemptDismissPopupAfterCloudMerge();
    });

    protected override EarningsFlight MakeFlight(int count) => KTRJigsawPieceEarnedController.MakeFlight(count);

    protected override void HandleAwarded()
    {
        pictures?.Dispose();
        openBoard();
    }
}
