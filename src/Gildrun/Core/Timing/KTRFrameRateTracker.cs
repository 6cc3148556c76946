/*
 * Counts updates and sums their real time until a second or more has gathered, then publishes the
 * average; until then fps stays 0.
 */
namespace Gildrun.Core;

/// <summary>Measures frames per second, anew each second.</summary>
public sealed class KTRFrameRateTracker : KTRIUpdatable
{
    int fpsFrameCount;
    float fpsDeltaTime;

    public float fps { get; private set; }

    public void DoFirstUpdate() { }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        fpsFrameCount++;
        fpsDeltaTime += timeVals.deltaRealTime;
        if (fpsDeltaTime < 1) return;

        // Divides by the time truly gathered: 50 frames in 1.25 s give 40.
        fps = fpsFrameCount / fpsDeltaTime;
        fpsFrameCount = 0;
        fpsDeltaTime = 0;
    }
}
