using System.Collections;
using System.Reflection;

namespace Engine.Objects;

/// <summary>A named object with authored values that many share.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>Once, when the values stand.</summary>
    protected internal virtual void OnLoaded() { }

    /// <summary>For what a copy must not share with its original, such as events.</summary>
    protected virtual void OnCopied() { }

    /// <summary>An asset of its own with all present values; lists and arrays are copied, what they hold is shared.</summary>
    public T Copy<T>() where T : DataAsset
    {
        var copy = (T)MemberwiseClone();
        for (var type = copy.GetType(); type != typeof(DataAsset); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(copy, OwnValue(field.GetValue(copy)));
        copy.OnCopied();
        return copy;
    }

    static object? OwnValue(object? value) => value switch
    {
        Array array => array.Clone(),
        Delegate => null,
        IList or IDictionary when value.GetType() is { IsGenericType: true } type => Activator.CreateInstance(type, value),
        _ => value,
    };
}
