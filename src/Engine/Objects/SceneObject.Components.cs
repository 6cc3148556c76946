/*
 * Keeps the object's components in the order they were added and looks them up by class or
 * interface, on the object itself, down its tree or up its parents. New components are handed to
 * World.Added, which runs their hooks at once or holds them until the outermost build ends. The
 * searches skip destroyed components, while CollectComponents takes them all for World.FollowTree.
 */
namespace Engine.Objects;

public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new() => Add<T>(null);

    /// <summary>Adds a component whose authored fields are set before its first hook.</summary>
    public T Add<T>(Action<T>? author) where T : Component, new()
    {
        var component = new T();
        component.Attach(this);
        components.Add(component);
        // The component is attached and listed before the author runs, so the author can reach its
        // object and find it through Get. World.Added must come last, because outside a build it
        // runs OnCreated immediately.
        author?.Invoke(component);
        World.Added(component);
        return component;
    }

    /// <summary>The first component of this class or interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.IsDestroyed) return wanted;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest one, beginning with the object itself and going down depth first.</summary>
    public T? GetInChildren<T>(bool inactiveToo = false) where T : class
    {
        // An inactive starting object ends the search too, not just inactive children.
        if (IsDestroyed || !inactiveToo && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;

        foreach (var child in children)
            if (child.GetInChildren<T>(inactiveToo) is { } below) return below;
        return null;
    }

    public List<T> AllInChildren<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        AllInChildren(found, inactiveToo);
        return found;
    }

    /// <summary>
    /// Appends without clearing the list, which lets Scenes.All gather the finds of several roots
    /// in one.
    /// </summary>
    public void AllInChildren<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (IsDestroyed || !inactiveToo && !ActiveInTree) return;

        foreach (var component in components)
            if (component is T wanted && !component.IsDestroyed) found.Add(wanted);
        foreach (var child in children) child.AllInChildren(found, inactiveToo);
    }

    /// <summary>The nearest one, beginning with the object itself and going up.</summary>
    public T? GetInParents<T>() where T : class
    {
        // Activity is not checked on the way up, so components on inactive objects are found.
        for (var above = this; above is not null; above = above.Parent)
            if (above.Get<T>() is { } found) return found;
        return null;
    }

    internal void Detach(Component component) => components.Remove(component);

    internal void CollectComponents(List<Component> found)
    {
        found.AddRange(components);
        foreach (var child in children) child.CollectComponents(found);
    }
}
