namespace Gildrun.Progression;

/// <summary>What a reward changes about the table. Saves know the numbers.</summary>
public enum KTRVisualCustomizationRewardType { None = -1, CardBack = 0, Background = 1, CardFace = 2 }
