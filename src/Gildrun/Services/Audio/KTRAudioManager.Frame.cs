/*
 * Moves all sounds on by one frame. DoUpdate first unloads what has been idle too long, then
 * brings the list of active requests up to date, and then lets Follow take each request through
 * its delay, its repetitions and its end.
 */
using Gildrun.Core;

namespace Gildrun.Services;

public abstract partial class KTRAudioManager
{
    public override void DoUpdate(KTRTimeVals timeVals)
    {
        var delta = timeVals.deltaRealTime;
        UnloadUnheard(delta);

        // Added before others are removed: a request that was started and stopped within one frame is in both lists.
        foreach (var request in requestsToAdd) activeRequests.Add(request);
        requestsToAdd.Clear();
        foreach (var request in requestsToRemove) activeRequests.Remove(request);
        requestsToRemove.Clear();

        // A completion may play or stop sounds in here. That only fills the two waiting lists, so
        // the list of this loop stays unchanged.
        foreach (var request in activeRequests)
        {
            try
            {
                Follow(request, delta);
            }
            catch (Exception exception)
            {
                KTRLogger.LogError(exception.ToString());
                OnRequestCompleted(request, callComplete: false);
            }
        }
    }

    void Follow(KTRAudioRequest request, float delta)
    {
        if (request.remainingDelay > 0)
        {
            request.remainingDelay -= delta;
            if (request.remainingDelay > 0) return;
            DoPlayRequest(request);
        }
        if (request.timesToPlay > 1)
        {
            request.timeRemainingUntilLoopClear -= delta;
            if (request.timeRemainingUntilLoopClear > 0) return;
            // Three rounds of a 2 second sound reach this after 5 seconds; the source then plays
            // the third round to its end at 6.
            request.usedAudioSource!.Loop = false;
            request.timesToPlay = 0;
            return;
        }
        if (request.usedAudioSource is { IsPlaying: false }) OnRequestCompleted(request, callComplete: true);
    }

    void UnloadUnheard(float delta)
    {
        var wasUnloaded = false;
        // Goes through a copy of the keys, as entries of the dictionary are removed on the way.
        foreach (var hook in pendingTimeoutKeys)
        {
            var idle = pendingTimeouts[hook] += delta;
            if (idle <= audioUnloadTimeoutDuration) continue;

            hook.UnloadClip();
            wasUnloaded |= pendingTimeouts.Remove(hook);
        }
        if (wasUnloaded) RebuildTimeoutKeys();
    }
}
