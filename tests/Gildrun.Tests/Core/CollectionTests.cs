/*
 * Checks the helpers for lists and dictionaries, above all at their edges: indices outside, null
 * lists, missing keys and zero weights. The tests share no state and need no stage, and where
 * chance plays a part they fix the seed, repeat often or check only what holds for any order.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class CollectionTests
{
    [Theory]
    [InlineData(0, 3, "201")]
    [InlineData(0, 5, "34012")]
    public void A_seed_always_gives_the_same_deal(int seed, int count, string order)
    {
        // The orders are written out, so a change to the shuffle that would alter the deal of a
        // known seed fails here.
        var cards = Enumerable.Range(0, count).ToList();
        cards.Shuffle(seed);
        Assert.Equal(order, string.Concat(cards));
    }

    [Fact]
    public void Shuffles_keep_every_element()
    {
        var cards = Enumerable.Range(0, 52).ToArray();
        cards.SortShuffle(7);
        // The seed is fixed, so this cannot fail by a shuffle that happens to change nothing.
        Assert.NotEqual(Enumerable.Range(0, 52), cards);
        cards.Shuffle();
        Assert.Equal(Enumerable.Range(0, 52), cards.Order());
    }

    [Fact]
    public void Reads_outside_of_a_list_give_the_default()
    {
        List<int> list = [0, 1, 2, 3, 4];
        Assert.Equal((-1, -1, 4, 9), (list.GetIndexOrDefault(-1, -1), list.GetIndexOrDefault(5, -1), list.GetLastOrDefault(),
            ((List<int>?)null).GetLastOrDefault(9)));
        // The count is cut to what is left. Adding 2 to int.MaxValue would overflow.
        Assert.Equal([2, 3, 4], list.GetSubRange(2, int.MaxValue));
        Assert.Empty(list.GetSubRange(6, 1));

        using var log = new LogLines();
        list.Swap(0, 5);
        // Naming 1 twice does no harm. The result also shows that the refused swap left the list
        // alone.
        list.RemoveAll([1, 1, 3]);
        Assert.Equal([0, 2, 4], list);
        Assert.Equal(["Index out of range while attempting to swap array entries, indices are: 0 and 5"], log);
    }

    [Fact]
    public void A_random_walk_visits_each_once_and_never_one_twice_in_a_row()
    {
        string[] tips = ["a", "b", "c"];
        var last = "";
        for (var round = 0; round < 200; round++)
        {
            // Begins anew each round, while last carries over, so the first tip after a reshuffle
            // is compared with the one before it.
            var seen = new HashSet<string>();
            for (var i = 0; i < tips.Length; i++)
            {
                var tip = tips.GetNextRandomElement(reshuffleOnRestart: true)!;
                Assert.NotEqual(last, tip);
                Assert.True(seen.Add(tip));
                last = tip;
            }
        }
    }

    [Fact]
    public void Values_of_a_server_are_read_with_defaults()
    {
        var answer = new Dictionary<string, object?> { ["number"] = 7, ["text"] = " 42 ", ["real"] = "4.2", ["none"] = null };

        // Spaces around a number are accepted, but 4.2 is no whole number and gives the default,
        // as do null and a missing key.
        Assert.Equal([7, 42, -1, -1, -1], new[] { "number", "text", "real", "none", "missing" }.Select(key => answer.GetIntValue(key, -1)));
        Assert.Equal("7", answer.GetStringValue("number", ""));
        Assert.Equal("x", new Dictionary<int, int>().GetStringValue(1, "x"));
        // The order is that of the allowed keys, and the missing zero is left out.
        Assert.Equal("dictionary: (none=null) (number=7)", answer.DictionaryWithAllowedKeys(["none", "zero", "number"]).ToDetailedString());
        answer.RemoveNullValues();
        Assert.Equal(3, answer.Count);
    }

    [Fact]
    public void A_weighted_list_picks_by_weight_and_leaves_out_what_it_is_told_to()
    {
        var (never, always) = (Item(0), Item(3));
        KTRWeightedList<KTRWeightedContainer<int>> list = [never, always, always];

        // Leaving out always once removes one of its two entries, and the other still wins against
        // weight 0.
        for (var seed = 0; seed < 50; seed++) Assert.Same(always, list.GetRandomItem(seed, [always]));
        // With both gone, the entry of weight 0 is all that is left and is picked after all.
        Assert.Same(never, list.GetRandomItem(1, [always, always]));
        Assert.Null(list.GetRandomItem([never, always, always]));

        list.Add(Item(1));
        var random = new Random(5);
        var picks = Enumerable.Range(0, 7000).Count(_ => list.GetRandomItem(random) == always);
        // always holds 3 + 3 of 7 parts, which makes about 6000 of 7000 picks.
        Assert.InRange(picks, 5800, 6200);
        // Brings the sum of the weights to 7 - 100 = -93, from which nothing can be drawn.
        list.Add(Item(-100));
        Assert.Throws<ArgumentOutOfRangeException>(() => list.GetRandomItem(random));

        static KTRWeightedContainer<int> Item(int weight) => new() { weight = weight };
    }
}
