using System.Globalization;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Expedition;

// Levels begin for coins, and each win of the last open one opens the next.
public sealed partial class ExpeditionManager
{
    const float TryNowDiscount = 0.5f;

    /// <summary>A player who follows a reminder pays half for the next level.</summary>
    public int LevelCoinCost(int level) => (int)(coinConfiguration.GetPlayerLevelCoinCost(level) * (reminderPrompter.hasActiveDiscount ? TryNowDiscount : 1));

    /// <summary>Asks for the coins of a level, and deals it. A new player begins at once.</summary>
    /// <param name="isForGoal">The player came from a goal that is reached on the expedition.</param>
    public void StartGame(int level, bool isForGoal = false)
    {
        if (!IsSagaMapDisplayed) return;
        if (highestUnlockedLevel == 1)
        {
            DealGame(level, isForGoal);
            return;
        }
        var hasChoice = level >= bonusRecycleOptionMinLevel;
        var box = CreateLevelQuestion(level)
            .StackButtons()
            .SetButton2(KTRLocalization.Get(EXPEDITION_LEVEL_COST_TO_PLAY, LevelCoinCost(level).ToDelimitedString()), () =>
            {
                AudioManager.gameHooks.doubleCoinsButtonSound.Play();
                DealGame(level, isForGoal);
            }, hasChoice ? ButtonStyle.Blue : ButtonStyle.Green)
            .SetButton2Picture(ExpeditionPictures.Load("coin"));
        if (hasChoice)
            box.SetButton1(EXPEDITION_FREE_PLAY, () => ExplainVideoOnce(RewardVideoPrompts.LevelStartFreePlay,
                () => ShowVideo("Expedition_Level_Start_Free_Play", "FreePlays", 1, () => DealLevel(level, cost: 0, isForGoal)))).SetButton1VideoMark();
        box.Show();
    }

    /// <summary>For a player in the middle of a level who has looked at the map.</summary>
    void ShowLevelResume() => CreateLevelQuestion(expeditionCurrentLevel)
        .SetMainText(EXPEDITION_LEVEL_RESUME)
        .SetButton1(EXPEDITION_FORFEIT_RIGHT_BUTTON, () =>
        {
            Logic.ForfeitGame();
            hub.OrNull()?.ConfigurePlayButton(LevelToPlay);
        }, ButtonStyle.Red)
        .SetButton2(LocKey.KTR.CONTINUE, DismissSagaMap)
        .Show();

    /// <summary>With the level as it lies on the map.</summary>
    KTRMessageBoxController CreateLevelQuestion(int level)
    {
        var isWon = level < highestUnlockedLevel;
        return Hud.CreateMessageBox()
            .SetTitle(KTRLocalization.Get(EXPEDITION_LEVEL_START_TITLE, level.ToDelimitedString()))
            .SetImage(isWon ? "Maps/parts/place-won" : "Maps/parts/place-current")
            .AddImageNumber(level.ToDelimitedString(), isWon ? Style.Ivory : Style.DarkInk);
    }

    public KTRMessageBoxController ShowWonResults()
    {
        AudioManager.gameHooks.showYouWonPopupSound.Play();
        var results = CreateResults("Interface/pictures/won", EXPEDITION_RESULTS_WON).SetButton2(EXPEDITION_RESULTS_WON_LEFT_BUTTON, NavigateToSagaMap);
        // They stay until the coins have been given.
        results.SetButton1(EXPEDITION_RESULTS_WON_RIGHT_BUTTON, () => DoubleCoins(results), ButtonStyle.Gold).SetButton1VideoMark().SetDismissOnButton1Click(false).Show();
        return results;
    }

    public void ShowLostResults() =>
        CreateResults(MessageBoxImages.Sad, EXPEDITION_RESULTS_LOST).SetButton2(EXPEDITION_RESULTS_LOST_LEFT_BUTTON, NavigateToSagaMap).Show();

    KTRMessageBoxController CreateResults(string image, Wording outcome) => Hud.CreateMessageBox()
        .SetTitle(KTRLocalization.Get(EXPEDITION_RESULTS_TITLE, expeditionCurrentLevel.ToDelimitedString()))
        .SetImage(image)
        .AddImageCaption(outcome.Text)
        .SetMainText(KTRLocalization.Get(EXPEDITION_RESULTS_CURRENCY_EARNED, coinPurse.coinsEarnedForCurrentExpeditionLevel.ToDelimitedString()))
        .SetCancelable(false);

    /// <summary>The coins of a won level once more, for a short break.</summary>
    void DoubleCoins(KTRMessageBoxController results)
    {
        AudioManager.gameHooks.doubleCoinsButtonSound.Play();
        var earned = coinPurse.coinsEarnedForCurrentExpeditionLevel;
        ExplainVideoOnce(RewardVideoPrompts.LevelEndDoubleCurrency, () => ShowVideo("Expedition_Level_End_Double_Currency", "Coins", earned, () =>
        {
            coinPurse.AddRewardedCoins(CoinRewardSource.DoubleLevelCoins, earned);
            doubledCoins = coinPurse.CreateTransaction(earned);
            results.Dismiss();
            NavigateToSagaMap();
        }));
    }

    internal void DealGame(int level, bool isForGoal = false)
    {
        if (coinPurse.CoinAmount >= LevelCoinCost(level)) DealLevel(level, LevelCoinCost(level), isForGoal);
        else ShowNotEnoughCurrencyMessage("Expedition_Level_Start_Not_Enough", () =>
        {
            // The player may have gone on to something else while the coins flew.
            if (Hud.GetTopmostUI() == hub) DealGame(level, isForGoal);
        });
    }

    void DealLevel(int level, int cost, bool isForGoal)
    {
        coinPurse.ResetTrackedCoins();
        if (cost > 0) coinPurse.SpendCoins(cost, CoinSpentSource.LevelStart);
        inventory.SetItemCount(InventoryItemType.StockRecycle, 0);
        Logic.SetLastKnownEntryPoint(isForGoal ? KTRGoalsManager.GoalEntryPoint : reminderPrompter.isFollowed ? "TryNow" : MapEntryPoint);
        reminderPrompter.ExpeditionDealStarted(isFree: cost == 0);
        Logic.DealExpeditionLevel(level);
    }

    /// <summary>The game is about to deal it.</summary>
    internal Deal BeginLevel(int level)
    {
        expeditionCurrentLevel = level;
        wasLevelWonBefore = level < highestUnlockedLevel;
        rewardMeterController.StartNewStreakDeal(level);
        return Levels.CreateDeal(level);
    }

    /// <summary>For reports: which level is played.</summary>
    internal void AddLevelParameters(Dictionary<string, string> parameters)
    {
        parameters["parameter_previously_won"] = wasLevelWonBefore.ToString();
        parameters["parameter_level_id"] = expeditionCurrentLevel.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>For every report: how far the player has come, and what they own.</summary>
    public void PopulatePlayerData(IDictionary<string, object> data)
    {
        if (Logic.IsExpeditionDeal()) data["parameter_currentlevel"] = expeditionCurrentLevel;
        data["stat_highestexpeditionlevel"] = highestUnlockedLevel;
        data["stat_currency_stock"] = data["inv_currency"] = coinPurse.CoinAmount;
        data["inv_wilds"] = inventory.GetItemCount(InventoryItemType.WildCard);
        data["inv_undo"] = inventory.GetItemCount(InventoryItemType.Undo);
        data["inv_recycles"] = inventory.GetItemCount(InventoryItemType.StockRecycle);
    }

    /// <summary>Counts all that the win of the present level brings. It is seen later.</summary>
    /// <param name="unusedCards">That lie in the stock, or open beside it.</param>
    public void HandleGameWon(int unusedCards)
    {
        coinPurse.AddRewardedCoins(CoinRewardSource.RemainingStockpile, unusedCards * coinConfiguration.GetCoinsRewardedForRemainingStockpile());
        hasUnlockedLevel = expeditionCurrentLevel == highestUnlockedLevel;
        if (!hasUnlockedLevel) return;

        highestUnlockedLevel++;
        CountGift();
    }
}
