using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Won games: one, or more where they add up.</summary>
public class KTRGoalStatWinCount : KTRGoalStatInt
{
    const char COMPLETED_DEALS_DELIMITER = ',';

    // The orders of cards that were won.
    string completedDealsString = "";

    /// <summary>The same deal counts once.</summary>
    public bool requireUniqueDeals { get; init; }

    /// <summary>Any, when it is left out.</summary>
    public KTRDealBase.Type? requiredDealType { get; init; }

    public override bool EvaluateGameWin(GameLogic game)
    {
        if (game.currDeal is not { } deal || !IsWanted(deal)) return IsAchieved();
        if (!requireUniqueDeals) return SetPendingValue(1);

        var order = deal.GetEncodedDealOrder();
        if (completedDealsString.Contains(order)) return IsAchieved();

        completedDealsString += completedDealsString.Length == 0 ? order : COMPLETED_DEALS_DELIMITER + order;
        return SetPendingValue(1);
    }

    public override void ResetGoalStatProgress()
    {
        base.ResetGoalStatProgress();
        completedDealsString = "";
    }

    public override KTRDealDescription? GetRequiredDealDescription() => requiredDealType is { } type ? new(type) : null;

    protected override void KeepMyData(KeptValues kept)
    {
        if (requireUniqueDeals) completedDealsString = kept.Keep("CompletedDeals", completedDealsString);
        base.KeepMyData(kept);
    }

    // The first deals of a new player are random ones to them.
    protected virtual bool IsWanted(KTRDealBase deal) =>
        requiredDealType is null || deal.type == requiredDealType || requiredDealType == KTRDealBase.Type.Random && deal.type == KTRDealBase.Type.Tutorial;
}
