using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Rows without a card. A move is judged while its cards still lie there, so what they are about to leave counts as empty.</summary>
public sealed class GildrunGoalStatRowClears : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game)
    {
        var match = game.logicState.totalMovesDataStack.TryPeek(out var last) && last is { isUndo: false, type: (int)GameLogic.MoveType.Match } ? last : null;
        return SetPendingValue(game.playfield.tableauRows.Count(row => Array.TrueForAll(row, place =>
            place.IsEmpty || match is not null && (place.stackIndex == match.fromStackIdx || place.stackIndex == match.toStackIdx))));
    }

    // The last move was judged when it was made.
    public override bool EvaluateGameLoss(GameLogic game, bool isReplayingSameDeal) => IsAchieved();
}
