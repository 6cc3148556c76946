namespace Gildrun.Core;

/// <summary>Calls back again and again, as often as its interval fits into the time that has passed.</summary>
public sealed class KTRIntervalTimer : KTRTimerBase
{
    // A slow frame is made up for, but not the night in which the computer slept.
    const int MostCallsAtOnce = 10;

    float nextIntervalTime;

    public KTRIntervalTimer(float intervalTime, OnTimerCompleteCallback? onComplete) : base(0, 0, onComplete)
    {
        SetTargetTime(intervalTime);
        nextIntervalTime = intervalTime;
    }

    /// <summary>An interval of nothing would fit into any time without end.</summary>
    public override void SetTargetTime(float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        base.SetTargetTime(seconds);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        time += timeVals.deltaRealTime;
        for (var calls = 1; calls <= MostCallsAtOnce && time >= nextIntervalTime && currentState == States.Running; calls++)
        {
            nextIntervalTime = targetTime + (calls < MostCallsAtOnce ? nextIntervalTime : time);
            delOnComplete?.Invoke(this);
        }
    }
}
