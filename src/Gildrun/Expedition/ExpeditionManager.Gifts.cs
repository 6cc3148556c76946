using Gildrun.Game;
using Gildrun.Maps;

namespace Gildrun.Expedition;

// Some levels ahead a gift waits. The first one brings things, all others coins.
public sealed partial class ExpeditionManager
{
    const int FirstGiftLevel = 5;
    const int minLevelsTilNextNextReward = 3, maxLevelsTilNextNextReward = 6;
    const int FirstGiftWildcards = 1, FirstGiftUndos = 3;

    static readonly string[] giftLooks = ["small", "medium", "large"];

    int giftLevel = FirstGiftLevel;

    // Its content is the player's already; on the map it is still to be opened.
    MapGift? openedGift;
    CurrencyTransaction? giftCoins;

    /// <summary>The player hasn't seen yet what is in it.</summary>
    internal bool IsGiftClosed => openedGift is not null;

    MapGift WaitingGift => new(giftLevel, LoadLook("closed"), LoadLook("open"));

    Sprite LoadLook(string state) => ExpeditionPictures.Load($"gift-{giftLooks[giftLevel % giftLooks.Length]}-{state}");

    /// <summary>A level was reached, and with it perhaps the gift.</summary>
    void CountGift()
    {
        if (highestUnlockedLevel < giftLevel) return;

        openedGift = WaitingGift;
        if (giftLevel == FirstGiftLevel)
        {
            inventory.IncrementItemCount(InventoryItemType.WildCard, FirstGiftWildcards);
            inventory.IncrementItemCount(InventoryItemType.Undo, FirstGiftUndos);
        }
        else
        {
            coinPurse.AddRewardedCoins(CoinRewardSource.IntermediateReward, coinConfiguration.intermediateRewardCurrency);
            giftCoins = coinPurse.CreateTransaction(coinConfiguration.intermediateRewardCurrency);
        }
        PlaceNextGift();
    }

    void PlaceNextGift() => giftLevel = highestUnlockedLevel + Dice.Next(minLevelsTilNextNextReward, maxLevelsTilNextNextReward + 1);

    IEnumerator<Wait> OpenGift()
    {
        if (openedGift is null) yield break;

        var opening = sagaMap!.OpenGift(() =>
        {
            openedGift = null;
            AudioManager.gameHooks.expeditionMapPresentOpen.Play();
            var place = sagaMap.GetPlaceOnScreen(highestUnlockedLevel);
            if (giftCoins is { } coins) FlyCoins(coins, place);
            else hub!.PlayWildUndoReward(place);
        });
        yield return Wait.Until(() => opening is not { IsRunning: true });

        AudioManager.gameHooks.expeditionMapPresentDisappear.Play();
        giftCoins?.Complete();
        (giftCoins, openedGift) = (null, null);
        sagaMap.sagaMapConfigData.gift = WaitingGift;
        sagaMap.Refresh();
    }
}
