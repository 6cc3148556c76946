using System.Globalization;
using System.Text;
using Gildrun.CardGame;
using Gildrun.Daily;

namespace Solver;

/// <summary>Finds one deal for each day that can be won, and a way with few passes through the stock.</summary>
static class DayDeals
{
    const int MostPasses = 5;

    // Enough to find most of the short ways.
    const int PositionsForShortWay = 20_000;

    // A deal once given to a day stays with it: days may only be added at the end.
    static readonly DateOnly last = new(2037, 12, 31);

    public static IEnumerable<string> Find(KTRLayoutsReader.Layout layout) =>
        from day in Enumerable.Range(0, last.DayNumber - DealServer.FirstDay.DayNumber + 1).AsParallel().AsOrdered()
        select Find(layout, DealServer.FirstDay.AddDays(day));

    static string Find(KTRLayoutsReader.Layout layout, DateOnly day)
    {
        // The date with two more digits: no deal comes twice.
        for (var seed = int.Parse($"{day:yyyyMMdd}00", CultureInfo.InvariantCulture); ; seed++)
        {
            var any = new DealSolver(layout, seed, MostPasses);
            if (any.Solve() != Outcome.Won) continue;

            var shorter = from passes in Enumerable.Range(1, MostPasses - 1) select new DealSolver(layout, seed, passes) { MostPositions = PositionsForShortWay };
            return $"{seed} {Write((shorter.FirstOrDefault(static solver => solver.Solve() == Outcome.Won) ?? any).Line)}";
        }
    }

    static string Write(IEnumerable<DealSolver.Step> line)
    {
        var text = new StringBuilder();
        var draws = 0;
        foreach (var (first, second) in line)
        {
            if (first is not { } card)
            {
                draws++;
                continue;
            }
            if (draws > 0) text.Append(draws);
            text.Append(SolvedDeal.Places[card]);
            if (second is { } partner) text.Append(SolvedDeal.Places[partner]);
            draws = 0;
        }
        return text.ToString();
    }
}
