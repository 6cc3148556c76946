namespace Gildrun.Expedition;

/// <summary>What coins are spent for. Reported by these names.</summary>
public enum CoinSpentSource { AdditionalCards = 0, Recycle = 1, UndoPurchase = 2, UndoCoinsEarned = 3, Wildcards = 4, LevelStart = 5 }
