/*
 * Holds the numbers of one result and sends saving and loading through the same KeepMyData, which
 * derived entries can extend with values of their own.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>One result on a leaderboard.</summary>
public abstract class KTRLeaderboardEntry(int score = 0, int time = 0, int moves = 0) : KTRISaveable
{
    public int score { get; private set; } = score;

    /// <summary>In seconds.</summary>
    public int time { get; private set; } = time;
    public int moves { get; private set; } = moves;

    public virtual void SaveMyData(KTRIStorageWriter writer) => KeepMyData(new(writer));
    public virtual void LoadMyData(KTRIStorageReader reader) => KeepMyData(new(reader));

    protected virtual void KeepMyData(KeptValues kept)
    {
        // Each value is handed over and set from what comes back, so one list of keys serves both
        // directions.
        score = kept.Keep("Score", score);
        time = kept.Keep("Time", time);
        moves = kept.Keep("Moves", moves);
    }
}
