using Engine.Program;

namespace Engine.Objects;

/// <summary>
/// Something with a name that can be destroyed while others still refer to it.
/// Ask <see cref="Life.Exists"/> instead of comparing with null.
/// </summary>
public abstract class EngineObject
{
    public string Name { get; set; } = "";

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Gone at once for everyone who asks, freed at the end of the frame. Twice is harmless.</summary>
    public virtual void Destroy() => DestroyNow();

    /// <summary>Gone and freed before the call returns.</summary>
    public void DestroyNow()
    {
        if (IsFreed) return;

        IsFreed = true;
        IsDestroyed = true;
        Redraw.Request();
        Free();
    }

    public override string ToString() => $"{GetType().Name} \"{Name}\"";

    private protected bool IsFreed { get; private set; }

    /// <summary>Lets go of what the object holds; called once.</summary>
    private protected virtual void Free() => OnFreed();

    /// <summary>For assets that hold memory outside of .NET.</summary>
    protected virtual void OnFreed() { }
}
