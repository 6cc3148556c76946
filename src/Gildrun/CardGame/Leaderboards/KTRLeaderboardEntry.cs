using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>One result on a leaderboard.</summary>
public abstract class KTRLeaderboardEntry(int score = 0, int time = 0, int moves = 0) : KTRISaveable
{
    const string SCORE_KEY = "Score";
    const string TIME_KEY = "Time";
    const string MOVES_KEY = "Moves";

    public int score { get; private set; } = score;

    /// <summary>In seconds.</summary>
    public int time { get; private set; } = time;
    public int moves { get; private set; } = moves;

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(SCORE_KEY, score);
        writer.SetInt(TIME_KEY, time);
        writer.SetInt(MOVES_KEY, moves);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        score = reader.GetInt(SCORE_KEY, 0);
        time = reader.GetInt(TIME_KEY, 0);
        moves = reader.GetInt(MOVES_KEY, 0);
    }
}
