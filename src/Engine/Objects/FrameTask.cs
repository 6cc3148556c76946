using Engine.Program;

namespace Engine.Objects;

/// <summary>Work that goes on from frame to frame; see <see cref="Component.Run"/>. Its "finally" blocks run however it ends.</summary>
public sealed class FrameTask
{
    static readonly List<FrameTask> running = [];

    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    double restedSince;
    long restedFrame;
    bool isRested, isStepping, goesOn;

    internal FrameTask(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsRunning { get; private set; } = true;

    public void Stop()
    {
        if (!IsRunning) return;

        IsRunning = false;
        owner.Forget(this);
        // Steps that stop their own task can't be ended from within; they are when they come back.
        if (!isStepping) CleanUp();
    }

    internal void Begin()
    {
        running.Add(this);
        Step();
    }

    internal static void Reset() => running.Clear();

    /// <summary>Goes on with all tasks whose wait is over.</summary>
    internal static void RunDue(bool atEndOfFrame)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var task = running[i];
            if (task.IsRunning && task.IsDue(atEndOfFrame)) task.Step();
        }
        running.RemoveAll(static task => !task.IsRunning);
    }

    bool IsDue(bool atEndOfFrame)
    {
        var wait = steps.Current;
        if (atEndOfFrame != wait.IsForEndOfFrame) return false;
        if (atEndOfFrame) return true;
        if (restedFrame == Clock.Frame) return false;

        isRested = false;
        if (!World.Guard(owner, this, static task => task.isRested = task.steps.Current.IsOver(task.restedSince, Clock.Time))) Stop();
        return isRested;
    }

    void Step()
    {
        isStepping = true;
        goesOn = false;
        World.Guard(owner, this, static task => task.goesOn = task.steps.MoveNext());
        isStepping = false;
        restedSince = Clock.Time;
        restedFrame = Clock.Frame;

        if (!IsRunning) CleanUp();
        else if (!goesOn) Stop();
    }

    void CleanUp() => World.Guard(owner, steps, static steps => steps.Dispose());
}
