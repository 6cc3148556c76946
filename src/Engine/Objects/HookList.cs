namespace Engine.Objects;

/// <summary>Components that share a hook, in order of creation. Bears any change while it is walked.</summary>
sealed class HookList<T> where T : class
{
    readonly List<(Component? Component, T Hook)> entries = [];
    int walks;
    bool hasGaps;

    public void Add(Component component)
    {
        if (component is T hook) entries.Add((component, hook));
    }

    public void Remove(Component component)
    {
        if (component is not T) return;

        var index = entries.FindLastIndex(e => ReferenceEquals(e.Component, component));
        if (index < 0) return;
        entries[index] = default;
        hasGaps = true;
        Tidy();
    }

    public void Clear() => entries.Clear();

    /// <summary>Calls the hook of every live component that was there at the start.</summary>
    public void Run(Action<T> call)
    {
        walks++;
        var count = entries.Count;
        for (var i = 0; i < count; i++)
        {
            var (component, hook) = entries[i];
            if (component is { IsDestroyed: false, IsLive: true }) World.Guard(component, hook, call);
        }
        walks--;
        Tidy();
    }

    void Tidy()
    {
        if (!hasGaps || walks > 0) return;

        entries.RemoveAll(static e => e.Component is null);
        hasGaps = false;
    }
}
