using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A win of one certain deal, which is chosen from a list.</summary>
public sealed class GildrunGoalStatNumberedDeal(params int[] requiredDealList) : KTRGoalStatWonGame
{
    int seed;

    string DealNumber => seed.ToString(CultureInfo.InvariantCulture);

    // With a single pass through the stock, most of the deals can't be won.
    public override bool RequirementsForAllowingGoalMet() =>
        GameLogic.STOCK_PILE_RUN_OPTIONS[GameManager.instance.gameLogic.stockPileRunOptionIndex] > 1;

    public override bool EvaluateGameWin(GameLogic game) => game.currDeal is { } deal && deal.randomSeed == seed;
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(DealNumber);
    public override KTRDealDescription? GetRequiredDealDescription() => new(KTRDealBase.Type.Numbered, DealNumber);

    protected override void KeepMyData(KeptValues kept) => seed = kept.Keep("Seed Number", seed);

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        seed = requiredDealList.SelectRandom();
    }
}
