namespace Engine.Objects;

/// <summary>A way to build an object, found by name or path; see <see cref="Template{T}"/>.</summary>
public abstract class Template : EngineObject
{
    /// <summary>A template of an interface element whose main component is T.</summary>
    public static Template<T> For<T>(string name, Action<T> build) where T : Component, new() => new(name, build, isInterface: true);

    /// <summary>A template of an object of the world whose main component is T.</summary>
    public static Template<T> ForWorld<T>(string name, Action<T> build) where T : Component, new() => new(name, build, isInterface: false);

    public abstract SceneObject CopyObject(SceneObject? parent = null);

    /// <summary>One inert copy from which authored values can be read; no hook ever runs on it.</summary>
    public abstract SceneObject PrototypeObject { get; }
}
