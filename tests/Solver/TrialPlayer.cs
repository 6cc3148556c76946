using Gildrun.CardGame;
using Gildrun.Game;

namespace Solver;

/// <summary>
/// Plays one deal again and again, as people do: often well, without knowing what lies under a card, and never
/// taking a move back.
/// </summary>
sealed class TrialPlayer
{
    /// <summary>Of the usual layout.</summary>
    public const int Rows = 7;

    const int PairTotal = 13;

    // How often the best pair is taken, and not just any.
    const double Attention = 0.6;

    readonly int places;
    readonly ulong[] covers, rows;
    // In the order in which it is drawn; its first card lies open from the start.
    readonly int[] stock;
    readonly Random random;

    // The present game: the cards that have left, as bits in the order of the deal; and how many of the stock were passed.
    ulong gone;
    int passed, pass, moves, run;
    TrialGame game = new(Rows);

    public TrialPlayer(KTRLayoutsReader.Layout layout, int seed)
    {
        var order = (from suit in GildrunPlayfield.supportedSuits from rank in KTRCard.allRanks select new KTRDealBase.CardRankSuit(rank, suit)).ToList();
        Deal.Shuffle(order, seed, layout.cards.Count);
        Cards = order;
        places = layout.cards.Count;
        covers = [.. layout.cards.Select(static place => place.blockedByList.Aggregate(0UL, static (bits, index) => bits | 1UL << index))];
        rows = [.. layout.cards.Index().GroupBy(static place => (int)place.Item.position.Y)
            .Select(static row => row.Aggregate(0UL, static (bits, place) => bits | 1UL << place.Index))];
        stock = [.. Enumerable.Range(places, order.Count - places).Reverse()];
        random = new(seed);
    }

    /// <summary>In the order of the deal.</summary>
    public IReadOnlyList<KTRDealBase.CardRankSuit> Cards { get; }

    /// <summary>By their places in the deal; they are kept for each other.</summary>
    public (int First, int Second) Wanted { get; init; } = (-1, -1);

    /// <summary>How often the stock may be gone through.</summary>
    public int MostPasses { get; init; } = 5;

    /// <summary>Takes the pair of both piles whenever it lies there.</summary>
    public bool LikesPileTops { get; init; }

    public TrialGame Play()
    {
        (gone, passed, pass, moves, run, game) = (0, 0, 1, 0, 0, new(rows.Length));
        var lastPair = 0;
        while (!game.IsWon)
        {
            if (TakePair()) lastPair = moves;
            // All cards went by, and none fits any more.
            else if (moves - lastPair > stock.Length + 1 || !Draw()) break;
        }
        return game;
    }

    bool TakePair()
    {
        Span<int> free = stackalloc int[places + 2];
        free = free[..FindFree(free)];
        var isAttentive = random.NextDouble() < Attention;
        var best = (First: -1, Second: -1, Value: double.MinValue);
        for (var i = 0; i < free.Length; i++)
        {
            // A King helps nobody by staying.
            if (RankOf(free[i]) == PairTotal) return Take(free[i], -1);

            for (var j = i + 1; j < free.Length; j++)
            {
                if (RankOf(free[i]) + RankOf(free[j]) != PairTotal) continue;

                var (a, b) = (free[i], free[j]);
                var isOfPiles = a >= places && b >= places;
                if (IsWanted(a) && IsWanted(b) || isOfPiles && LikesPileTops) return Take(a, b);
                if (IsWanted(a) || IsWanted(b) || isOfPiles) continue;

                var value = (isAttentive ? Worth(a) + Worth(b) : 0) + random.NextDouble();
                if (value > best.Value) best = (a, b, value);
            }
        }
        return best.First >= 0 && Take(best.First, best.Second);
    }

    int RankOf(int card) => (int)Cards[card].rank;
    bool IsWanted(int card) => card == Wanted.First || card == Wanted.Second;

    // First what lies in the layout, and there what covers most.
    int Worth(int card) => card < places ? places + card : 0;

    bool Take(int first, int second)
    {
        moves++;
        run++;
        gone |= 1UL << first | (second < 0 ? 0 : 1UL << second);
        game.HasPaired |= second >= 0 && IsWanted(first);
        if (first >= places && second >= places) game.PileTopPairs++;
        game.LongestRun = Math.Max(game.LongestRun, run);
        for (var cleared = rows.Count(row => (gone & row) == row); cleared > 0 && game.Rows[cleared].Moves == 0; cleared--) game.Rows[cleared] = (moves, pass);
        return true;
    }

    bool Draw()
    {
        moves++;
        run = 0;
        var next = Next(passed);
        if (next < stock.Length) passed = next + 1;
        else if (pass == MostPasses) return false;
        else (passed, pass) = (0, pass + 1);
        return true;
    }

    int FindFree(Span<int> free)
    {
        var count = 0;
        for (var i = 0; i < places; i++)
            if ((gone >> i & 1) == 0 && (covers[i] & ~gone) == 0) free[count++] = i;

        var open = Next(passed);
        if (open < stock.Length) free[count++] = stock[open];
        for (var i = passed - 1; i >= 0; i--)
        {
            if (IsGone(i)) continue;

            free[count++] = stock[i];
            break;
        }
        return count;
    }

    int Next(int from)
    {
        while (from < stock.Length && IsGone(from)) from++;
        return from;
    }

    bool IsGone(int inStock) => (gone >> stock[inStock] & 1) != 0;
}
