/*
 * Keeps its own rough countdown from frame times and corrects it from the subscription inventory
 * after more than ten seconds. The text is built again only when the whole second changes.
 */
using System.Text;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>Counts down the time without adverts that a streak has earned.</summary>
public sealed class KTRDailyStreakNoAdsTimer : Component
{
    const float SecondsBetweenClockChecks = 10;

    readonly StringBuilder timerStringBuilder = new();

    public Label noAdsTimerText = null!;

    /// <summary>
    /// So large that the first update reads the inventory at once, before anything is shown.
    /// </summary>
    float secondsSinceLastTimeSync = float.MaxValue;
    float approxSecondsToRefreshTime = float.MaxValue;
    /// <summary>
    /// No time left is ever -1, so the first update writes the text even when 0 seconds remain.
    /// </summary>
    int previousTimeLeftSeconds = -1;

    /// <summary>Returns the seconds that are left.</summary>
    public int DoUpdateAndUpdateTimer(KTRTimeVals timeVals)
    {
        secondsSinceLastTimeSync += timeVals.deltaRealTime;
        approxSecondsToRefreshTime = Math.Max(0, approxSecondsToRefreshTime - timeVals.deltaRealTime);
        if (secondsSinceLastTimeSync > SecondsBetweenClockChecks)
            (approxSecondsToRefreshTime, secondsSinceLastTimeSync) =
                ((float)KTRDailyStreakManager.instance.streakSubscriptionInventory.GetTimeRemaining().TotalSeconds, 0);

        // Fractions are cut off: 59.9 seconds show as 59.
        var left = (int)approxSecondsToRefreshTime;
        if (left == previousTimeLeftSeconds) return left;

        previousTimeLeftSeconds = left;
        KTRLocalization.AppendTimeStringHours(left, timerStringBuilder.Clear());
        noAdsTimerText.Text = timerStringBuilder.ToString();
        return left;
    }
}
