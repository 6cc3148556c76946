using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Tests;

namespace Solver;

/// <summary>Lets a player who is made up travel through all levels, who buys what helps and never watches a video.</summary>
/// <param name="attention">How often they make the best move, and not just any.</param>
sealed class ExpeditionTrial(double attention)
{
    const int Levels = 300, LevelsPerLine = 20;

    // So many are played in an evening, and each evening has its chest.
    const int LevelsPerDay = 6;

    // After so many tries a player would want some other help.
    const int MostTries = 12;

    // Whoever has lost a level tries other ways.
    const double Curiosity = 0.9;

    readonly Random random = new(1);
    double care;

    // So much of the layout was left when the stock was last paid for.
    int leftAtRecycle;

    static GameLogic Logic => GameManager.instance.gameLogic;
    static ExpeditionManager Expedition => ExpeditionManager.instance;

    /// <summary>Says every few levels how many coins a careful and a casual player have, and how many tries a level has taken.</summary>
    public static void Report()
    {
        foreach (var (name, attention) in new[] { ("careful", 0.95), ("casual", 0.6) })
        {
            Console.WriteLine($"{name,-8}{"level",8}{"coins",8}{"tries",8}{"most",8}");
            new ExpeditionTrial(attention).Play();
        }
    }

    void Play()
    {
        using var stage = new GameStage(320, 200);
        var tries = new List<int>();
        var played = 0;
        for (var level = 1; level <= Levels; level++)
        {
            tries.Add(0);
            while (Expedition.highestUnlockedLevel == level)
            {
                if (++tries[^1] > MostTries || Expedition.coinPurse.CoinAmount < Expedition.LevelCoinCost(level))
                {
                    Console.WriteLine($"Stuck on level {level} after {tries[^1]} tries, with {Expedition.coinPurse.CoinAmount} coins");
                    return;
                }
                if (played++ % LevelsPerDay == 0) OpenChest(stage);
                care = attention * Math.Pow(Curiosity, tries[^1] - 1);
                leftAtRecycle = int.MaxValue;
                Expedition.DealGame(level);
                stage.FinishDeal();
                while (Logic.IsGameInProgress() && MakeMove(stage)) { }
                stage.FinishCelebration();
                if (Logic.IsGameInProgress()) Logic.ForfeitGame();
            }
            if (level % LevelsPerLine != 0) continue;

            Console.WriteLine($"{"",-8}{level,8}{Expedition.coinPurse.CoinAmount,8}{tries.Average(),8:F1}{tries.Max(),8}");
            tries.Clear();
        }
    }

    static void OpenChest(GameStage stage)
    {
        stage.Host.Start += TimeSpan.FromDays(1);
        if (Expedition.dailyLogInBonus.IsOpen) Expedition.dailyLogInBonus.CollectBonus(isDoubled: false);
    }

    /// <summary>False when the player gives up.</summary>
    bool MakeMove(GameStage stage)
    {
        stage.RunFrame(1);
        if (Logic.IsWaitingOnAnimationForGameWon()) return false;

        UsefulMove[] pairs = [.. Logic.hintManager.GetUsefulMovesList().Where(static move => move.What == UsefulMove.Kind.Match)];
        if (pairs.Length > 0)
        {
            var move = random.NextDouble() < care ? pairs[0] : pairs[random.Next(pairs.Length)];
            return Make(GameLogic.MoveType.Match, move.Card!.myStack!.stackIndex, move.Partner?.myStack!.stackIndex ?? GameLogic.NoStack);
        }
        var piles = Logic.playfield.wasteStacks;
        if (Logic.IsValidMatch(piles[0].GetTopCard(), piles[1].GetTopCard()) && random.NextDouble() < care)
            return Make(GameLogic.MoveType.Match, piles[0].stackIndex, piles[1].stackIndex);

        if (Logic.CanDrawCard()) return Make(GameLogic.MoveType.Draw, 0, 0);

        // What is left decides whether it is worth the coins.
        var left = Logic.playfield.tableaus.Count(static tableau => !tableau.IsEmpty);
        if (left <= 4 && Logic.CanAffordWildcard() && IsAffordable(Expedition.PriceOf(InventoryItemType.WildCard))) return Buy(Logic.OnWildCardButtonPressed);
        // Nobody pays again after a pass that has cleared nothing.
        if (left <= 16 && left < leftAtRecycle && Logic.IsRecycleToBePaid && IsAffordable(Expedition.PriceOf(InventoryItemType.StockRecycle)))
        {
            leftAtRecycle = left;
            return Buy(Logic.OnRecycleChoiceCurrencyButtonPressed);
        }
        if (left <= 12 && Logic.ShouldShowAddCardsButton() && IsAffordable(Logic.GetExtraCardsCost())) return Buy(Logic.OnAddCardsButtonPressed);
        return false;

        bool Buy(Action press)
        {
            // What was explained has been read.
            UIManager.instance.DismissAllViewsImmediately();
            var moves = Logic.logicState.movesMade;
            press();
            // The stock begins anew with a flight of all its cards.
            stage.RunFor(1);
            return Logic.logicState.movesMade > moves;
        }
    }

    // Nobody spends the last coins on a level that may still be lost.
    static bool IsAffordable(int price) => Expedition.coinPurse.CoinAmount >= price + 2 * Expedition.LevelCoinCost(Expedition.expeditionCurrentLevel);

    static bool Make(GameLogic.MoveType type, int from, int to) => Logic.HandleMoveMade(new(from, to, 1, Logic.gameplayTime, (int)type, isUndo: false));
}
