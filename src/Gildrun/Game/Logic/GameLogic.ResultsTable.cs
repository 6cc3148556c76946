/*
 * Fills the results screen with a headline, an info line and a table that sets the player's score,
 * time and moves beside the best ones. ConfigureResultsScreen first finds out whether another
 * player is on the deal's score leaderboard. If so, the bests, ranks and headline come from the
 * leaderboards; if not, from the player's own stats for the current mode. The leaderboards are
 * read from currDeal, so it must still be the won deal.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Game;

// A won game is compared with the player's best ones, or with those of all players where they had the same deal.
public sealed partial class GameLogic
{
    readonly record struct Best(int Score, int Time, int Moves);

    void ConfigureResultsScreen(KTRGameWonResult result, KTRResultsController results)
    {
        // Null both when the win has no leaderboard results and when no other player is on the
        // score board; the info line below depends on the first alone.
        var places = GetPlacesAmongOthers(result);
        var headline = places is null ? "" : GetLeaderboardRankMessage(places);
        var info = result.winningDealLeaderboardResults is null ? "" : NameOf(currDeal!);
        var message = KTRLocalization.Get(GetGameWonMessage(result));
        // The win message takes the first free line: the headline for a personal best, else the
        // info line. If a rank and the deal's name fill both, it is dropped. A plain win without
        // leaderboard results leaves the headline empty and puts YOU_WON in the info line.
        if (headline == "" && result.newPersonalBest) headline = message;
        else if (info == "") info = message;
        results.SetSubHeaderText(headline);
        results.SetInfoText(info);

        var best = places is null ? new(stats.GetBestScoreForCurrentMode(), stats.GetBestTimeForCurrentMode(), stats.GetBestMovesForCurrentMode())
            : BestOfAllPlayers(result);
        // Whoever had a place at the first try is told that, and not three others.
        var ranked = places is { newBestFirstPlay: false } ? places : null;
        results.InsertTableEntries(new(KTRLocalization.Get(LocKey.KTR.YOU), KTRLocalization.Get(places is null ? LocKey.KTR.YOUR_BEST : LocKey.KTR.BEST),
        [
            Row(LocKey.KTR.SCORE, result.score, best.Score, result.newBestScore, ranked?.bestScoreRank, static score => score.ToDelimitedString()),
            Row(LocKey.KTR.TIME, result.time, best.Time, result.newBestTime, ranked?.bestTimeRank, KTRUtil.GetUserFriendlyTimeString),
            Row(LocKey.KTR.MOVES, result.moves, best.Moves, result.newBestMoves, ranked?.bestMovesRank, static moves => moves.ToDelimitedString()),
        ]));
    }

    /// <summary>
    /// The player's value is tweened and cut to a whole number at each step, while the best one
    /// stands still. A missing rank becomes NoRank.
    /// </summary>
    static KTRResultDataRow Row(LocKey.KTR title, int value, int best, bool isNewBest, int? rank, Func<int, string> write) => new(
        KTRLocalization.Get(title), new KTRResultsTweenedValue(value, number => write((int)number)), new KTRResultsStaticValue(write(best)),
        rank ?? KTRResultDataRow.NoRank, isNewBest);

    /// <summary>Each value may be another player's.</summary>
    Best BestOfAllPlayers(KTRGameWonResult result)
    {
        // Score and moves come from the first entry, so those boards must be sorted best first.
        // Time is searched through the score entries: with times of 95, 80 and 120 it is 80,
        // whoever holds it. The nullable cast makes Min give null on an empty list instead of
        // throwing, and the player's own value then stands in.
        var (byScore, byMoves) = (currDeal!.scoreLeaderboard.entries, currDeal.movesLeaderboard.entries);
        return new(byScore.FirstOrDefault()?.score ?? result.score, byScore.Min(static entry => (int?)entry.time) ?? result.time,
            byMoves.FirstOrDefault()?.moves ?? result.moves);
    }

    /// <summary>A player who is alone on the boards is not told that they are the first.</summary>
    KTRWinningDealLeaderboardResults? GetPlacesAmongOthers(KTRGameWonResult result) =>
        currDeal!.scoreLeaderboard.entries.Exists(IsOfAnotherPlayer) ? result.winningDealLeaderboardResults : null;

    /// <summary>
    /// Compares names only, so an entry under any of the player's aliases counts as their own.
    /// </summary>
    static bool IsOfAnotherPlayer(KTRWinDealLeaderboardEntry entry) => !GameManager.instance.nicknameManager.GetPlayerAliases().Contains(entry.name);

    static string NameOf(Deal deal) => deal.type == KTRDealBase.Type.Daily
        ? KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_DATE, KTRUtil.GetCultureAppropriateDateTimeString(deal.date))
        : KTRLocalization.Get(LocKey.KTR.DEAL_NUMBER, deal.gameId);

    string GetLeaderboardRankMessage(KTRWinningDealLeaderboardResults places)
    {
        if (places.newBestFirstPlay) return KTRLocalization.Get(LocKey.KTR.TOP_NUM_FIRST_PLAY, currDeal!.firstPlayLeaderboard.numSlots);

        var (score, moves) = (currDeal!.scoreLeaderboard.numSlots, currDeal.movesLeaderboard.numSlots);
        // With places on both boards the larger size is named, as it holds for both: 10 slots for
        // score and 25 for moves give 25. The empty text leaves the headline free for a personal
        // best.
        return (places.newBestScore, places.newBestMoves) switch
        {
            (true, true) => KTRLocalization.Get(LocKey.KTR.TOP_NUM_SCORE_AND_MOVES, Math.Max(score, moves)),
            (true, false) => KTRLocalization.Get(LocKey.KTR.TOP_NUM_SCORE, score),
            (false, true) => KTRLocalization.Get(LocKey.KTR.TOP_NUM_MOVES, moves),
            (false, false) => "",
        };
    }

    static LocKey.KTR GetGameWonMessage(KTRGameWonResult result) => (result.newBestScore, result.newBestTime, result.newBestMoves) switch
    {
        (false, false, false) => LocKey.KTR.YOU_WON,
        (false, false, true) => LocKey.KTR.CONGRATS_NEW_BEST_MOVES,
        (false, true, false) => LocKey.KTR.CONGRATS_NEW_BEST_TIME,
        (false, true, true) => LocKey.KTR.CONGRATS_NEW_BEST_TIME_MOVES,
        (true, false, false) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE,
        (true, false, true) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE_MOVES,
        (true, true, false) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE_TIME,
        (true, true, true) => LocKey.KTR.CONGRATS_NEW_BEST,
    };
}
