namespace Gildrun.Expedition;

/// <summary>The pictures that may be scattered over a map, and the pieces of it that stay free.</summary>
/// <param name="emptySpaceMask">For each piece from below; after the last it begins anew.</param>
/// <param name="sprites">For each kind of place.</param>
public sealed record SagaMapImageHolderConfiguration(bool[] emptySpaceMask, IReadOnlyDictionary<SagaMapImageHolderType, Sprite[]> sprites)
{
    public bool ShouldBeEmpty(int segmentIndex) => emptySpaceMask[segmentIndex % emptySpaceMask.Length];

    public Sprite GetRandomSprite(SagaMapImageHolderType holderType, Random generator) => sprites.TryGetValue(holderType, out var possible)
        ? possible[generator.Next(possible.Length)]
        : throw new ArgumentOutOfRangeException(nameof(holderType), holderType, "No picture is of this kind");
}
