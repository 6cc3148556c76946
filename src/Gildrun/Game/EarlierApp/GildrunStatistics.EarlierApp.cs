/*
 * Starts the statistics from the few totals that the earlier app kept, once for all games together
 * and once for the standard mode.
 */
namespace Gildrun.Game;

public sealed partial class GildrunStatistics
{
    internal void LoadNativeStatistics(GildrunNativeOptionsData earlier)
    {
        numGamesEverWon = earlier.winCount;
        // At least one game counts as started, even when none was won.
        numGamesEverStarted = Math.Max(numGamesEverWon, 1);
        foreach (var mode in (string[])["", StandardMode])
        {
            Replace(Wins + mode, earlier.winCount);
            // Without a win the stored bests mean nothing, and a best time of 0 could never be
            // beaten.
            if (earlier.winCount == 0) continue;

            TakeBest(BestTime, AverageTime, earlier.bestTime);
            TakeBest(BestScore, AverageScore, earlier.bestScore);
            TakeBest(BestMoves, AverageMoves, earlier.bestCount);

            void TakeBest(string best, string average, int value)
            {
                Replace(best + mode, value);
                // The average has just the best game to go by, so it begins with that value.
                GetRecord<Record>(average + mode)!.Update(value);
            }
        }
    }

    void Replace(string key, int value)
    {
        var record = GetRecord<Record>(key)!;
        record.Reset();
        record.Update(value);
    }
}
