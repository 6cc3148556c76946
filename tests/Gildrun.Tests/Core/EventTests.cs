/*
 * Checks the rules of KTREvent, and of KTRWatchedValue, which tells its changes through such an
 * event. Tests subscribe Hear or a lambda, trigger the event and compare the list of what was
 * heard, order included. The test framework makes a new object for each test, so the event and the
 * list start empty. Mistakes in subscribing show up as log lines, which LogLines collects.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class EventTests
{
    readonly KTREvent<string> happened = new();
    readonly List<string> heard = [];

    [Fact]
    public void A_listener_counts_once_per_object_and_method()
    {
        using var log = new LogLines();
        // The same method on a second object is another listener, so just the repeated Hear of
        // this object is refused and logged.
        var other = new EventTests();
        happened.Subscribe(Hear);
        happened.Subscribe(Hear);
        happened.Subscribe(other.Hear);

        happened.Trigger("x");

        Assert.Equal(["x"], heard);
        Assert.Equal(["x"], other.heard);
        Assert.Equal(["Unable to register event as listener was already added"], log);
    }

    [Fact]
    public void Listeners_may_come_and_go_while_the_event_runs()
    {
        happened.Subscribe(ComeAndGo);
        happened.Subscribe(Hear);

        happened.Trigger("1");
        // Hear was removed before its turn came and is skipped in the same run, while the lambda
        // added during the run has to wait for the next one.
        Assert.Equal(["come and go"], heard);

        happened.Unsubscribe(ComeAndGo);
        happened.Trigger("2");
        Assert.Equal(["come and go", "late 2"], heard);

        happened.ClearAll();
        happened.Trigger("3");
        Assert.Equal(2, heard.Count);

        void ComeAndGo(string _)
        {
            heard.Add("come and go");
            happened.Unsubscribe(Hear);
            happened.Subscribe(text => heard.Add("late " + text));
        }
    }

    [Fact]
    public void An_event_may_be_triggered_by_its_own_listener()
    {
        happened.Subscribe(text =>
        {
            heard.Add("first " + text);
            // The condition ends the recursion. The inner run reaches both listeners before the
            // outer one goes on to Hear, hence "inner" before "outer".
            if (text == "outer") happened.Trigger("inner");
        });
        happened.Subscribe(Hear);

        happened.Trigger("outer");
        Assert.Equal(["first outer", "first inner", "inner", "outer"], heard);
    }

    [Fact]
    public void A_failing_listener_reaches_the_caller_and_does_no_lasting_harm()
    {
        var fails = true;
        happened.Subscribe(_ => { if (fails) throw new InvalidOperationException(); });
        happened.Subscribe(Hear);

        // The exception cuts the run short, so Hear misses "1". Hearing "2" proves that the event
        // isn't left in a half-run state.
        Assert.Throws<InvalidOperationException>(() => happened.Trigger("1"));
        fails = false;
        happened.Trigger("2");
        Assert.Equal(["2"], heard);
    }

    [Fact]
    public void Nobody_and_static_methods_are_reported_instead_of_called()
    {
        using var log = new LogLines();
        happened.Subscribe(null);
        // A delegate of a static method has no target object. Fail would throw if it were called;
        // instead it is reported in the first run and not again, while the null entry is reported
        // in both.
        happened.Subscribe(Fail);
        happened.Subscribe(Hear);

        happened.Trigger("1");
        happened.Trigger("2");

        Assert.Equal(["1", "2"], heard);
        Assert.Equal(
        [
            "Invoking event with a null delegate [0]",
            "Invoking event with null target, make sure it is unsubscribed OnDestroy",
            "Invoking event with a null delegate [0]",
        ], log);
    }

    [Fact]
    public void A_watched_value_tells_each_time_it_is_set_and_its_copy_has_its_own_value()
    {
        var watched = new KTRWatchedValue<int>(3);
        var told = new List<int>();
        watched.onValueChanged.Subscribe(told.Add);
        // Setting an equal value still tells the listeners; the constructor's 3 told nobody.
        watched.value = 3;
        // The assignment copies the value but shares the event, so the listener of the first hears
        // the 4 of the copy.
        var copy = watched;
        copy.value = 4;

        Assert.Equal([3, 4], told);
        Assert.Equal(3, watched);

        // A default struct has run no constructor, yet it can be set with nobody listening and
        // subscribed to afterwards.
        KTRWatchedValue<int> unmade = default;
        unmade.value = 1;
        unmade.onValueChanged.Subscribe(told.Add);
        unmade.value = 2;
        Assert.Equal([3, 4, 2], told);
    }

    void Hear(string text) => heard.Add(text);

    static void Fail(string text) => throw new InvalidOperationException(text);
}
