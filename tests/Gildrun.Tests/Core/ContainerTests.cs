/*
 * Checks the small containers and value types of the core: pool, ordered set, priority queue,
 * one-to-one map, tuple and comparison. Each test builds its own object and walks it through a
 * short life, so the later checks in a test depend on the steps before them. Refused calls are
 * followed by valid ones, to show that a refusal leaves nothing behind.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class ContainerTests
{
    [Fact]
    public void A_pool_uses_things_again_and_keeps_no_more_than_it_may()
    {
        var calls = new List<string>();
        var made = 0;
        var pool = new KTRPool<string>(
            () => $"{++made}", s => calls.Add($"destroy {s}"), s => calls.Add($"fetch {s}"), s => calls.Add($"release {s}"))
        {
            maxPoolSize = 1,
        };

        var (one, two) = (pool.Fetch(), pool.Fetch());
        pool.Return(one);
        pool.Return(two);
        pool.Return(null);
        Assert.Same(one, pool.Fetch());
        // The pool has room for one: 1 is kept, 2 is destroyed on its return, and the null leaves
        // no trace. The second fetch of 1 makes nothing new.
        Assert.Equal(["fetch 1", "fetch 2", "release 1", "destroy 2", "fetch 1"], calls);

        // Filling ahead may go beyond maxPoolSize. It makes 3, 4 and 5, which Clear drops, so the
        // next fetch has to make 6.
        pool.Prepopulate(3);
        Assert.Equal(3, pool.Count);
        pool.Clear();
        Assert.Equal(0, pool.Count);
        Assert.Equal("6", pool.Fetch());
    }

    [Fact]
    public void A_pool_never_hands_out_what_was_destroyed_meanwhile()
    {
        var pool = new KTRPool<SceneObject>(() => new("Cell"));
        var cell = pool.Fetch();
        pool.Return(cell);
        // Destroyed while it lies in the pool, so the pool has to notice on the next fetch and
        // make another.
        cell.DestroyNow();

        Assert.True(pool.Fetch().Exists());
    }

    [Fact]
    public void An_ordered_set_keeps_the_order_of_arrival()
    {
        var set = new OrderedSet<string>();
        Assert.True(set.Add("a") && set.Add("b") && set.Add("c"));
        Assert.False(set.Add("b"));
        Assert.True(set.Remove("a"));
        Assert.False(set.Remove("a"));
        // Whatever was removed comes back at the end, not at its old place.
        set.Add("a");
        Assert.Equal(["b", "c", "a"], set);

        set.Clear();
        set.Add("d");
        Assert.Equal(["d"], set);
        // Clear must empty the lookup as well as the order.
        Assert.False(set.Contains("a"));
    }

    [Fact]
    public void A_priority_queue_serves_the_highest_first_and_equals_in_turn()
    {
        var queue = new KTRPriorityQueue<string, int>();
        foreach (var (item, priority) in new[] { ("v", -3), ("x", -1), ("y", 5), ("z", 5), ("w", 3) }) queue.Enqueue(item, priority);

        Assert.Equal("y", queue.Peek());
        var served = "";
        while (!queue.isEmpty) served += queue.Dequeue();
        // y and z share priority 5 and leave in the order they came. Peek has taken nothing out.
        Assert.Equal("yzwxv", served);
        Assert.Equal("PriorityQueue is empty.", Assert.Throws<InvalidOperationException>(() => queue.Peek()).Message);
    }

    [Fact]
    public void A_one_to_one_map_finds_either_side_and_refuses_a_second_partner()
    {
        var map = new KTROneToOneMap<string, int>();
        Assert.True(map.Add("a", 1));
        Assert.False(map.Add("a", 2));
        Assert.False(map.Add("b", 1));
        // Works only if the refused pair of b and 1 left no half entry behind.
        Assert.True(map.Add("b", 2));

        map.GetFirst(2, out var first);
        map.GetSecond("none", out var second);
        Assert.Equal(("b", 0), (first, second));

        // Removing one side frees the other too, so a is gone as well.
        map.RemoveSecond(1);
        Assert.False(map.ContainsFirst("a"));
        Assert.Throws<KeyNotFoundException>(() => map.RemoveFirst("a"));
        var seconds = new List<int> { 7 };
        map.FillWithSeconds(seconds);
        // The list is added to, not replaced: the 7 stays in front.
        Assert.Equal([7, 2], seconds);
    }

    [Fact]
    public void Tuples_are_equal_when_their_items_are()
    {
        KTRTuple<int, int>? none = null;
        var plain = new KTRTuple<int, int>(1, 2);

        // A tuple of the derived type equals a plain one with the same items, through the operator
        // and through Equals.
        Assert.True(new KTRIntTuple(1, 2) == plain && plain.Equals((object)new KTRIntTuple(1, 2)));
        Assert.True(none == null && none != plain && plain != new KTRIntTuple(2, 1));
        Assert.Equal(3, plain.GetHashCode());
        Assert.Equal("[<1, 2>", plain.ToString());
    }

    /// <summary>
    /// The tested number stands on the left and 5 on the right, so operation 0 means less than 5.
    /// The cases tie the operators to their numbers, and 6 holds for nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "4")]
    [InlineData(1, "45")]
    [InlineData(2, "5")]
    [InlineData(3, "46")]
    [InlineData(4, "56")]
    [InlineData(5, "6")]
    [InlineData(6, "")]
    public void A_condition_holds_for(int operation, string ofFourFiveSix)
    {
        var condition = new KTRLogicOperatorInt
        {
            logicOp = (KTRLogicOperatorBase<int>.LogicalOperators)operation,
            storedRhs = 5,
        };
        Assert.Equal(ofFourFiveSix, string.Concat(new[] { 4, 5, 6 }.Where(condition.Evaluate)));
    }
}
