namespace Engine.Objects;

/// <summary>A way to build an object, found by name or path; see <see cref="Template{T}"/>.</summary>
public abstract class Template : EngineObject
{
    /// <summary>A template of an interface element whose main component is T.</summary>
    public static Template<T> For<T>(string name, Action<T> build) where T : Component, new() => new(name, build, isInterface: true);

    /// <summary>A template of an object of the world whose main component is T.</summary>
    public static Template<T> ForWorld<T>(string name, Action<T> build) where T : Component, new() => new(name, build, isInterface: false);
}
