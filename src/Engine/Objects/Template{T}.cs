namespace Engine.Objects;

/// <summary>
/// Builds the same object again for every copy: references inside of it point into the copy, and nothing that
/// happened to an earlier copy comes along.
/// </summary>
public sealed class Template<T> : Template where T : Component, new()
{
    readonly Action<T> build;
    readonly bool isInterface;
    T? prototype;

    internal Template(string name, Action<T> build, bool isInterface)
    {
        Name = name;
        this.build = build;
        this.isInterface = isInterface;
    }

    public T Prototype => prototype ??= Build(null, inert: true);

    /// <summary>A new object; its components have been created and enabled when this returns.</summary>
    public T Copy(SceneObject? parent = null) => Build(parent, inert: false);

    T Build(SceneObject? parent, bool inert)
    {
        World.BeginBuild(inert);
        try
        {
            var made = isInterface ? SceneObject.MakeForInterface(Name, parent, AddMain) : SceneObject.Make(Name, parent, AddMain);
            return made.Get<T>()!;
        }
        finally
        {
            World.EndBuild();
        }
    }

    void AddMain(SceneObject made) => build(made.Add<T>());
}
