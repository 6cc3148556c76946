using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Shows one of several pictures, by its number or by the value that it stands for.</summary>
public sealed class KTRHotSwapImage : Component
{
    public IHotSwapImageBank? bank;

    public int currentHotSwapIndex { get; private set; }

    public void SwapTo<TEnum>(TEnum value) where TEnum : struct, Enum => SwapTo(Convert.ToInt32(value));

    public void SwapTo(int index)
    {
        if (bank is null || !bank.Find(index, out var sprite) || Get<Picture>() is not { } target)
        {
            KTRLogger.LogErrorFormat("{0} can not swap to index {1}. Make sure the index is in range and it is setup for hotswapping!", Name, index);
            return;
        }
        target.Sprite = sprite;
        target.Enabled = sprite.Exists();
        currentHotSwapIndex = index;
    }
}
