namespace Gildrun.Core;

/// <summary>A key and its value, for lists that are written to files.</summary>
public class KTRSerializableProperty<T>
{
    public string key = "";
    public T? value;
}

/// <summary>A key and a text.</summary>
public sealed class KTRSerializablePropertyString : KTRSerializableProperty<string>;
