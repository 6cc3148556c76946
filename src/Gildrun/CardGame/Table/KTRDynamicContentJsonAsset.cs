namespace Gildrun.CardGame;

/// <summary>The address of a large picture.</summary>
public sealed record KTRDynamicContentJsonAsset
{
    public string asset1x { get; init; } = "";
}
