/*
 * Extends the base class's support facts with this game's settings, winning animations and last
 * expedition figures. Both properties put the base's entries first and their own behind them, and
 * are worked out again on every read.
 */
using Gildrun.Core;
using Gildrun.Expedition;

namespace Gildrun.Engagement;

/// <summary>Adds what only this game has.</summary>
public sealed class GildrunServiceDataCenter : KTRServiceDataCenter
{
    /// <summary>
    /// Gildrun.Game is written in full for the stock run options, because plain Game means the
    /// inherited property here.
    /// </summary>
    protected override IEnumerable<KTRServiceData> ServiceData =>
    [
        .. base.ServiceData,
        new("Free", "True"),
        new("Orientation Lock", Game.GetSupportedScreenOrientation()),
        new("Gildrun Google Version", KTRUtil.versionFull, DeliveryLocation.Email),
        new("Right Handed", Game.IsRightHandMode()),
        new("Auto Hints", Game.gameSettings.isAutoHintsEnabled),
        new("Clear All Mode", Logic.GetIsCurrGameHardMode()),
        new("Stock Runs", Gildrun.Game.GameLogic.STOCK_PILE_RUN_OPTIONS[Logic.stockPileRunOptionIndex]),
        new("Winning Animation Packs Unlocked", Logic.winningAnimations.GetAnimationPacksCollectedDescription()),
        new("Winning Animations Unlocked", Logic.winningAnimations.GetWinningAnimationsCollectedDescription()),
        new("Last Session Achieved Level", ExpeditionManager.instance.highestUnlockedLevel),
        new("Last Session Jewel Count", ExpeditionManager.instance.coinPurse.CoinAmount),
        new("Last Session Wild Card Balance", ExpeditionManager.instance.inventory.GetItemCount(InventoryItemType.WildCard)),
        new("Last Session Number of Undo's", ExpeditionManager.instance.inventory.GetItemCount(InventoryItemType.Undo)),
    ];

    /// <summary>
    /// The base's ServiceData joins this overridden sequence, so the word also reaches its "tags"
    /// entry, for example as "android,new user,gildrun".
    /// </summary>
    protected override IEnumerable<string> TagInformation => [.. base.TagInformation, "gildrun"];
}
