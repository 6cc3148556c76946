namespace Gildrun.Services;

/// <summary>A picture for each value of an enumeration. A value without a picture shows nothing.</summary>
public sealed class KTRHotSwapImageBank<TEnum>(params (TEnum Value, string Path)[] pictures) : IHotSwapImageBank where TEnum : struct, Enum
{
    readonly Dictionary<int, string> paths = pictures.ToDictionary(static picture => Convert.ToInt32(picture.Value), static picture => picture.Path);

    public Sprite? this[TEnum value] => Find(Convert.ToInt32(value), out var sprite) ? sprite : null;

    public bool Find(int index, out Sprite? sprite)
    {
        sprite = paths.TryGetValue(index, out var path) ? Resources.Load<Sprite>(path) : null;
        return sprite.Exists() || Enum.IsDefined(typeof(TEnum), index);
    }
}
