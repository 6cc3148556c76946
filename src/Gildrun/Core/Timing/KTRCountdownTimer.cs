namespace Gildrun.Core;

/// <summary>Calls back when its time has run out.</summary>
public sealed class KTRCountdownTimer(float startingTime, KTRTimerBase.OnTimerCompleteCallback? onComplete)
    : KTRTimerBase(0, startingTime, onComplete)
{
    public override void DoUpdate(KTRTimeVals timeVals)
    {
        time -= timeVals.deltaRealTime;
        if (time > 0) return;

        time = 0;
        StopAndCallCompleteDelegate();
    }
}
