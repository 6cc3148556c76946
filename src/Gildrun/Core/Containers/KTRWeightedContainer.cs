namespace Gildrun.Core;

/// <summary>Gives a weight to something that has none of its own.</summary>
public sealed class KTRWeightedContainer<ItemType> : KTRIWeightedItem
{
    public int weight { get; set; }
    public ItemType item = default!;
}
