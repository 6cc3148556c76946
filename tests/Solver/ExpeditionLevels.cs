using Gildrun.CardGame;
using Gildrun.Game;

namespace Solver;

/// <summary>
/// Finds the levels of the expedition. Each can be won in one pass through the stock. The later it comes, the less often a player who
/// is made up wins it in two; after some hard levels an easier one follows. In the present list, those that cost the careful player of
/// <see cref="ExpeditionTrial"/> too much, or paid them too much, gave way to later deals that fit as well. A new list needs the same.
/// </summary>
sealed class ExpeditionLevels(KTRLayoutsReader reader)
{
    const int Levels = 300;

    // How often the first levels are won, and those from the last on of which it gets harder.
    const double FirstShare = 0.95, LastShare = 0.62;
    const int HardestFrom = 150;
    const double Rest = 0.2;
    const int RestDistance = 5;

    const int Games = 60;
    const double Tolerance = 0.05;

    // The nearest one counts when none fits. Some layouts are never easy.
    const int MostDeals = 5000;

    // From the easiest; harder ones join level by level.
    static readonly GildrunPlayfield.Layouts[] layouts =
    [
        GildrunPlayfield.Layouts.EyeOfSauron, GildrunPlayfield.Layouts.Squares, GildrunPlayfield.Layouts.TripleInvertedGildrun, GildrunPlayfield.Layouts.Alien,
        GildrunPlayfield.Layouts.Rocket, GildrunPlayfield.Layouts.Crab, GildrunPlayfield.Layouts.DoubleDiamond, GildrunPlayfield.Layouts.Valley,
        GildrunPlayfield.Layouts.Gildrun, GildrunPlayfield.Layouts.Raindrop,
    ];

    public void Write(string folder)
    {
        File.WriteAllText(Path.Combine(folder, "first-levels.txt"), $"{(int)GildrunPlayfield.Layouts.Gildrun} {FindFirst()}\n");
        File.WriteAllLines(Path.Combine(folder, "levels.txt"), Enumerable.Range(1, Levels).AsParallel().AsOrdered().Select(Find));
    }

    string Find(int level)
    {
        // All that there are by then in turn.
        var known = Math.Min(layouts.Length, 3 + level / 4);
        var id = (int)layouts[level * 7 % known];
        var layout = reader.GetLayout(id)!;
        var share = FirstShare + (LastShare - FirstShare) * Math.Min(1, level / (double)HardestFrom) + (level % RestDistance == 0 ? Rest : 0);
        var best = (Seed: -1, Distance: double.MaxValue);
        for (var seed = level * MostDeals; seed < (level + 1) * MostDeals && best.Distance > Tolerance; seed++)
        {
            var player = new TrialPlayer(layout, seed) { MostPasses = 2 };
            var distance = Math.Abs(Enumerable.Range(0, Games).Count(_ => player.Play().IsWon) / (double)Games - share);
            if (distance < best.Distance && new DealSolver(layout, seed, passes: 1).Solve() == Outcome.Won) best = (seed, distance);
        }
        return $"{id} {best.Seed}";
    }

    /// <summary>A deal whose layout can be cleared without the stock, whichever pairs are taken first. Returns the order of its cards.</summary>
    string FindFirst()
    {
        var layout = reader.GetLayout((int)GildrunPlayfield.Layouts.Gildrun)!;
        for (var seed = 0; ; seed++)
        {
            var ranks = DrawRanks(new Random(seed), layout);
            if (IsAlwaysWon(layout, ranks)) return Encode(ranks);
        }
    }

    /// <summary>Each row holds whole pairs, and a King where it has an odd number of places.</summary>
    static int[] DrawRanks(Random random, KTRLayoutsReader.Layout layout)
    {
        // Each rank is there twice, as is its partner.
        var pairs = Enumerable.Range(0, 12).Select(static i => i % 6 + 1).ToArray();
        random.Shuffle(pairs);
        var next = 0;
        return [.. layout.cards.GroupBy(static place => (int)place.position.Y).SelectMany(row =>
        {
            var ranks = Enumerable.Range(0, row.Count() / 2).SelectMany(_ => (int[])[pairs[next], 13 - pairs[next++]]).ToArray();
            if (row.Count() % 2 == 1) ranks = [.. ranks, 13];
            random.Shuffle(ranks);
            return ranks;
        })];
    }

    static bool IsAlwaysWon(KTRLayoutsReader.Layout layout, int[] ranks)
    {
        var covers = layout.cards.Select(static place => place.blockedByList.Aggregate(0UL, static (bits, index) => bits | 1UL << index)).ToArray();
        var all = (1UL << ranks.Length) - 1;
        var (seen, open) = (new HashSet<ulong> { 0 }, new Stack<ulong>([0]));
        while (open.TryPop(out var gone))
        {
            var free = Enumerable.Range(0, ranks.Length).Where(i => (gone >> i & 1) == 0 && (covers[i] & ~gone) == 0).ToArray();
            var moves = (from a in free from b in free where a <= b && ranks[a] + (a == b ? 0 : ranks[b]) == 13 select 1UL << a | 1UL << b).ToArray();
            if (moves.Length == 0 && gone != all) return false;

            foreach (var move in moves)
                if (seen.Add(gone | move)) open.Push(gone | move);
        }
        return true;
    }

    static string Encode(int[] ranks)
    {
        var deck = (from rank in KTRCard.allRanks from suit in GildrunPlayfield.supportedSuits select new KTRDealBase.CardRankSuit(rank, suit)).ToList();
        var order = new List<KTRDealBase.CardRankSuit>();
        foreach (var rank in ranks)
        {
            var card = deck.First(card => (int)card.rank == rank);
            deck.Remove(card);
            order.Add(card);
        }
        return string.Join(' ', order.Concat(deck).Select(static card => $"{"?A23456789TJQK"[(int)card.rank]}{(int)card.suit}"));
    }
}
