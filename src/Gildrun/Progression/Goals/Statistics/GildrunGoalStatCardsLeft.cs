using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards that lie in the stock and on both piles when the game ends.</summary>
public sealed class GildrunGoalStatCardsLeft : KTRGoalStatInt
{
    // Who plays the hard mode wins with none.
    public override bool RequirementsForAllowingGoalMet() => !GameManager.instance.gameSettings.hardModeOption;

    public override bool EvaluateGameWin(GameLogic game) =>
        SetPendingValue(game.playfield.stock.cards.Count + game.playfield.wasteStacks.Sum(static pile => pile.cards.Count));
}
