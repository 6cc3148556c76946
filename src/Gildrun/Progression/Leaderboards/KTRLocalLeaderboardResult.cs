namespace Gildrun.Progression;

/// <summary>A place among the player's own best games, from 1 on.</summary>
public sealed record KTRLocalLeaderboardResult(int rank, int leaderboardType, KTRLocalLeaderboard.TimeScope timeScope);
