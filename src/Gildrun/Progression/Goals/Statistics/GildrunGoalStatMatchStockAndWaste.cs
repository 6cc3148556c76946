using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Pairs of the two piles' top cards.</summary>
public class GildrunGoalStatMatchStockAndWaste : KTRGoalStatInt
{
    /// <summary>Also Kings that leave a pile.</summary>
    public bool countKingAsValid { get; init; }

    public override bool Evaluate(GameLogic game)
    {
        var piles = Array.ConvertAll(game.playfield.wasteStacks, static pile => pile.stackIndex);
        return SetPendingValue(game.logicState.GetAllMatchMoves().Count(match =>
            piles.Contains(match.fromStackIdx) && (piles.Contains(match.toStackIdx) || countKingAsValid && match.toStackIdx == GameLogic.NoStack)));
    }
}
