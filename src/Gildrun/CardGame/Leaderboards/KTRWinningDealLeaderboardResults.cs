/*
 * Carries the ranks of one won game and derives from them whether, and on how many lists, it was
 * placed. The ranks are fixed at construction, and the flags are worked out anew at each read.
 */
namespace Gildrun.CardGame;

/// <summary>The places that a won game has reached, from 1 on; -1 for none.</summary>
public sealed class KTRWinningDealLeaderboardResults(int bestScoreRank, int bestTimeRank, int bestMovesRank, int firstPlayRank)
{
    public int bestScoreRank { get; } = bestScoreRank;

    /// <summary>Among the best scores.</summary>
    public int bestTimeRank { get; } = bestScoreRank == KTRWinDealLeaderboard.INVALID_RANK ? KTRWinDealLeaderboard.INVALID_RANK : bestTimeRank;
    public int bestMovesRank { get; } = bestMovesRank;
    public int firstPlayRank { get; } = firstPlayRank;

    /// <summary>
    /// True for any rank but INVALID_RANK, so a seventh place counts as much as a first.
    /// </summary>
    public bool newBestScore => bestScoreRank != KTRWinDealLeaderboard.INVALID_RANK;
    public bool newBestMoves => bestMovesRank != KTRWinDealLeaderboard.INVALID_RANK;
    public bool newBestFirstPlay => firstPlayRank != KTRWinDealLeaderboard.INVALID_RANK;
    public bool newBestOnLeaderboards => numRankedLeaderboards > 0;
    /// <summary>
    /// Runs from 0 to 3, and the time rank adds nothing: score 3, time 1 and no other rank give 1.
    /// </summary>
    public int numRankedLeaderboards => (newBestScore ? 1 : 0) + (newBestMoves ? 1 : 0) + (newBestFirstPlay ? 1 : 0);
}
