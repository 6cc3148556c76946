using Engine.Objects;

namespace Engine.Interface;

/// <summary>Finds the components that take a kind of event, and calls them.</summary>
static class Handlers
{
    static readonly Stack<List<Component>> spare = [];

    /// <summary>The nearest object, from this one upwards, with a live component of this kind.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            if (at.IsDestroyed) continue;

            for (var i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is T and Component { IsLive: true, IsDestroyed: false }) return at;
        }
        return null;
    }

    /// <summary>Calls all live components of this kind that are on the object now; they may remove each other.</summary>
    public static void Tell<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!target.Exists()) return;

        var components = spare.Count > 0 ? spare.Pop() : [];
        for (var i = 0; i < target.Components.Count; i++) components.Add(target.Components[i]);
        foreach (var component in components)
        {
            if (component is T handler and Component { IsLive: true, IsDestroyed: false })
                World.Guard(component, (handler, pointer, call), static told => told.call(told.handler, told.pointer));
        }
        components.Clear();
        spare.Push(components);
    }
}
