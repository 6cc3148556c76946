namespace Gildrun.Events;

/// <summary>What may grow in the gardens of a week, and how these are planted.</summary>
public sealed class KTRRoyalGardenDefinition
{
    public required List<KTRRoyalGardenShape> shapes { get; init; }
    public required List<KTRRoyalGardenDecorationConfig> decorations { get; init; }
    public List<KTRRoyalGardenGridSizeConfig> gridSizeConfigs { get; init; } = [];

    /// <summary>The drawings for each garden of a week; one without any is planted at random.</summary>
    public required string[][] tierDatas { get; init; }
}
