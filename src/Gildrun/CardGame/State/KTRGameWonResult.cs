namespace Gildrun.CardGame;

/// <summary>How a game was won, for statistics and the results.</summary>
public sealed class KTRGameWonResult(
    bool wasReplay, int score, int time, int moves, int undosUsed, int hintsUsed, bool newBestScore, bool newBestTime, bool newBestMoves)
{
    public bool wasReplay { get; } = wasReplay;
    public int score { get; } = score;

    /// <summary>In seconds.</summary>
    public int time { get; } = time;
    public int moves { get; } = moves;
    public int undosUsed { get; } = undosUsed;
    public int hintsUsed { get; } = hintsUsed;
    public bool newBestScore { get; } = newBestScore;
    public bool newBestTime { get; } = newBestTime;
    public bool newBestMoves { get; } = newBestMoves;
    public bool newPersonalBest => newBestScore || newBestTime || newBestMoves;

    /// <summary>Null where no experience is gained.</summary>
    public KTRGameWonExpResult? expResult { get; set; }

    /// <summary>Only for deals with leaderboards.</summary>
    public KTRWinningDealLeaderboardResults? winningDealLeaderboardResults { get; set; }

    /// <summary>The player has seen the places that it has reached there.</summary>
    public bool hasViewedLeaderboards { get; set; }
}
