/*
 * Shows the pieces of a win as pictures, with a flight for them. Make is the way in: it creates
 * the popup, has the pieces drawn, and hands sprites, flight and callback to Configure. The popup
 * owns the drawn textures until it is destroyed.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Shows the pieces that a win has brought.</summary>
public sealed class KTRJigsawPieceEarnedController : EarningsUI
{
    PiecePictures pictures = null!;

    protected override Wording Title => LocKey.KTR.PUZZLE_EVENTS_PIECES_EARNED_TITLE;
    protected override KTRAudioHook Opening => Sounds.winningSequencePuzzlePieceEarned;
    protected override KTRAudioHook Appearance => Sounds.winningSequencePuzzlePieceCollect;

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    /// <param name="done">Has to dismiss it.</param>
    public static KTRJigsawPieceEarnedController Make(IReadOnlyList<(int Puzzle, int Piece)> pieces, Action done)
    {
        var popup = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRJigsawPieceEarnedController>();
        // Has to be set before the next line reads its sprites; OnDestroyed relies on it too,
        // since the field starts out as null.
        popup.pictures = new(pieces);
        popup.Configure(popup.pictures.Sprites, MakeFlight(pieces.Count), done);
        return popup;
    }

    public static EarningsFlight MakeFlight(int pieces) => new(
        KTRJigsawEventsManager.instance, pieces, Sounds.winningSequencePuzzlePieceAwardedFlyingLands, Sounds.winningSequencePuzzlePieceAwardedFlyingDown);

    public override void ViewWasShown()
    {
        // Set as soon as the popup is on screen, whether or not the player waits for its end.
        KTRJigsawEventsManager.instance.hasSeenEarnedPieceAnimation = true;
        base.ViewWasShown();
    }

    protected override void OnDestroyed() => pictures.Dispose();
}
