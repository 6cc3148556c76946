namespace Engine.Tests;

/// <summary>Measures what frames leave for the collector.</summary>
static class Garbage
{
    const int MostRounds = 20, FramesOfRound = 100;

    /// <summary>
    /// The bytes that a hundred frames leave, once all is warm. The least of some rounds: when other threads make the runtime
    /// collect, it counts what this one has in store as used.
    /// </summary>
    public static long Of(Action<int> frame)
    {
        var least = long.MaxValue;
        for (var round = 0; round < MostRounds && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < FramesOfRound; i++) frame(round * FramesOfRound + i);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
