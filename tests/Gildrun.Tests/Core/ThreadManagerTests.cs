/*
 * Checks when KTRThreadManager runs the actions handed to it by the main thread and by others, and
 * which instance counts when there are two. Each test has its own manager and calls EachFrame and
 * DoUpdate by hand, so it decides when waiting actions run. Dispose destroys the root because the
 * manager is also reached through a static instance, which would otherwise last into the next
 * test.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class ThreadManagerTests : IDisposable
{
    readonly SceneObject root = new("Managers");
    readonly KTRThreadManager manager;
    readonly List<string> calls = [];

    public ThreadManagerTests() => manager = root.Add<KTRThreadManager>();

    public void Dispose() => root.DestroyNow();

    [Fact]
    public void Other_threads_are_heard_in_the_next_update_and_the_main_thread_at_once()
    {
        KTRThreadManager.ExecuteOnMainThread(() => calls.Add("at once"));
        KTRThreadManager.ExecuteOnMainThread(null);
        KTRThreadManager.ExecuteOnNextDoUpdateRegardlessOfCurrentThread(() => calls.Add("later"));
        var main = Thread.CurrentThread;
        var other = new Thread(() =>
        {
            KTRThreadManager.ExecuteOnMainThread(() => calls.Add($"managers {Thread.CurrentThread == main}"));
            KTRThreadManager.ExecuteOnMainThreadThroughEngineUpdateLoop(() => calls.Add("engine"));
        });
        other.Start();
        // Both actions of the other thread have been handed over by now, yet neither may have run.
        other.Join();
        Assert.Equal(["at once"], calls);

        manager.EachFrame();
        manager.DoUpdate(KTRTimeVals.ZERO);
        // "engine" was handed over last but comes first, as EachFrame runs it before DoUpdate gets
        // to the others. "True" shows that the action ran on the main thread, not on the one that
        // sent it.
        Assert.Equal(["at once", "engine", "later", "managers True"], calls);
    }

    [Fact]
    public void A_failing_action_holds_nothing_up()
    {
        using var log = new LogLines();
        KTRThreadManager.ExecuteOnNextDoUpdateRegardlessOfCurrentThread(() =>
        {
            // Added while the update is running, so it comes after "next", which is already
            // waiting.
            KTRThreadManager.ExecuteOnNextDoUpdateRegardlessOfCurrentThread(() => calls.Add("in the same update"));
            throw new InvalidOperationException("broken");
        });
        KTRThreadManager.ExecuteOnNextDoUpdateRegardlessOfCurrentThread(() => calls.Add("next"));

        manager.DoUpdate(KTRTimeVals.ZERO);

        Assert.Equal(["next", "in the same update"], calls);
        Assert.StartsWith("Error when executing KTR.DoUpdate callback. Reason:\nSystem.InvalidOperationException: broken", Assert.Single(log));
    }

    [Fact]
    public void The_first_manager_of_a_type_stays_the_one_until_it_is_gone()
    {
        using var log = new LogLines();
        root.Add<KTRThreadManager>();
        Assert.Same(manager, KTRThreadManager.instance);
        Assert.Equal(["Singleton object already exists!"], log);

        root.DestroyNow();
        Assert.False(KTRThreadManager.instance.Exists());
        var next = new SceneObject("Next").Add<KTRThreadManager>();
        Assert.Same(next, KTRThreadManager.instance);
        // This object does not hang below root, so Dispose would leave it behind.
        next.Object.DestroyNow();
    }
}
