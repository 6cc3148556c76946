using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Won levels of the expedition, also of those that were won before.</summary>
public sealed class GildrunExpeditionGoalStatWinCount : KTRGoalStatWinCount
{
    protected override bool IsWanted(KTRDealBase deal) => deal is Deal { isExpeditionDeal: true };
}
