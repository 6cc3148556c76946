namespace Gildrun.Core;

/// <summary>
/// A value that tells each time it is set, also to what it was. A copy has its own value, but shares the event.
/// </summary>
public struct KTRWatchedValue<BackingType>(BackingType value)
{
    KTREvent<BackingType>? _onValueChanged = new();
    BackingType _value = value;

    public BackingType value
    {
        readonly get => _value;
        set
        {
            _value = value;
            _onValueChanged?.Trigger(value);
        }
    }

    public KTREvent<BackingType> onValueChanged => _onValueChanged ??= new();

    public static implicit operator BackingType(KTRWatchedValue<BackingType> watched) => watched._value;
}
