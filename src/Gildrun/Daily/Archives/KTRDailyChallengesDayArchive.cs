using Gildrun.Core;
using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Daily;

/// <summary>The player's record of one day's deal.</summary>
public sealed class KTRDailyChallengesDayArchive : KTRISaveable
{
    const string SCORE_KEY = "SCORE";
    const string TIME_KEY = "TIME";
    const string MOVES_KEY = "MOVES";
    const string STATUS_KEY = "STATUS";
    const string GAME_TYPE_KEY = "GAME_TYPE";

    const int NotRecorded = -1;

    // A day has one kind of deal so far.
    const int NumGameTypes = 1;

    readonly int[] attemptedGameTypes = new int[NumGameTypes];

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

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(SCORE_KEY, score);
        writer.SetInt(TIME_KEY, time);
        writer.SetInt(MOVES_KEY, moves);
        writer.SetInt(STATUS_KEY, (int)status);
        for (var i = 0; i < NumGameTypes; i++) writer.SetInt(GAME_TYPE_KEY + i, attemptedGameTypes[i]);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        score = reader.GetInt(SCORE_KEY, 0);
        time = reader.GetInt(TIME_KEY, 0);
        moves = reader.GetInt(MOVES_KEY, 0);
        status = (KTRDailyChallengeStatus)reader.GetInt(STATUS_KEY, 0);
        for (var i = 0; i < NumGameTypes; i++)
        {
            var attempts = reader.GetInt(GAME_TYPE_KEY + i, -1);
            // Attempts weren't always counted, but there must have been one.
            attemptedGameTypes[i] = attempts >= 0 ? attempts : hasBeenAttempted ? 1 : 0;
        }
    }

    static int LowerOf(int a, int b) => a == NotRecorded ? b : b == NotRecorded ? a : Math.Min(a, b);

    // Viewed came later than the others: its number is higher, but it counts less.
    static KTRDailyChallengeStatus MergeStatus(KTRDailyChallengeStatus a, KTRDailyChallengeStatus b) =>
        a == Viewed ? OrViewed(b) : b == Viewed ? OrViewed(a) : a > b ? a : b;

    static KTRDailyChallengeStatus OrViewed(KTRDailyChallengeStatus status) => status == NeverAttempted ? Viewed : status;
}
