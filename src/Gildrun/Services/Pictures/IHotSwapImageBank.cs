namespace Gildrun.Services;

/// <summary>Pictures found by number.</summary>
public interface IHotSwapImageBank
{
    /// <summary>False when the number means nothing here.</summary>
    bool Find(int index, out Sprite? sprite);
}
