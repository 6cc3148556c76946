namespace Gildrun.Services;

/// <summary>Things found by number, one for each state that something can be in.</summary>
public interface IHotSwapBank<TItem> where TItem : class
{
    /// <summary>One more than the highest number.</summary>
    int Count { get; }

    /// <summary>False when the number means nothing here. Null stands for a state without a thing.</summary>
    bool Find(int index, out TItem? item);
}
