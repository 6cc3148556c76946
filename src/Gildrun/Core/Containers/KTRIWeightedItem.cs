namespace Gildrun.Core;

/// <summary>Something with a chance to be picked, relative to the others of its list.</summary>
public interface KTRIWeightedItem
{
    int weight { get; }
}
