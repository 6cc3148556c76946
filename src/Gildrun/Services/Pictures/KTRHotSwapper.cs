using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Shows one of several things, by its number or by the value that it stands for.</summary>
public abstract class KTRHotSwapper<TItem> : Component where TItem : class
{
    public IHotSwapBank<TItem>? bank
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            currentHotSwapIndex = Math.Min(currentHotSwapIndex, value?.Count ?? 0);
        }
    }

    public int currentHotSwapIndex { get; private set; }

    public void SwapTo<TEnum>(TEnum value) where TEnum : struct, Enum => SwapTo(Convert.ToInt32(value));

    public void SwapTo(int index)
    {
        if (bank is null || !bank.Find(index, out var item) || !TryShow(item))
        {
            KTRLogger.LogErrorFormat("{0} can not swap to index {1}. Make sure the index is in range and it is setup for hotswapping!", Name, index);
            return;
        }
        currentHotSwapIndex = index;
    }

    /// <summary>False where there is nothing to show it on.</summary>
    protected abstract bool TryShow(TItem? item);
}
