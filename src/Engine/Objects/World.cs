/*
 * Takes each component through its life: created, enabled or disabled, started, called each frame,
 * ended. Added creates a component at once, or collects it in a list while a build is open, and
 * the outermost EndBuild then creates and enables the whole batch. Follow compares a component's
 * live state with what it was last told and queues newcomers for StartPending. Destroyed things
 * wait in a list until FreeMarked. All state is static, so each BeginBuild needs its EndBuild,
 * even when the build throws.
 */
using Engine.Program;

namespace Engine.Objects;

/// <summary>Calls the hooks of all components at their moments and frees what was destroyed.</summary>
static class World
{
    static readonly HookList<IEachFrame> eachFrame = new();
    static readonly HookList<ILateFrame> lateFrame = new();
    static readonly HookList<IAppListener> appListeners = new();
    static readonly HookList<IRectListener> rectListeners = new();
    static readonly List<Component> toStart = [];
    static readonly List<EngineObject> toFree = [];
    /// <summary>
    /// Emptied lists for reuse. Hooks can lead to nested calls, and each of those borrows a list of
    /// its own.
    /// </summary>
    static readonly Stack<List<Component>> spareLists = [];

    static List<Component> fresh = [];
    static int buildDepth;
    static int inertDepth;

    /// <summary>Whether a template or scene is being put together, so that what is added now counts as authored.</summary>
    public static bool IsBuilding => buildDepth > 0;

    /// <summary>Whether a prototype is being built, whose components never live.</summary>
    public static bool IsInert => inertDepth > 0;

    public static List<SceneObject> Roots { get; } = [];

    /// <summary>Forgets everything of an earlier run.</summary>
    public static void Reset()
    {
        // Walks a copy, because a root takes itself out of Roots when it is freed.
        foreach (var root in Roots.ToArray()) root.DestroyNow();
        Roots.Clear();
        eachFrame.Clear();
        lateFrame.Clear();
        appListeners.Clear();
        rectListeners.Clear();
        toStart.Clear();
        toFree.Clear();
        fresh.Clear();
        buildDepth = inertDepth = 0;
    }

    /// <summary>Holds all hooks back until the outermost build is complete.</summary>
    public static void BeginBuild(bool inert = false)
    {
        buildDepth++;
        // Builds nested in an inert one are inert as well. A live build holding an inert one goes
        // from depths 1 and 0 to 2 and 1, and the inner EndBuild brings back 1 and 0, so the outer
        // build goes on live.
        if (inert || inertDepth > 0) inertDepth++;
    }

    public static void EndBuild()
    {
        if (inertDepth > 0) inertDepth--;
        if (--buildDepth > 0 || fresh.Count == 0) return;

        var built = fresh;
        // Swapped before any hook runs, since a hook may open a build that fills the fresh list
        // while this batch is still being walked.
        fresh = Borrow();
        // Two passes, so that the whole batch has been through Create before this loop's successor
        // enables the first of it.
        foreach (var component in built) Create(component);
        foreach (var component in built) Follow(component);
        Return(built);
    }

    public static void Added(Component component)
    {
        // Components of a prototype stay in the Building stage, which Follow and End pass over
        // without calling hooks.
        if (inertDepth > 0) return;

        if (buildDepth > 0)
        {
            fresh.Add(component);
            return;
        }
        Create(component);
        Follow(component);
    }

    /// <summary>Tells a component when it has become live, or is so no longer.</summary>
    public static void Follow(Component component)
    {
        if (component.Stage != LifeStage.Created) return;

        var live = component.IsLive && !component.IsDestroyed;
        if (live == component.WasEnabled) return;
        // Stored before the hook runs, so a nested Follow from within the hook sees the new state
        // and does not repeat the call.
        component.WasEnabled = live;
        // A component switched off and on again before its start is queued twice; StartPending
        // skips the second entry.
        if (live && !component.WasStarted) toStart.Add(component);
        if (live) Guard(component, component, static component => component.OnEnabled());
        else Guard(component, component, static component => component.OnDisabled());
    }

    /// <summary>Tells everything below an object that its activity changed.</summary>
    public static void FollowTree(SceneObject top)
    {
        // Hooks may add or remove components and children, so the walk uses a list collected
        // beforehand.
        var components = Borrow();
        top.CollectComponents(components);
        foreach (var component in components)
        {
            Follow(component);
            // Tasks stop only when the object is inactive; a component that is merely disabled
            // keeps them here.
            if (!component.Object.ActiveInTree) component.StopAllTasks();
        }
        Return(components);
    }

    public static void End(Component component)
    {
        if (component.Stage != LifeStage.Created)
        {
            component.Stage = LifeStage.Ended;
            return;
        }
        Guard(component, component, static component =>
        {
            // Must precede the change of stage, because Follow ignores all but Created components.
            // This way OnDisabled comes before OnDestroyed.
            Follow(component);
            component.Stage = LifeStage.Ended;
            component.OnDestroyed();
        });
        // Outside the guarded step, so a failing OnDestroyed can't leave the component in the hook
        // lists.
        eachFrame.Remove(component);
        lateFrame.Remove(component);
        appListeners.Remove(component);
        rectListeners.Remove(component);
    }

    public static void FreeLater(EngineObject thing)
    {
        toFree.Add(thing);
        Redraw.Request();
    }

    public static void StartPending()
    {
        // A hook may bring further components to life; they start in the same round.
        for (var i = 0; i < toStart.Count; i++)
        {
            var component = toStart[i];
            // An entry dropped here because it is disabled is not lost: WasStarted is still false,
            // so Follow queues it again when it is enabled.
            if (component.WasStarted || !component.WasEnabled || component.IsDestroyed) continue;

            // Set before the hook, so an OnStarted that throws is not tried again.
            component.WasStarted = true;
            Guard(component, component, static component => component.OnStarted());
        }
        toStart.Clear();
    }

    public static void RunEachFrame()
    {
        StartPending();
        eachFrame.Run(static hook => hook.EachFrame());
    }

    public static void RunLateFrame() => lateFrame.Run(static hook => hook.LateFrame());

    public static void FreeMarked()
    {
        // Counts by index because freeing one thing may mark others, which are then freed in the
        // same pass.
        for (var i = 0; i < toFree.Count; i++) toFree[i].DestroyNow();
        toFree.Clear();
    }

    public static void ReportSizes() => rectListeners.Run(static hook =>
    {
        var component = (Component)hook;
        var size = component.Rect.Size;
        // A rectangle that only moved keeps its size and is not told.
        if (size == component.ReportedSize) return;
        component.ReportedSize = size;
        hook.OnRectChanged();
    });

    public static void Pause(bool paused)
    {
        // A static lambda can't capture the argument, hence one lambda for each value.
        if (paused) appListeners.Run(static hook => hook.OnPause(true));
        else appListeners.Run(static hook => hook.OnPause(false));
    }

    public static void Focus(bool focused)
    {
        if (focused) appListeners.Run(static hook => hook.OnFocus(true));
        else appListeners.Run(static hook => hook.OnFocus(false));
    }

    public static void Quit() => appListeners.Run(static hook => hook.OnQuit());

    /// <summary>Takes a step of a component's work. When it fails, the others go on; then this is false.</summary>
    public static bool Guard<T>(Component component, T subject, Action<T> step)
    {
        // The exception is logged with the object's path and goes no further, so loops over
        // components carry on. Passing the subject separately lets callers use static lambdas.
        try
        {
            step(subject);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{component.Object.Path} ({component.GetType().Name})");
            return false;
        }
    }

    static void Create(Component component)
    {
        // A component destroyed during its build stays in the Building stage and gets no hooks.
        if (component.Stage != LifeStage.Building || component.IsDestroyed) return;

        component.Stage = LifeStage.Created;

        // Registered before OnCreated, so a failure in that hook does not keep the component out
        // of the lists.
        eachFrame.Add(component);
        lateFrame.Add(component);
        appListeners.Add(component);
        rectListeners.Add(component);
        Guard(component, component, static component => component.OnCreated());
    }

    static List<Component> Borrow() => spareLists.Count > 0 ? spareLists.Pop() : [];

    static void Return(List<Component> list)
    {
        // Clearing drops the references, so the spare list keeps no components alive. The caller
        // must not use the list afterwards.
        list.Clear();
        spareLists.Push(list);
    }
}
