using System.Text;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>Keeps the time left of an event going whose end a server has told.</summary>
public sealed class KTRTimedEventCountdownTimer(Label countdownTimer, string localizedTimeLeft)
{
    readonly StringBuilder timeLeft = new();
    double approxSecondsLeft;
    ShownTime shown;

    /// <summary>To be called with each answer.</summary>
    public void Init(TimeSpan left)
    {
        approxSecondsLeft = left.TotalSeconds;
        UpdateTimeLeft();
    }

    /// <summary>In every frame in which the label can be seen.</summary>
    public void DoUpdate(KTRTimeVals timeVals)
    {
        approxSecondsLeft -= timeVals.deltaRealTime;
        UpdateTimeLeft();
    }

    void UpdateTimeLeft()
    {
        if (!shown.IsNew(TimeSpan.FromSeconds(Math.Max(0, approxSecondsLeft)))) return;

        EventTimes.SetTimeLeftText(localizedTimeLeft, timeLeft, approxSecondsLeft);
        countdownTimer.Text = timeLeft.ToString();
    }
}
