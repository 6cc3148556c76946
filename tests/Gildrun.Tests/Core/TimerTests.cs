/*
 * Checks the countdown, countup, frame and interval timers that KTRTimerManager drives, including
 * pausing, stopping and reuse. Time passes only through Step, which hands its seconds to DoUpdate.
 * Fire makes callbacks that add a name to the fired list, so tests can compare the order and
 * number of calls.
 */
using Gildrun.Core;
using static Gildrun.Core.KTRTimerBase.States;

namespace Gildrun.Tests.Core;

public sealed class TimerTests : IDisposable
{
    readonly SceneObject root = new("Managers");
    readonly KTRTimerManager timers;
    readonly List<string> fired = [];

    public TimerTests() => timers = root.Add<KTRTimerManager>();

    public void Dispose() => root.DestroyNow();

    [Fact]
    public void Each_kind_calls_back_at_its_time()
    {
        timers.StartCountdownTimer(1, Fire("down"));
        var up = timers.StartCountupTimer(0.9f, Fire("up"));
        var endless = timers.StartCountupTimer(KTRCountupTimer.INFINITE_COUNT_UP_TIME, Fire("never"));
        timers.StartFrameTimer(2, Fire("frames"));
        timers.StartIntervalTimer(0.4f, Fire("interval"));

        Step(0.5f);
        Assert.Equal(["interval"], fired);
        Step(0.5f);
        // Timers that are due in the same step call back in the order in which they were started.
        Assert.Equal(["interval", "down", "up", "frames", "interval"], fired);
        Step(1);
        // The interval of 0.4 has come round at 1.2, 1.6 and 2.0, so one step makes three calls.
        Assert.Equal(["interval", "interval", "interval"], fired[5..]);
        // The time stops at the target of 0.9, although the step went on to 1.0.
        Assert.Equal((0.9f, Stop), (up.time, up.currentState));
        Assert.Equal(2, endless.time);
    }

    [Fact]
    public void A_timer_pauses_stops_and_can_be_used_again()
    {
        var timer = timers.StartCountdownTimer(1, Fire("x"));
        timer.Pause();
        Step(2);
        timer.Resume();
        Step(2);
        Assert.Equal(["x"], fired);

        // While it still waits for its removal, and again long after.
        for (var i = 0; i < 2; i++)
        {
            timer.SetTime(1);
            timer.SetTimerState(NotStarted);
            timer.Start();
            // A second Start must not add a second call in the same round.
            timer.Start();
            Step(0.6f);
            Step(0.6f);
            // Steps without time let the manager remove the finished timer, so the second round
            // begins with one that it no longer holds.
            Step(0);
            Step(0);
        }
        Assert.Equal(["x", "x", "x"], fired);

        timers.StartCountdownTimer(0, Fire("stopped in time")).Stop();
        Step(1);
        Assert.Equal(3, fired.Count);
    }

    [Fact]
    public void A_timer_started_by_a_callback_waits_for_the_next_step()
    {
        timers.StartCountdownTimer(1, _ => timers.StartCountdownTimer(1, Fire("second")));
        Step(5);
        // The 5 seconds of the step that created the second timer don't count for it.
        Assert.Empty(fired);
        Step(1);
        Assert.Equal(["second"], fired);
    }

    [Fact]
    public void An_interval_does_not_make_up_for_a_night_of_sleep()
    {
        timers.StartIntervalTimer(0.05f, Fire("tick"));
        // Stopping from its own callback must cut off the calls still due in this step.
        timers.StartIntervalTimer(2, timer =>
        {
            fired.Add("once");
            timer.Stop();
        });
        Step(30_000);
        // 30,000 seconds hold 600,000 intervals of 0.05, but one step makes only 10 calls. The
        // rest is dropped, so the next 0.06 seconds bring a single tick.
        Assert.Equal((10, 1), (fired.Count(static name => name == "tick"), fired.Count(static name => name == "once")));
        fired.Clear();
        Step(0.06f);
        Assert.Equal(["tick"], fired);
    }

    [Fact]
    public void An_interval_of_nothing_is_refused() =>
        Assert.Throws<ArgumentOutOfRangeException>(() => timers.StartIntervalTimer(0, null));

    void Step(float seconds) => timers.DoUpdate(new(0, seconds));

    KTRTimerBase.OnTimerCompleteCallback Fire(string name) => _ => fired.Add(name);
}
