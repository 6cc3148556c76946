using Engine.Program;

namespace Engine.Objects;

/// <summary>A scene on its way; its root is there when the load is done.</summary>
public sealed class SceneLoad : IOperation
{
    readonly string name;
    readonly Action<SceneObject> build;

    internal SceneLoad(string name, Action<SceneObject> build) => (this.name, this.build) = (name, build);

    public bool IsDone { get; private set; }

    /// <summary>Null until the scene is loaded, and when it could not be built.</summary>
    public SceneObject? Root { get; private set; }

    internal void Finish()
    {
        try
        {
            Root = SceneObject.Make(name, null, build);
            World.StartPending();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The scene \"{name}\" could not be built");
        }
        IsDone = true;
    }
}
