namespace Gildrun.Core;

/// <summary>A component of which there is one, found by its type.</summary>
public abstract class KTRSingletonBehaviour<T> : Component, KTRISingleton where T : KTRSingletonBehaviour<T>
{
    /// <summary>The first one created. Ask <see cref="Life.Exists"/> where it may be missing.</summary>
    public static T instance { get; private set; } = null!;

    protected override void OnCreated()
    {
        if (instance.Exists()) KTRLogger.LogError("Singleton object already exists!");
        else instance = (T)this;
    }
}
