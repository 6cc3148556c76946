/*
 * Drives the queue with steps that do nothing but write down which of their methods were called.
 * Test, steps and callbacks share the list calls, so its order shows how starts, ends, skips and
 * completion follow each other. A KTRTimerManager is added to the scene before a test begins and
 * goes with root afterwards.
 */
using Gildrun.Celebrations;
using Gildrun.Core;

namespace Gildrun.Tests.Celebrations;

public sealed class WinningSequenceQueueTests : IDisposable
{
    readonly SceneObject root = new("Managers");
    readonly KTRWinningSequenceQueue queue = new();
    readonly List<string> calls = [];

    public WinningSequenceQueueTests() => root.Add<KTRTimerManager>();

    public void Dispose() => root.DestroyNow();

    [Fact]
    public void Steps_that_end_at_once_are_followed_and_the_end_may_begin_the_next_run()
    {
        // The null between the steps is passed over.
        queue.Enqueue(new Step("a", calls) { EndsAtOnce = true }, null, new Step("b", calls) { EndsAtOnce = true });
        queue.BeginSequences(() =>
        {
            calls.Add("complete");
            queue.Enqueue(new Step("c", calls));
            queue.BeginSequences(null);
        }, onEnd: step => calls.Add($"{step} ended"));

        // All of this happens inside the first BeginSequences, since a and b end while they are
        // being started. Step c waits for End, so the queue is still playing.
        Assert.Equal(["start a", "a ended", "start b", "b ended", "complete", "start c"], calls);
        Assert.True(queue.IsSequencePlaying());
    }

    [Fact]
    public void A_skip_ends_what_allows_it_and_drops_what_belongs_to_it()
    {
        var first = new Step("a", calls);
        queue.Enqueue(first, new Step("b", calls), new Step("c", calls) { canBeSkipped = false, canBeAutoSkipped = false }, new Step("d", calls));
        queue.BeginSequences(() => calls.Add("complete"));
        queue.SkipSequence();
        // Changes nothing, because c refuses to be skipped.
        queue.SkipSequence();
        // It was cancelled: nobody waits for it any more.
        first.End();
        Assert.Equal(["start a", "cancel a", "skip b", "start c"], calls);

        queue.CancelAllSequences(performComplete: true);
        // Step d is dropped without a call, as it had never started.
        Assert.Equal(["cancel c", "complete"], calls[4..]);
        Assert.False(queue.IsSequencePlaying());
    }

    sealed class Step(string name, List<string> calls) : KTRIWinningSequence
    {
        Action? onComplete;

        public bool EndsAtOnce { get; init; }
        public bool canBeSkipped { get; init; } = true;
        public bool canBeAutoSkipped { get; init; } = true;

        public void StartSequence(Action? callback)
        {
            // The callback has to be stored before End, which calls it.
            calls.Add("start " + name);
            onComplete = callback;
            if (EndsAtOnce) End();
        }

        public void End() => onComplete!();
        /// <summary>
        /// Does not call back even when asked to, so a "complete" in the list comes from the queue
        /// itself.
        /// </summary>
        public void CancelSequence(bool performCallback, bool immediate) => calls.Add("cancel " + name);
        public void SkipSequence() => calls.Add("skip " + name);
        public float GetDuration() => 0;
        public void DoFirstUpdate() { }
        public void DoUpdate(KTRTimeVals timeVals) { }
        public override string ToString() => name;
    }
}
