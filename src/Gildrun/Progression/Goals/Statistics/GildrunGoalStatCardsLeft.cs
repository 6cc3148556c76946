using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards that lie in the stock and on both piles when the game ends.</summary>
public sealed class GildrunGoalStatCardsLeft : KTRGoalStatInt
{
    // Whoever plays the hard mode wins with none.
    public override bool RequirementsForAllowingGoalMet() => !GameManager.instance.gameSettings.hardModeOption;

    public override bool EvaluateGameWin(GameLogic game) => Count(game.playfield);
    public override bool EvaluateGameLoss(GameLogic game, bool isReplayingSameDeal) => Count(game.playfield);

    bool Count(GildrunPlayfield table) => SetPendingValue(table.stock.cards.Count + table.wasteStacks.Sum(static pile => pile.cards.Count));
}
