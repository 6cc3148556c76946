namespace Gildrun.Expedition;

/// <summary>What things cost up to a level.</summary>
/// <param name="AddCards">For the first time in a level, the second and the third.</param>
public sealed record LevelPrices(int LastLevel, int Start, int Undo, int WildCard, int Recycle, int[] AddCards);
