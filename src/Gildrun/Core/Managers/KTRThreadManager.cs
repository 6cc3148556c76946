using System.Collections.Concurrent;

namespace Gildrun.Core;

/// <summary>Takes the answers of other threads to the main one. Any thread may hand over.</summary>
public sealed class KTRThreadManager : KTRSingletonManagerBehaviour<KTRThreadManager>, IEachFrame
{
    static readonly ConcurrentQueue<Action> onKtrUpdateExecutionQueue = new();
    static readonly ConcurrentQueue<Action> onEngineUpdateExecutionQueue = new();
    static Thread? mainThread;

    /// <summary>At once on the main thread; from elsewhere in the next update of the managers.</summary>
    public static void ExecuteOnMainThread(Action? action) => RunOrQueue(action, onKtrUpdateExecutionQueue);

    /// <summary>At once on the main thread; from elsewhere in the next frame, also before the managers are updated at all.</summary>
    public static void ExecuteOnMainThreadThroughEngineUpdateLoop(Action? action) => RunOrQueue(action, onEngineUpdateExecutionQueue);

    /// <summary>Never at once, so that the caller can finish first.</summary>
    public static void ExecuteOnNextDoUpdateRegardlessOfCurrentThread(Action? action)
    {
        if (action is not null) onKtrUpdateExecutionQueue.Enqueue(action);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mainThread = Thread.CurrentThread;
    }

    public override void DoUpdate(KTRTimeVals timeVals) =>
        Drain(onKtrUpdateExecutionQueue, "Error when executing KTR.DoUpdate callback. Reason:\n{0}");

    public void EachFrame() =>
        Drain(onEngineUpdateExecutionQueue, "Error when executing Engine.Update callback. Reason:\n{0}");

    static void RunOrQueue(Action? action, ConcurrentQueue<Action> queue)
    {
        if (action is null) return;

        if (Thread.CurrentThread == mainThread) action();
        else queue.Enqueue(action);
    }

    /// <summary>Also runs what the actions themselves hand over.</summary>
    static void Drain(ConcurrentQueue<Action> queue, string failure)
    {
        while (queue.TryDequeue(out var action))
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                KTRLogger.LogErrorFormat(failure, exception);
            }
        }
    }
}
