using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Game;

// A win may bring a piece of the player's picture.
public sealed partial class GameLogic
{
    /// <summary>What the last win has brought.</summary>
    public KTRPuzzleUpdateResult puzzleResult { get; private set; } = new();

    /// <summary>Deals of days and events bring other things.</summary>
    public bool ShouldAttemptToAwardPuzzlePieces() => currDeal is { kind.BringsPieces: true };

    void ShowPuzzlePiece(KTRResultsController results)
    {
        if (IsPuzzlePieceShown) results.SetupPuzzlePieceButton(static () => Hud.ShowPuzzleGallery(KTRAnalyticsKeys.PUZZLE_GALLERY_RESULTS));
        // Nobody waits for what they have never seen.
        results.SetPuzzlePieceTimerEnabled(!IsJigsawWeek && Puzzles is { puzzlePieceVisualsEnabled: true, numPiecesEarned: > 0 } && Puzzles.HasIncompletePuzzles() && !Puzzles.CanAwardNewPieceNow());
    }

    // Any win brings pieces then: "one a day" would be hard to believe.
    static bool IsJigsawWeek => KTRJigsawEventsManager.instance.OrNull()?.activeEvent is not null;

    bool IsPuzzlePieceShown => puzzleResult.pieceAdded && Puzzles.puzzlePieceVisualsEnabled;
}
