namespace Gildrun.CardGame;

/// <summary>The pictures that mark the place of an empty pile.</summary>
public sealed class KTRCardStackBackgroundDefinition : KTRResourceDefinition
{
    public string[] backgroundAssetNames { get; init; } = [];

    public override string[] GetResourceFileNames() => backgroundAssetNames;
}
