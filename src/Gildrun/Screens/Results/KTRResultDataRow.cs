namespace Gildrun.Screens;

/// <summary>A line of the results table. A value that made it onto the leaderboard has a rank there, others have -1.</summary>
public sealed record KTRResultDataRow(
    string title, KTRIResultsValue? leftValue, KTRIResultsValue? rightValue, int leaderboardRank = KTRResultDataRow.NoRank, bool newPersonalRecord = false)
{
    public const int NoRank = -1;
}
