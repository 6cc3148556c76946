namespace Gildrun.Expedition;

/// <summary>What the streak meter brings. Saved games know the numbers.</summary>
public enum ExpeditionRewardType { ExtraCard = 0, Wildcard = 1, Coins = 2 }
