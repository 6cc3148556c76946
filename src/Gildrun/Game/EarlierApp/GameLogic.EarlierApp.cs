/*
 * Carries the earlier app's game and options over into the game logic. The running game takes its
 * rules from the game's own data, while the defaults for new games come from the options.
 */
namespace Gildrun.Game;

public sealed partial class GameLogic
{
    internal void LoadNativeGameState(GildrunNativeGameStateData? earlier)
    {
        // Comes before the check, so that looks are chosen even when there is no game to go on
        // with.
        ChooseFirstLooks();
        if (earlier is not { IsGame: true }) return;

        var state = playerLogicState;
        state.ResetToBeginning();
        state.gameInProgress = true;
        state.gameplayTimer.SetTime(earlier.gameTime);
        state.movesMade = earlier.gameMoveCount;
        state.stockPileRunsAllowed = STOCK_PILE_RUN_OPTIONS[PassesOption(earlier.isEasyModeOn)];
        // Leaves at least one pass: where three are allowed, a saved count of 5 becomes 2.
        state.stockPileRunsMade = Math.Min(earlier.deckCycle, state.stockPileRunsAllowed - 1);
        state.hardModeCurrGame = !earlier.isRelaxedModeOn;
        state.currDeal = Deal.LoadNativeGame(earlier);
        savedGameState = GameState.LoadNativeGame(earlier);
        hasReadHowToPlay = true;
    }

    internal void LoadNativeGameStats(GildrunNativeOptionsData? earlier)
    {
        if (earlier is null) return;

        stats.LoadNativeStatistics(earlier);
        // Whoever has played before needs no lessons.
        nextTutorialDealIndex = TUTORIAL_DEALS.Length;
        hasReadHowToPlay = true;
        Settings.hardModeOption = !earlier.isRelaxedModeOn;
        stockPileRunOptionIndex = PassesOption(earlier.isEasyModeOn);
    }

    static int PassesOption(bool isEasy) => isEasy ? 1 : 0;
}
