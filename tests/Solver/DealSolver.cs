using Gildrun.CardGame;
using Gildrun.Game;

namespace Solver;

/// <summary>Tries to clear the layout of one deal, with perfect knowledge of all cards.</summary>
sealed class DealSolver
{
    /// <summary>How often a player goes through the stock in an ordinary deal.</summary>
    public const int UsualPasses = 3;

    const int PairTotal = 13;

    /// <summary>The cards that have left, as bits in the order of the deal; how many cards of the stock were passed; and the pass.</summary>
    readonly record struct Position(ulong Gone, int Passed, int Pass);

    /// <summary>One thing that the player does: two cards leave, by their places in the deal, or a King alone; or no card, and the stock is drawn from.</summary>
    public readonly record struct Step(int? First = null, int? Second = null);

    readonly int passes;
    readonly int[] ranks;
    readonly ulong[] covers;
    readonly ulong layoutCards;
    readonly int places;
    // The stock in the order in which it is drawn; its first card lies open from the start.
    readonly int[] stock;
    readonly HashSet<Position> seen = [];

    readonly List<Step> line = [];

    public DealSolver(KTRLayoutsReader.Layout layout, int seed, int passes = UsualPasses) : this(layout, ShuffledDeck(layout, seed), passes) { }

    public DealSolver(KTRLayoutsReader.Layout layout, IReadOnlyList<KTRDealBase.CardRankSuit> order, int passes = UsualPasses)
    {
        this.passes = passes;
        places = layout.cards.Count;
        ranks = [.. order.Select(static card => (int)card.rank)];
        covers = [.. layout.cards.Select(static place => place.blockedByList.Aggregate(0UL, static (bits, index) => bits | 1UL << index))];
        layoutCards = (1UL << places) - 1;
        stock = [.. Enumerable.Range(places, ranks.Length - places).Reverse()];
    }

    /// <summary>After how many the solver gives up.</summary>
    public int MostPositions { get; init; } = 400_000;

    /// <summary>How a deal that was found to be won is played.</summary>
    public IEnumerable<Step> Line => line.AsEnumerable().Reverse();

    static List<KTRDealBase.CardRankSuit> ShuffledDeck(KTRLayoutsReader.Layout layout, int seed)
    {
        var order = (from suit in GildrunPlayfield.supportedSuits from rank in KTRCard.allRanks select new KTRDealBase.CardRankSuit(rank, suit)).ToList();
        Deal.Shuffle(order, seed, layout.cards.Count);
        return order;
    }

    public Outcome Solve() => CanWin(new(0, 0, 1)) ? Outcome.Won : seen.Count >= MostPositions ? Outcome.Unsure : Outcome.Lost;

    bool CanWin(Position at)
    {
        if ((at.Gone & layoutCards) == layoutCards) return true;
        if (seen.Count >= MostPositions || !seen.Add(at)) return false;

        Span<int> free = stackalloc int[places + 2];
        var count = FindFree(at, free);
        // A King helps nobody by staying.
        foreach (var card in free[..count])
            if (ranks[card] == PairTotal) return CanWinAfter(new(card), Without(at, 1UL << card));

        for (var i = 0; i < count; i++)
            for (var j = i + 1; j < count; j++)
                if (ranks[free[i]] + ranks[free[j]] == PairTotal &&
                    CanWinAfter(new(free[i], free[j]), Without(at, 1UL << free[i] | 1UL << free[j]))) return true;

        var next = Next(at, at.Passed);
        if (next < stock.Length) return CanWinAfter(new(), at with { Passed = next + 1 });
        return at.Pass < passes && CanWinAfter(new(), at with { Passed = 0, Pass = at.Pass + 1 });
    }

    bool CanWinAfter(Step step, Position next)
    {
        if (!CanWin(next)) return false;

        line.Add(step);
        return true;
    }

    int FindFree(Position at, Span<int> free)
    {
        var count = 0;
        for (var i = 0; i < places; i++)
            if ((at.Gone >> i & 1) == 0 && (covers[i] & ~at.Gone) == 0) free[count++] = i;

        var open = Next(at, at.Passed);
        if (open < stock.Length) free[count++] = stock[open];
        for (var i = at.Passed - 1; i >= 0; i--)
        {
            if (IsGone(at, i)) continue;

            free[count++] = stock[i];
            break;
        }
        return count;
    }

    int Next(Position at, int from)
    {
        while (from < stock.Length && IsGone(at, from)) from++;
        return from;
    }

    bool IsGone(Position at, int inStock) => (at.Gone >> stock[inStock] & 1) != 0;

    static Position Without(Position at, ulong cards) => at with { Gone = at.Gone | cards };
}
