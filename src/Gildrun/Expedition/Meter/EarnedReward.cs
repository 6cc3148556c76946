namespace Gildrun.Expedition;

/// <summary>What a full streak meter has brought.</summary>
/// <param name="IsDoubled">All pairs had the same colour.</param>
public readonly record struct EarnedReward(ExpeditionRewardType Type, int Amount, bool IsDoubled);
