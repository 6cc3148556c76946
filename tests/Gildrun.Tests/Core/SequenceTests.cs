/*
 * Checks the order in which a state machine, a timer and an action with a clean-up call back. The
 * tests append words to one shared list, calls, and compare it with the order they expect. xUnit
 * makes a new instance for each case, so the list starts empty each time. The timer's manager
 * lives on root, which Dispose destroys afterwards.
 */
using Gildrun.Celebrations;
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class SequenceTests : IDisposable
{
    readonly List<string> calls = [];
    readonly SceneObject root = new("Managers");

    public void Dispose() => root.DestroyNow();

    [Fact]
    public void A_state_is_left_before_the_next_is_entered()
    {
        var machine = new KTRStateMachine();
        var (first, second) = (new Noted("1", calls), new Noted("2", calls) { MayLeave = false });

        Assert.True(machine.SwitchToState(first));
        // Switching to the state that is already current answers true, yet adds no second "enter
        // 1" to the final list.
        Assert.True(machine.SwitchToState(first));
        Assert.True(machine.SwitchToState(second));
        // MayLeave is false on second, so this switch is refused; only the forced one gets past
        // it, and that still calls DoExit.
        Assert.False(machine.SwitchToState(first));
        Assert.Same(second, machine.currentState);
        machine.ForceSwitchToState(null);
        machine.DoUpdate(KTRTimeVals.ZERO);
        Assert.Equal(["enter 1", "exit 1", "enter 2", "exit 2"], calls);
    }

    [Fact]
    public void A_pause_ends_by_itself_or_when_it_is_cancelled()
    {
        var timers = root.Add<KTRTimerManager>();
        var pause = new KTRSequencableTimer(0.6f, true, true);
        // Cancelling a pause that has not started must leave it fit to be started.
        pause.CancelSequence(false, true);
        pause.StartSequence(() => calls.Add("end"));
        // The second number drives this pause: 0.5 falls short of 0.6, and 0.5 + 0.2 passes it.
        timers.DoUpdate(new(1, 0.5f));
        Assert.Empty(calls);
        timers.DoUpdate(new(0, 0.2f));
        Assert.Equal(["end"], calls);

        pause.StartSequence(() => calls.Add("cancelled"));
        pause.CancelSequence(true, true);
        // The cancel has told its end already, so this update must not tell it again.
        timers.DoUpdate(new(1, 1));
        Assert.Equal(["end", "cancelled"], calls);
    }

    [Theory]
    [InlineData("end", "clean False, told")]
    [InlineData("cancel and tell", "clean True, told")]
    [InlineData("cancel", "clean True")]
    [InlineData("skip", "clean True")]
    public void An_action_cleans_up_once_however_it_ends(string how, string expected)
    {
        Action? end = null;
        var step = new KTRSequenceableAction(done => end = done, interrupted => calls.Add($"clean {interrupted}"), true, true);
        if (how != "skip") step.StartSequence(() => calls.Add("told"));

        if (how == "end") end!();
        else if (how == "skip") step.SkipSequence();
        else step.CancelSequence(how == "cancel and tell", true);
        Assert.Equal(expected, string.Join(", ", calls));

        // Code that was cut short may still run to its end.
        end?.Invoke();
        Assert.Single(calls, call => call.StartsWith("clean"));
    }

    sealed class Noted(string name, List<string> calls) : KTRState
    {
        public bool MayLeave = true;

        public override void DoFirstUpdate() => calls.Add("enter " + name);
        public override bool CanExit() => MayLeave;
        public override void DoExit() => calls.Add("exit " + name);
    }
}
