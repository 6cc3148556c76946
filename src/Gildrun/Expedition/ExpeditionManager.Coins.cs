using Gildrun.Game;

namespace Gildrun.Expedition;

// What helps in a level is taken from what the player has, or paid for with coins.
public sealed partial class ExpeditionManager
{
    /// <summary>A draw ends the row of pairs.</summary>
    internal void CountDraw()
    {
        if (rewardMeterController.currentStreak > 1) AudioManager.gameHooks.expeditionStreakMeterLoseProgress.Play();
        rewardMeterController.CountDraw();
        Hud.inGameHeader.UpdateStreakMeter();
    }

    /// <summary>Whether the player has the item, or can buy it.</summary>
    public bool CanPayFor(InventoryItemType item) => inventory.GetItemCount(item) > 0 || coinPurse.CoinAmount >= PriceOf(item);

    /// <summary>Takes an item, or its price. False when the player has neither, who then hears how to get coins.</summary>
    public bool PayFor(InventoryItemType item, CoinSpentSource source, string location) =>
        inventory.ConsumeItem(item) || PayFor(PriceOf(item), source, location);

    /// <summary>False when the player has too few coins, and hears how to get some.</summary>
    public bool PayFor(int price, CoinSpentSource source, string location)
    {
        if (coinPurse.SpendCoins(price, source)) return true;

        ShowNotEnoughCurrencyMessage(location);
        return false;
    }

    public int PriceOf(InventoryItemType item) => coinConfiguration.GetPriceForInventoryItem(item, expeditionCurrentLevel);
}
