/*
 * Keys the items by the int of their value, so that lookups by value and by number share one
 * dictionary.
 */
namespace Gildrun.Services;

/// <summary>A thing for each value of an enumeration. A value without one shows nothing.</summary>
public sealed class KTRHotSwapBank<TEnum, TItem>(params (TEnum Value, TItem Item)[] items) : IHotSwapBank<TItem>
    where TEnum : struct, Enum where TItem : class
{
    /// <summary>
    /// A value that is listed twice throws here.
    /// </summary>
    readonly Dictionary<int, TItem> items = items.ToDictionary(static entry => Convert.ToInt32(entry.Value), static entry => entry.Item);

    public int Count { get; } = Enum.GetValues<TEnum>().Max(static value => Convert.ToInt32(value)) + 1;

    public TItem? this[TEnum value] => items.GetValueOrDefault(Convert.ToInt32(value));

    public bool Find(int index, out TItem? item)
    {
        item = items.GetValueOrDefault(index);
        // Asks the enumeration, not the dictionary; IsDefined throws unless the enumeration's
        // underlying type is int.
        return Enum.IsDefined(typeof(TEnum), index);
    }
}
