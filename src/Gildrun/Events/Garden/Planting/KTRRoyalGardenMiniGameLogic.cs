namespace Gildrun.Events;

/// <summary>Plants gardens.</summary>
public static class KTRRoyalGardenMiniGameLogic
{
    const int MostDraws = 20;

    /// <summary>Plants the garden anew for this tier: by one of the tier's drawings, or else at random.</summary>
    public static void CreateNewGame(KTRRoyalGardenDefinition definition, KTRRoyalGardenMiniGameData garden, int tierIndex)
    {
        if (tierIndex < definition.tierDatas.Length && definition.tierDatas[tierIndex] is { Length: > 0 } drawings)
        {
            new KTRRoyalGardenLevelData(definition, drawings[Dice.Next(0, drawings.Length)]).PlantIn(garden);
            return;
        }
        var profiles = definition.gridSizeConfigs.FindAll(profile => profile.tiersAllowed.Contains(tierIndex + 1));
        var chosen = profiles[Dice.Next(0, profiles.Count)];
        var draws = 0;
        do
        {
            garden.Begin(chosen.width, chosen.height);
            new GardenGenerator(definition, garden, chosen).Plant();
        }
        // Where nothing grows, the garden would be finished before it is begun.
        while (!garden.IsValid() && ++draws < MostDraws);
    }

    public static KTRRoyalGardenMiniGamePiece CreateGamePiece(KTRRoyalGardenDefinition definition, GridPosition corner, int shapeIndex) => new()
    {
        shapeIndex = shapeIndex,
        positions = [.. definition.shapes[shapeIndex].cells.Select(cell => corner + cell)],
    };
}
