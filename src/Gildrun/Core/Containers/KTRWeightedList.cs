namespace Gildrun.Core;

/// <summary>A list that can pick one of its items at random, each as often as its weight says.</summary>
public sealed class KTRWeightedList<WeightedItemType> : List<WeightedItemType> where WeightedItemType : KTRIWeightedItem
{
    static Random? _defaultRandom;

    public KTRWeightedList() { }

    public KTRWeightedList(IEnumerable<WeightedItemType> collection) : base(collection) { }

    public WeightedItemType? GetRandomItem(WeightedItemType? excludedItem) =>
        GetRandomItem(excludedItem is null ? null : [excludedItem]);

    public WeightedItemType? GetRandomItem(IEnumerable<WeightedItemType>? excludedItems = null) =>
        ListExtensions.optInRepeatedRandomRolls
            ? GetRandomItem(_defaultRandom ??= new(ListExtensions.TimeSeed), excludedItems)
            : GetRandomItem(ListExtensions.TimeSeed, excludedItems);

    /// <summary>The same seed picks the same item of the same list.</summary>
    public WeightedItemType? GetRandomItem(int seed, IEnumerable<WeightedItemType>? excludedItems = null) =>
        GetRandomItem(new Random(seed), excludedItems);

    /// <summary>Null when nothing is left to pick; the first item when nothing has a weight.</summary>
    public WeightedItemType? GetRandomItem(Random random, IEnumerable<WeightedItemType>? excludedItems = null)
    {
        var candidates = excludedItems is null ? this : Without(excludedItems);
        if (candidates.Count == 0) return default;

        var total = 0;
        foreach (var item in candidates) total += item.weight;
        var left = random.Next(0, total);
        foreach (var item in candidates)
        {
            if (left < item.weight) return item;
            left -= item.weight;
        }
        return candidates[0];
    }

    List<WeightedItemType> Without(IEnumerable<WeightedItemType> excludedItems)
    {
        var candidates = new List<WeightedItemType>(this);
        foreach (var item in excludedItems) candidates.Remove(item);
        return candidates;
    }
}
