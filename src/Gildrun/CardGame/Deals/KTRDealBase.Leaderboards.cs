using Gildrun.Core;
using static Gildrun.CardGame.KTRWinDealLeaderboard;

namespace Gildrun.CardGame;

// Deals from a server come with the results of all who have played them.
public abstract partial class KTRDealBase
{
    const string NUM_SLOTS_PARSED_KEY = "maxNumberOfScores";
    const int DEFAULT_WINNING_LEADERBOARD_SLOTS = 10;
    const int DEFAULT_DAILY_LEADERBOARD_SLOT = 25;

    public bool numLeaderboardSlotsDefinedByServer { get; private set; }
    public KTRWinDealLeaderboard scoreLeaderboard { get; private set; } = new(LeaderboardType.BestScore);
    public KTRWinDealLeaderboard movesLeaderboard { get; private set; } = new(LeaderboardType.BestMoves);

    /// <summary>Of those who have won at their first try.</summary>
    public KTRWinDealLeaderboard firstPlayLeaderboard { get; private set; } = new(LeaderboardType.FirstPlay);

    /// <summary>The type must be set before: it decides how long the leaderboards are.</summary>
    public void LoadParsedWinDeal(KTRWinDealParserResult parsed)
    {
        if (type == Type.Invalid)
        {
            KTRLogger.LogError("KTRDealBase.LoadParsedWinDeal : Error - you must set the deal type prior to calling this method");
            return;
        }
        LoadEncodedDealOrder(parsed.deck);
        gameId = parsed.gameId;
        solution = parsed.solution;
        (scoreLeaderboard, movesLeaderboard, firstPlayLeaderboard) = (parsed.scoreLeaderboard, parsed.movesLeaderboard, parsed.firstPlayLeaderboard);
        numLeaderboardSlotsDefinedByServer = parsed.extraKeyValues.TryGetValue(NUM_SLOTS_PARSED_KEY, out var slots);
        SetNumLeaderboardSlots(numLeaderboardSlotsDefinedByServer ? slots.ToInt32(0)
            : type == Type.Daily ? DEFAULT_DAILY_LEADERBOARD_SLOT : DEFAULT_WINNING_LEADERBOARD_SLOTS);
    }

    public void SetNumLeaderboardSlots(int numSlots) =>
        scoreLeaderboard.numSlots = movesLeaderboard.numSlots = firstPlayLeaderboard.numSlots = numSlots;

    /// <summary>Enters a won game under the player's name, and tells which places it has reached.</summary>
    public KTRWinningDealLeaderboardResults UpdateLeaderboards(KTRGameWonResult result, IReadOnlyList<string> playerAliases)
    {
        var scoreRank = scoreLeaderboard.UpdateWithResults(result, playerAliases);
        var timeRank = scoreLeaderboard.GetTimeRank(playerAliases);
        return new(scoreRank, timeRank > scoreLeaderboard.numSlots ? INVALID_RANK : timeRank,
            movesLeaderboard.UpdateWithResults(result, playerAliases),
            result.wasReplay ? INVALID_RANK : firstPlayLeaderboard.UpdateWithResults(result, playerAliases));
    }

    /// <summary>For a player who has taken another name.</summary>
    public void RenameOnLeaderboards(string oldName, string newName)
    {
        foreach (var board in (KTRWinDealLeaderboard[])[scoreLeaderboard, movesLeaderboard, firstPlayLeaderboard])
            board.entries.Find(entry => entry.name == oldName)?.UpdateName(newName);
    }
}
