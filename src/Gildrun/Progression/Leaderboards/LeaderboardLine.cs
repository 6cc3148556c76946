namespace Gildrun.Progression;

/// <summary>What a leaderboard says of one result.</summary>
public readonly record struct LeaderboardLine(string Name, string Value, bool IsHighlighted);
