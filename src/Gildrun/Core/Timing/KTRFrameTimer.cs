namespace Gildrun.Core;

/// <summary>Calls back after a number of frames, the next one being the first.</summary>
public sealed class KTRFrameTimer(int frameCount, KTRTimerBase.OnTimerCompleteCallback? onComplete) : KTRTimerBase(0, 0, onComplete)
{
    readonly int targetFrameCount = frameCount;
    int currentFrameCount;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (++currentFrameCount >= targetFrameCount) StopAndCallCompleteDelegate();
    }
}
