/*
 * Keeps the timers that run or are paused and calls each running one once a frame. StartTimer only
 * puts a timer in a queue; the next DoUpdate takes it in, sets it running and advances it in that
 * same frame. A stopped timer is noted during one update and leaves the list at the beginning of
 * the next.
 */
namespace Gildrun.Core;

/// <summary>Advances all started timers by the real time of each frame.</summary>
public sealed class KTRTimerManager : KTRSingletonManagerBehaviour<KTRTimerManager>
{
    readonly List<KTRTimerBase> managedTimers = [];
    readonly List<KTRTimerBase> timersToAdd = [];
    readonly List<KTRTimerBase> timersToRemove = [];

    public void StartTimer(KTRTimerBase? timer)
    {
        // Null is ignored, and a timer that is started twice before the next frame is queued once.
        if (timer is not null && !timersToAdd.Contains(timer)) timersToAdd.Add(timer);
    }

    public KTRCountdownTimer StartCountdownTimer(float startingSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KTRCountdownTimer(startingSeconds, onComplete));

    public KTRCountupTimer StartCountupTimer(float targetSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KTRCountupTimer(targetSeconds, 0, onComplete));

    public KTRIntervalTimer StartIntervalTimer(float intervalSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KTRIntervalTimer(intervalSeconds, onComplete));

    public KTRFrameTimer StartFrameTimer(int numFrames, KTRTimerBase.OnTimerCompleteCallback? onComplete) =>
        Started(new KTRFrameTimer(numFrames, onComplete));

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        TakeIn();
        // Callbacks may start and stop timers, but only the step before changes this list.
        for (var i = 0; i < managedTimers.Count; i++)
        {
            var timer = managedTimers[i];
            // Paused timers match neither case: they stay in the list and their time stands still.
            if (timer.currentState == KTRTimerBase.States.Running) timer.DoUpdate(timeVals);
            else if (timer.currentState == KTRTimerBase.States.Stop) timersToRemove.Add(timer);
        }
    }

    T Started<T>(T timer) where T : KTRTimerBase
    {
        StartTimer(timer);
        return timer;
    }

    void TakeIn()
    {
        foreach (var timer in timersToAdd)
        {
            // Stopped while it was still waiting, so it never gets to run.
            if (timer.currentState == KTRTimerBase.States.Stop) continue;

            // A timer that was started again before it was removed stays where it is.
            timersToRemove.Remove(timer);
            if (!managedTimers.Contains(timer)) managedTimers.Add(timer);
            // A timer that was paused while it waited stays paused.
            if (timer.currentState == KTRTimerBase.States.NotStarted) timer.SetTimerState(KTRTimerBase.States.Running);
        }
        timersToAdd.Clear();

        // Comes after the additions, which strike restarted timers off this list.
        foreach (var timer in timersToRemove) managedTimers.Remove(timer);
        timersToRemove.Clear();
    }
}
