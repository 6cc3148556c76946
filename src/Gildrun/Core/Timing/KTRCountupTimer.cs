namespace Gildrun.Core;

/// <summary>Calls back when its time has reached the target, or counts for ever.</summary>
public sealed class KTRCountupTimer(float targetTime, float startingTimeSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete)
    : KTRTimerBase(targetTime, startingTimeSeconds, onComplete)
{
    public const float INFINITE_COUNT_UP_TIME = -1;

    // A slow frame counts as it is. A longer one covers a time in which the window was minimised, or the computer slept.
    const float LongestFrame = 1;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        time += MathF.Min(timeVals.deltaRealTime, LongestFrame);
        if (targetTime == INFINITE_COUNT_UP_TIME || time < targetTime) return;

        time = targetTime;
        StopAndCallCompleteDelegate();
    }
}
