using static Gildrun.CardGame.KTRWinDealLeaderboard;

namespace Gildrun.CardGame;

/// <summary>A deal as a server has sent it.</summary>
public sealed class KTRWinDealParserResult
{
    public int gameId = -1;

    /// <summary>The order of the cards in the code of deals.</summary>
    public string deck = "";
    public int layout;
    public string solution = "";
    public KTRWinDealLeaderboard scoreLeaderboard = new(LeaderboardType.BestScore);
    public KTRWinDealLeaderboard movesLeaderboard = new(LeaderboardType.BestMoves);
    public KTRWinDealLeaderboard firstPlayLeaderboard = new(LeaderboardType.FirstPlay);

    /// <summary>What else came with it.</summary>
    public Dictionary<string, string> extraKeyValues = [];
}
