using Gildrun.Expedition;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Coins that one level of the expedition has brought.</summary>
public sealed class GildrunExpeditionEarnGemsGoalStat : KTRGoalStatInt
{
    // The purse remembers the last level also while another game is played.
    public override bool Evaluate(GameLogic game) =>
        game.IsExpeditionDeal() ? SetPendingValue(ExpeditionManager.instance.coinPurse.coinsEarnedForCurrentExpeditionLevel) : IsAchieved();
}
