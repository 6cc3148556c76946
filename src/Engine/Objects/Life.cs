using System.Diagnostics.CodeAnalysis;

namespace Engine.Objects;

/// <summary>The two questions that take the place of null tests on everything that can be destroyed.</summary>
public static class Life
{
    /// <summary>False for null and for what was destroyed, also when asked through an interface.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing switch
    {
        null => false,
        EngineObject known => !known.IsDestroyed,
        Transform placement => !placement.Object.IsDestroyed,
        _ => true,
    };

    /// <summary>The thing itself while it exists, so that "?." and "??" can be used behind it.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing.Exists() ? thing : null;
}
