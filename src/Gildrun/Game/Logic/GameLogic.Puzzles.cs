using Gildrun.CardGame;
using Gildrun.Puzzles;

namespace Gildrun.Game;

// A win may bring a piece of the player's picture.
public sealed partial class GameLogic
{
    /// <summary>What the last win has brought.</summary>
    public KTRPuzzleUpdateResult puzzleResult { get; private set; } = new();

    /// <summary>Deals of days and events bring other things.</summary>
    public bool ShouldAttemptToAwardPuzzlePieces() => currDeal is
    {
        type: not (KTRDealBase.Type.Daily or KTRDealBase.Type.HolidayEvent or KTRDealBase.Type.TravelEvent or KTRDealBase.Type.TravelSouvenirEvent),
    };

    bool IsPuzzlePieceShown => puzzleResult.pieceAdded && Puzzles.puzzlePieceVisualsEnabled;
}
