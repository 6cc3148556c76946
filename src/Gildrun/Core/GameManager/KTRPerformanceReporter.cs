/*
 * Sums up slow frames and real time until a slice is full, sends both as one event, and starts
 * again from zero. CountFrame does nothing until Initialize has found the reports switched on.
 * Pause keeps the sums, so a slice goes on after Resume where it stopped.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.Core;

/// <summary>Counts slow frames while the player plays, and reports them slice by slice if the parameters ask for it.</summary>
public sealed class KTRPerformanceReporter
{
    const int NUM_FRAMES_FROM_INITIALIZATION_TO_WAIT = 120;
    const int DEFAULT_MAX_TIME_MS = 200;
    const int DEFAULT_SEND_TIME_SEC = 60;

    // A frame of exactly the longest time counts, too.
    const float Tolerance = 0.0001f;

    float maxFrameTimeSecs;
    float sendEventRecordingTimeSecs;
    float recordingTimeSecs;
    int numFramesToWaitBeforeRecording;
    int numMissedFrames;
    bool isInitialized;
    bool isRecording;

    public void Initialize()
    {
        var parameters = KTRAdManager.instance;
        if (!parameters.GetAdParamBool("SendPerformanceEvents", false)) return;

        // The parameter is in milliseconds, frame times are in seconds: 200 becomes 0.2. Dividing
        // by a float keeps the fraction.
        maxFrameTimeSecs = parameters.GetAdParamInt("PerformanceMaxFrameTimeMs", DEFAULT_MAX_TIME_MS) / 1000f;
        sendEventRecordingTimeSecs = parameters.GetAdParamInt("PerformanceSliceTimeSecs", DEFAULT_SEND_TIME_SEC);
        numFramesToWaitBeforeRecording = NUM_FRAMES_FROM_INITIALIZATION_TO_WAIT;
        isInitialized = isRecording = true;
    }

    /// <summary>For times that say nothing about the game, such as a new deal.</summary>
    public void Pause() => isRecording = false;

    public void Resume(int numFramesToWait = 0)
    {
        if (isRecording) return;

        isRecording = true;
        // The longer wait wins: with 80 frames left from the start, Resume(10) keeps 80 and
        // Resume(100) makes it 100.
        numFramesToWaitBeforeRecording = Math.Max(numFramesToWaitBeforeRecording, numFramesToWait);
    }

    public void CountFrame(KTRTimeVals frameTimes)
    {
        if (!isInitialized || !isRecording) return;
        if (numFramesToWaitBeforeRecording > 0)
        {
            // Frames waited for add neither to the slow ones nor to the time of the slice.
            numFramesToWaitBeforeRecording--;
            return;
        }
        // Game time decides whether a frame was slow, real time how long the slice lasts. At 0.2
        // seconds, the limit is 0.1999.
        if (frameTimes.deltaGameTime >= maxFrameTimeSecs - Tolerance) numMissedFrames++;
        recordingTimeSecs += frameTimes.deltaRealTime;
        if (recordingTimeSecs >= sendEventRecordingTimeSecs) SendEventsAndReset();
    }

    void SendEventsAndReset()
    {
        // The last frame can carry a slice past its set length, so the time really recorded is
        // sent; 90 seconds read "1.50". The total comes from the clock and isn't reset with the
        // slice.
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.GAME_PERFORMANCE_REPORT, new Dictionary<string, string>
        {
            ["MissedFrames"] = numMissedFrames.ToString(CultureInfo.InvariantCulture),
            ["PerfSliceTimeMins"] = InMinutes(recordingTimeSecs),
            ["PerfTotalTimeMins"] = InMinutes(Clock.RealTime),
        });
        (numMissedFrames, recordingTimeSecs) = (0, 0);
    }

    static string InMinutes(double seconds) => (seconds / 60).ToString("F2", CultureInfo.InvariantCulture);
}
