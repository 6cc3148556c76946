using Gildrun.CardGame;

namespace Solver;

/// <summary>
/// Finds the tasks of the weekly events. A task that belongs to a level gets a deal, and the numbers, with which made-up players
/// reach it about as often as they should there; so it can be done, too. People take moves back, and reach it far more often.
/// </summary>
sealed class TaskDeals(KTRLayoutsReader.Layout layout)
{
    /// <summary>The numbers of the goals, as the game knows them.</summary>
    enum Task
    {
        Win = 1, Pair = 2, PileTops = 3, Run = 4, Rows = 5, RowsInMoves = 6, RowsInPasses = 7,
        WinInMoves = 8, WinInTime = 9, WinInMovesAndTime = 10, WinInPasses = 11,
    }

    const int Weeks = 53;
    const int LevelsPerWeek = 50;

    // How often the first and the last task of a week are reached.
    const double FirstShare = 0.97, LastShare = 0.42;
    const double EasyShare = 0.99, ChallengeShare = 0.33;
    const double Tolerance = 0.02;
    const int Games = 300;

    const int EasyTasks = 60, ChallengeTasks = 80;

    // So many deals may be tried for a task without one that is also tried for another.
    const int DealsPerTask = 10_000;

    // Seconds for a move.
    const double Pace = 2.6;

    // Each kind comes alone first.
    static readonly Task[] first =
        [Task.Pair, Task.Rows, Task.Run, Task.Win, Task.PileTops, Task.Pair, Task.RowsInPasses, Task.WinInPasses, Task.RowsInMoves, Task.WinInMoves];

    static readonly Task[] easy = [Task.Pair, Task.Rows, Task.Run, Task.Win];

    static readonly Task[] challenges =
        [Task.WinInPasses, Task.RowsInMoves, Task.Run, Task.WinInMoves, Task.PileTops, Task.RowsInPasses, Task.WinInTime, Task.WinInMovesAndTime];

    // Of each week, in any order.
    static readonly Task[] ofWeek =
    [
        .. Enumerable.Repeat(Task.Pair, 10), .. Enumerable.Repeat(Task.Rows, 6), .. Enumerable.Repeat(Task.Run, 6), .. Enumerable.Repeat(Task.Win, 5),
        .. Enumerable.Repeat(Task.PileTops, 4), .. Enumerable.Repeat(Task.RowsInMoves, 4), .. Enumerable.Repeat(Task.RowsInPasses, 4),
        .. Enumerable.Repeat(Task.WinInPasses, 4), .. Enumerable.Repeat(Task.WinInMoves, 3), .. Enumerable.Repeat(Task.WinInTime, 2),
        .. Enumerable.Repeat(Task.WinInMovesAndTime, 2),
    ];

    /// <summary>
    /// Writes a list into each file: deal, number of the goal, and its one or two targets. Players may be in the middle of a week, so
    /// a line that is there stays. One that was emptied is found anew.
    /// </summary>
    public void Write(string folder)
    {
        var tasks = new List<string>();
        Save("first", first.Select(static task => (task, FirstShare)));
        Save("levels", Enumerable.Range(1, Weeks).SelectMany(static week => Mix(week).Select(static (task, level) =>
            (task, FirstShare + (LastShare - FirstShare) * level / (LevelsPerWeek - 1)))));
        Save("easy", Enumerable.Range(0, EasyTasks).Select(static i => (easy[i % easy.Length], EasyShare)));
        Save("challenges", Enumerable.Range(0, ChallengeTasks).Select(static i => (challenges[i % challenges.Length], ChallengeShare)));

        void Save(string name, IEnumerable<(Task Task, double Share)> wanted)
        {
            var (file, before) = (Path.Combine(folder, name + ".txt"), tasks.Count);
            var there = File.Exists(file) ? File.ReadAllLines(file) : [];
            tasks.AddRange(wanted.Select((task, i) => (task, Number: before + i)).AsParallel().AsOrdered()
                .Select(entry => there.ElementAtOrDefault(entry.Number - before) is { Length: > 0 } line ? line : Find(entry.task.Task, entry.task.Share, entry.Number)));
            File.WriteAllLines(file, tasks.Skip(before));
        }
    }

    /// <summary>No task comes twice in a row.</summary>
    static Task[] Mix(int week)
    {
        var random = new Random(week);
        var tasks = ofWeek.ToArray();
        do random.Shuffle(tasks);
        while (tasks.Zip(tasks.Skip(1)).Any(static pair => pair.First == pair.Second));
        return tasks;
    }

    string Find(Task task, double share, int number)
    {
        for (var seed = number * DealsPerTask; ; seed++)
        {
            var found = Try(task, share, seed);
            if (Math.Abs(found.Share - share) <= Tolerance) return string.Join(' ', [seed, (int)task, .. found.Targets]);
        }
    }

    /// <summary>The targets with which a task comes nearest to its share in one deal.</summary>
    (double Share, int[] Targets) Try(Task task, double share, int seed)
    {
        if (task == Task.Pair) return TryPair(seed);

        var player = new TrialPlayer(layout, seed) { LikesPileTops = task == Task.PileTops };
        var games = Play(player);
        // The later a level, the more it asks.
        var more = 1 - share;
        return task switch
        {
            Task.Win => Best([[]], static (game, _) => game.IsWon),
            Task.PileTops => Best(Range(2, 5), static (game, target) => game.PileTopPairs >= target[0]),
            Task.Run => Best(Range(3 + (int)(4 * more), 12), static (game, target) => game.LongestRun >= target[0]),
            Task.Rows => Best(Range(2 + (int)(4 * more), 6), static (game, target) => game.HasCleared(target[0])),
            Task.RowsInMoves => Best(Pairs(Range(2 + (int)(3 * more), 6), Range(10, 60, 5)), static (game, target) => game.HasCleared(target[0], moves: target[1])),
            Task.RowsInPasses => Best(Pairs(Range(2 + (int)(3 * more), 6), Range(2, 3)), static (game, target) => game.HasCleared(target[0], passes: target[1])),
            Task.WinInPasses => Best(Range(2, 4), static (game, target) => game.HasCleared(TrialPlayer.Rows, passes: target[0])),
            Task.WinInMoves => Best(Range(40, 70, 5), static (game, target) => game.HasCleared(TrialPlayer.Rows, moves: target[0])),
            Task.WinInTime => Best(Range(90, 190, 10), static (game, target) => game.IsWon && game.Moves * Pace <= target[0]),
            _ => Best([.. Range(40, 70, 5).Select(static moves => (int[])[moves[0], (int)(moves[0] * Pace)])],
                static (game, target) => game.HasCleared(TrialPlayer.Rows, moves: target[0])),
        };

        (double, int[]) Best(int[][] targets, Func<TrialGame, int[], bool> isReached) =>
            targets.Select(target => (Share: games.Count(game => isReached(game, target)) / (double)Games, target)).MinBy(found => Math.Abs(found.Share - share));
    }

    (double, int[]) TryPair(int seed)
    {
        // Neighbouring seeds begin alike.
        var (random, cards) = (new Random(unchecked((int)(seed * 2654435761))), new TrialPlayer(layout, seed).Cards);
        var pairs = (from a in Enumerable.Range(0, cards.Count) from b in Enumerable.Range(a + 1, cards.Count - a - 1)
                     where (int)cards[a].rank + (int)cards[b].rank == 13 select (a, b)).ToArray();
        var wanted = pairs[random.Next(pairs.Length)];
        var games = Play(new(layout, seed) { Wanted = wanted });
        return (games.Count(static game => game.HasPaired) / (double)Games, [NumberOf(cards[wanted.a]), NumberOf(cards[wanted.b])]);
    }

    static TrialGame[] Play(TrialPlayer player) => [.. Enumerable.Range(0, Games).Select(_ => player.Play())];
    static int[][] Range(int from, int to, int step = 1) => [.. Enumerable.Range(0, (to - from) / step + 1).Select(i => (int[])[from + i * step])];
    static int[][] Pairs(int[][] firsts, int[][] seconds) => [.. firsts.SelectMany(_ => seconds, static (first, second) => (int[])[.. first, .. second])];

    // Suit after suit, each from the Ace to the King.
    static int NumberOf(KTRDealBase.CardRankSuit card) => ((int)card.suit - 1) * 13 + (int)card.rank;
}
