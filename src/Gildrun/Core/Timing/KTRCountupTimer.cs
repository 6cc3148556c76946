namespace Gildrun.Core;

/// <summary>Calls back when its time has reached the target, or counts for ever.</summary>
public sealed class KTRCountupTimer(float targetTime, float startingTimeSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete)
    : KTRTimerBase(targetTime, startingTimeSeconds, onComplete)
{
    public const float INFINITE_COUNT_UP_TIME = -1;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        time += timeVals.deltaRealTime;
        if (targetTime == INFINITE_COUNT_UP_TIME || time < targetTime) return;

        time = targetTime;
        StopAndCallCompleteDelegate();
    }
}
