namespace Gildrun.Core;

/// <summary>Writes saves on another thread, one after the other. An ending program waits for the last.</summary>
static class SaveQueue
{
    static readonly Lock gate = new();
    static Task last = Task.CompletedTask;

    static SaveQueue() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Finish();

    public static void Add(Action save)
    {
        lock (gate) last = last.ContinueWith(_ => save(), TaskScheduler.Default);
    }

    /// <summary>Waits until all saves so far are on the disk, or have failed.</summary>
    public static void Finish()
    {
        Task pending;
        lock (gate) pending = last;
        pending.Wait();
    }
}
