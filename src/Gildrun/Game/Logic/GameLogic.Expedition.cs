using System.Globalization;
using Engine.Input;
using Gildrun.CardGame;
using Gildrun.Expedition;

namespace Gildrun.Game;

// A level of the expedition: pairs earn coins, and coins buy more cards.
public sealed partial class GameLogic
{
    const int MAX_EXTRA_CARD_DRAWS = 3;
    const int EXTRA_CARD_DRAW_AMOUNT = 8;

    double lastPaidUndo = -Pointer.DoubleClickTime;

    public bool IsExpeditionDeal() => currDeal is { isExpeditionDeal: true };

    /// <summary>Ends the game in progress, so the player is asked before.</summary>
    public void DealExpeditionLevel(int level)
    {
        CountWonLevel();
        DealGame(Expedition.BeginLevel(level), isReplay: false);
    }

    public int GetExtraCardsCost() => Expedition.coinConfiguration.GetExtraCardsCost(logicState.extraCardDraws, Expedition.expeditionCurrentLevel);

    /// <summary>Whether more cards can be had for coins: only when all others are drawn.</summary>
    public bool ShouldShowAddCardsButton() =>
        IsLevelInPlay && !CanDrawCard() && logicState.extraCardDraws < MAX_EXTRA_CARD_DRAWS && Expedition.ShouldEnableStockWaste();

    /// <summary>Whether all that is left may cost more than the level is worth to the player.</summary>
    public bool ShouldShowEndGameButton() => IsLevelInPlay && !CanDrawCard() && !HasNoPiles;

    public void OnAddCardsButtonPressed() => Buy(NewMove(MoveType.ExtraCard, playfield.extraCardsStack.stackIndex, playfield.stock.stackIndex, EXTRA_CARD_DRAW_AMOUNT),
        () => Expedition.PayFor(GetExtraCardsCost(), CoinSpentSource.AdditionalCards, "Expedition_ExtraCards_Not_Enough"),
        static () => AudioManager.gameHooks.expeditionBuyMoreCards.Play());

    public void OnWildCardButtonPressed()
    {
        var isOwned = Expedition.inventory.GetItemCount(InventoryItemType.WildCard) > 0;
        var hooks = AudioManager.gameHooks;
        Buy(NewMove(MoveType.WildcardPurchase, playfield.wildcardStack.stackIndex, WasteA.stackIndex, 1),
            () => Expedition.PayFor(InventoryItemType.WildCard, CoinSpentSource.Wildcards, "Expedition_Wilds_Not_Enough"),
            () => (isOwned ? hooks.wildCardTapSound : hooks.wildCardPurchaseSound).Play());
    }

    public void OnRecycleChoiceCurrencyButtonPressed() =>
        BuyRecycle(() => Expedition.PayFor(InventoryItemType.StockRecycle, CoinSpentSource.Recycle, ExpeditionManager.RecycleTooDear));

    public void OnRecycleChoiceADButtonPressed()
    {
        if (CanPlayNow() && IsRecycleToBePaid) Expedition.ShowVideoForRecycle(() => BuyRecycle(static () => true));
    }

    // The same move draws a card while there is one, and that costs nothing.
    void BuyRecycle(Func<bool> pay)
    {
        if (IsRecycleToBePaid) Buy(NewMove(MoveType.Draw, 0, 0, 0), pay, CountRecycle);
    }

    public void OnEndGameButtonPressed()
    {
        if (CanPlayNow() && ShouldShowEndGameButton()) Expedition.AttemptForfeitWarningBeforeAction(Expedition.ShowLostResults);
    }

    /// <summary>Gives a level up.</summary>
    public void ForfeitGame() => LoseGame();

    /// <summary>A player who was stuck may be able to pay for more cards now.</summary>
    public void HandleCoinsEarned()
    {
        if (!IsLevelInPlay) return;

        FindUsefulMovesAnew();
        CheckForUsefulMoves();
    }

    /// <summary>Whether the player can pay for more cards, and may.</summary>
    public bool CanAffordExtraCards() => ShouldShowAddCardsButton() && Expedition.coinPurse.CoinAmount >= GetExtraCardsCost();
    public bool CanAffordWildcard() => CanBuyWildcard() && Expedition.CanPayFor(InventoryItemType.WildCard);

    bool IsLevelInPlay => IsExpeditionDeal() && IsGameInProgress() && !isReshuffleAnimationActive && !IsWaitingOnAnimationForGameWon();

    /// <summary>In a level the stock begins anew for coins.</summary>
    public bool IsRecycleToBePaid => IsLevelInPlay && CanRefreshStock();

    /// <summary>The first level has neither a stock nor what belongs to it.</summary>
    public bool HasNoPiles => IsExpeditionDeal() && !Expedition.ShouldEnableStockWaste();

    public bool CanBuyWildcard() => IsLevelInPlay && Expedition.AreWildcardsEnabled() && !playfield.wildcardStack.IsEmpty
        && !WasteA.GetTopCard().IsWildcard() && !WasteB.GetTopCard().IsWildcard();

    /// <summary>An undo of a level has a price, whichever way it is asked for. A double click asks for one.</summary>
    bool PayForUndo()
    {
        if (!IsExpeditionDeal()) return true;
        if (Clock.Time - lastPaidUndo < Pointer.DoubleClickTime) return false;
        if (!Expedition.PayFor(InventoryItemType.Undo, CoinSpentSource.UndoPurchase, "Expedition_Undos_Not_Enough")) return false;

        lastPaidUndo = Clock.Time;
        return true;
    }

    // The move is tested before anything is paid.
    void Buy(KTRMoveData move, Func<bool> pay, Action? made = null)
    {
        if (!CanPlayNow() || !CanMoveBeMade(move) || !pay()) return;

        HandleMoveMade(move);
        made?.Invoke();
    }

    void CountRecycle()
    {
        logicState.recyclesUsed++;
        AudioManager.gameHooks.expeditionRecycleUsed.Play();
    }

    /// <summary>
    /// Counts what a pair brings with the move itself, so that an undo or the end of the program finds all of it. It is seen with the
    /// flight of the cards.
    /// </summary>
    MatchEarnings? CountEarnings(Removal match)
    {
        if (!IsExpeditionDeal() || IsGameBeingReplayed()) return null;

        var prices = Expedition.coinConfiguration;
        var color = (match.CardA.IsWildcard() ? match.CardB! : match.CardA).suitColor;
        var reward = Expedition.rewardMeterController.CountMatch(color);
        // A won game needs no more cards.
        if (match.WinsGame && reward is { Type: not ExpeditionRewardType.Coins }) reward = null;
        var earned = new MatchEarnings(Expedition.coinPurse,
            prices.GetCoinsRewardedForMatch(logicState.matchStreak++), prices.GetRewardedCoinsForClearedRows(match.RowsBefore, match.RowsAfter), reward);
        logicState.AddMatchStreakBonus(earned.Total);
        if (reward is { Type: not ExpeditionRewardType.Coins } cards) GiveCards(cards);
        return earned;
    }

    /// <summary>After a draw the next pair brings as much as the first one, and the streak meter is empty.</summary>
    void EndRowOfPairs()
    {
        logicState.matchStreak = 0;
        Expedition.CountDraw();
    }

    void AddLevelEndParameters(Dictionary<string, string> parameters)
    {
        Expedition.AddLevelParameters(parameters);
        Add("Currency_Earned", Expedition.coinPurse.coinsEarnedForCurrentExpeditionLevel);
        Add("Currency_Spent", Expedition.coinPurse.coinsSpentOnCurrentExpeditionLevel);
        Add("Wildcard_Used", logicState.wildCardsUsed);
        Add("+8_Cards_Used", logicState.extraCardDraws);
        Add("Level_Time", (int)logicState.gameplayTimer.time);
        Add("Cards_Left_In_Stockpile", playfield.stock.cards.Count);

        void Add(string name, int value) => parameters[name] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The newest move brings back what it had earned.</summary>
    void TakeEarningsBack(KTRMoveData move)
    {
        if (!IsExpeditionDeal()) return;

        logicState.matchStreak = 0;
        var purse = Expedition.coinPurse;
        purse.LandAll();
        if (Expedition.rewardMeterController.Undo() is { Type: ExpeditionRewardType.Coins } reward) purse.RemoveRewardedCoins(reward.Amount);
        Hud.inGameHeader.UpdateStreakMeter();
        if (move.type != (int)MoveType.Match || logicState.matchStreakBonuses.Count == 0) return;

        purse.RemoveRewardedCoins(logicState.GetMostRecentMatchStreakBonus());
        logicState.RemoveMostRecentMatchStreakBonus();
    }
}
