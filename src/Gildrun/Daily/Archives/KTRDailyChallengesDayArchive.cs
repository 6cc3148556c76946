using Gildrun.Core;
using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Daily;

/// <summary>The player's record of one day's deal.</summary>
public sealed class KTRDailyChallengesDayArchive
{
    const int NotRecorded = -1;

    // A day has one kind of deal so far.
    const int NumGameTypes = 1;

    readonly int[] attemptedGameTypes = new int[NumGameTypes];

    public KTRDailyChallengesDayArchive() { }

    /// <summary>Takes what <see cref="Numbers"/> gave. A day that makes no sense counts as one that was never attempted.</summary>
    public KTRDailyChallengesDayArchive(IReadOnlyList<int> numbers)
    {
        if (numbers.Count < 4 || !Enum.IsDefined((KTRDailyChallengeStatus)numbers[0])) return;

        (status, score, time, moves) = ((KTRDailyChallengeStatus)numbers[0], numbers[1], numbers[2], numbers[3]);
        // Attempts weren't always counted, but there must have been one.
        for (var i = 0; i < NumGameTypes; i++)
            attemptedGameTypes[i] = i + 4 < numbers.Count && numbers[i + 4] >= 0 ? numbers[i + 4] : hasBeenAttempted ? 1 : 0;
    }

    /// <summary>All that is to be saved.</summary>
    public IEnumerable<int> Numbers => [(int)status, score, time, moves, .. attemptedGameTypes];

    public KTRDailyChallengeStatus status { get; private set; }

    /// <summary>The best of all wins, and -1 before the first, as with <see cref="time"/> in seconds and <see cref="moves"/>.</summary>
    public int score { get; private set; } = NotRecorded;
    public int time { get; private set; } = NotRecorded;
    public int moves { get; private set; } = NotRecorded;

    public bool hasBeenCompleted => status.IsCompleted();
    public bool hasBeenAttempted => status.IsAttempted();

    public int GetNumAttempts(int gameType) => attemptedGameTypes[gameType];

    public void MarkViewed()
    {
        if (status == NeverAttempted) status = Viewed;
    }

    public void MarkAttempted(int gameType)
    {
        if (!hasBeenAttempted) status = Attempted;
        attemptedGameTypes[gameType]++;
    }

    /// <summary>Keeps the better of each number. Those that are -1 aren't known.</summary>
    public void Record(KTRDailyChallengeStatus newStatus, int newScore, int newTime, int newMoves)
    {
        score = Math.Max(score, newScore);
        time = LowerOf(time, newTime);
        moves = LowerOf(moves, newMoves);
        if (status < newStatus || status == Viewed && newStatus != NeverAttempted) status = newStatus;
    }

    /// <summary>The best of two devices. Attempts that both have made since they were last the same add up.</summary>
    public static KTRDailyChallengesDayArchive Merge(KTRDailyChallengesDayArchive a, KTRDailyChallengesDayArchive b, KTRDailyChallengesDayArchive? before)
    {
        var merged = new KTRDailyChallengesDayArchive
        {
            status = MergeStatus(a.status, b.status),
            score = Math.Max(a.score, b.score),
            time = LowerOf(a.time, b.time),
            moves = LowerOf(a.moves, b.moves),
        };
        for (var i = 0; i < NumGameTypes; i++) merged.attemptedGameTypes[i] = a.GetNumAttempts(i) + b.GetNumAttempts(i) - (before?.GetNumAttempts(i) ?? 0);
        return merged;
    }

    /// <summary>The same numbers where each has a key of its own, as in saves of earlier versions.</summary>
    public static List<int> ReadNumbers(KTRIStorageReader reader, string prefix) =>
    [
        reader.GetInt(prefix + "STATUS", 0), reader.GetInt(prefix + "SCORE", 0), reader.GetInt(prefix + "TIME", 0), reader.GetInt(prefix + "MOVES", 0),
        .. Enumerable.Range(0, NumGameTypes).Select(type => reader.GetInt($"{prefix}GAME_TYPE{type}", -1)),
    ];

    static int LowerOf(int a, int b) => a == NotRecorded ? b : b == NotRecorded ? a : Math.Min(a, b);

    // Viewed came later than the others: its number is higher, but it counts less.
    static KTRDailyChallengeStatus MergeStatus(KTRDailyChallengeStatus a, KTRDailyChallengeStatus b) =>
        a == Viewed ? OrViewed(b) : b == Viewed ? OrViewed(a) : a > b ? a : b;

    static KTRDailyChallengeStatus OrViewed(KTRDailyChallengeStatus status) => status == NeverAttempted ? Viewed : status;
}
