namespace Gildrun.Progression;

/// <summary>Experience that was given at once, and where the player stood before and after it. Both amounts count from their level on.</summary>
public sealed record KTRProgressionDelta(uint expAdded, uint startingLevel, uint startingExp, uint endingLevel, uint endingExp);
