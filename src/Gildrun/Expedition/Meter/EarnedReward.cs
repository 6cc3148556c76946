using Gildrun.CardGame;

namespace Gildrun.Expedition;

/// <summary>What a full streak meter has brought.</summary>
/// <param name="Colors">Of its pairs. When all have the same, the amount is doubled.</param>
public sealed record EarnedReward(ExpeditionRewardType Type, int Amount, KTRCard.SuitColor[] Colors)
{
    public bool IsDoubled => Colors.Distinct().Count() == 1;
}
