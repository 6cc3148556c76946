namespace Engine.Objects;

/// <summary>A named object with authored values that many share.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>Once, when the values stand.</summary>
    protected internal virtual void OnLoaded() { }
}
