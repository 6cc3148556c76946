using System.Numerics;
using Engine.Program;

namespace Engine.Objects;

/// <summary>What an object can do or show. Its hooks run in a guard: an exception is logged and the frame goes on.</summary>
public abstract class Component : EngineObject
{
    List<FrameTask>? tasks;
    bool enabled = true;

    public SceneObject Object { get; private set; } = null!;
    public Transform Transform => Object.Transform;
    public UIRect Rect => Object.Rect;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Redraw.Request();
            World.Follow(this);
        }
    }

    /// <summary>Switched on, on an object that is active with all above it.</summary>
    public bool IsLive => enabled && Object.ActiveInTree;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>
    /// Runs steps up to their first wait now and goes on with them frame by frame, for as long as the object is active.
    /// </summary>
    public FrameTask Run(IEnumerator<Wait> steps)
    {
        var task = new FrameTask(this, steps);
        if (IsDestroyed || !Object.ActiveInTree)
        {
            Log.Error($"{Object.Path}: a task was not started, because its object is not active");
            task.Stop();
            return task;
        }
        (tasks ??= []).Add(task);
        task.Begin();
        return task;
    }

    public void StopAllTasks()
    {
        if (tasks is null) return;

        foreach (var task in tasks.ToArray()) task.Stop();
    }

    /// <summary>Marks the component alone; its object stays.</summary>
    public override void Destroy()
    {
        if (IsDestroyed) return;

        IsDestroyed = true;
        World.FreeLater(this);
    }

    /// <summary>Once, when the object with all its authored fields is built; also while it is inactive.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Whenever the component becomes live.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, right before the component's first frame.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Whenever the component is live no longer.</summary>
    protected internal virtual void OnDisabled() { }

    /// <summary>Once, at the very end.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>The object has another direct parent.</summary>
    protected internal virtual void OnParentChanged() { }

    /// <summary>A direct child came, left, changed its place or was switched on or off.</summary>
    internal virtual void OnChildrenChanged() { }

    internal LifeStage Stage { get; set; }
    internal bool WasEnabled { get; set; }
    internal bool WasStarted { get; set; }
    internal Vector2 ReportedSize { get; set; }

    internal void Attach(SceneObject owner)
    {
        Object = owner;
        Name = owner.Name;
    }

    internal void MarkGone() => IsDestroyed = true;

    internal void TellParentChanged()
    {
        if (Stage == LifeStage.Created) World.Guard(this, this, static component => component.OnParentChanged());
    }

    internal void Forget(FrameTask task) => tasks?.Remove(task);

    private protected override void Free()
    {
        StopAllTasks();
        World.End(this);
        Object.Detach(this);
        base.Free();
    }
}
