using System.Collections.Concurrent;

namespace Engine.Program;

/// <summary>Takes results of other threads to the main one, where they run early in the next frame.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> posted = new();

    public static void Post(Action action) => posted.Enqueue(action);

    /// <summary>Counts the loops so far: what one has asked for, the next one must not hear.</summary>
    internal static int Run { get; private set; }

    internal static void Reset()
    {
        Run++;
        posted.Clear();
    }

    internal static void RunPosted()
    {
        // What is posted meanwhile waits for the next frame, so that a busy poster can't hold this one up.
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Something handed over to the main thread failed");
            }
        }
    }
}
