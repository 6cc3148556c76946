/*
 * Checks the local leaderboards: which won games count as news, how boards of two devices merge,
 * and which entries are dropped when a board is cleaned. The first test goes through the manager
 * that keeps the boards, the second through the whole game with its save and merge, and the third
 * works on a single board.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using static Gildrun.Progression.KTRLocalLeaderboard;

namespace Gildrun.Tests.Progression;

public sealed class LocalLeaderboardTests
{
    [Fact]
    public void Only_a_game_that_throws_another_one_out_of_the_ten_best_is_news()
    {
        var boards = new KTRLocalLeaderboardsManager();
        boards.RegisterLeaderboard(3);
        // These ten games just fill the boards. None pushes another out, so none is news.
        for (var score = 0; score < 1000; score += 100) Assert.Empty(Win(score));

        Assert.False(boards.hasUnviewedEntries);
        // Five games, 500 to 900, are better than 450, hence rank 6, and the game with 0 drops
        // out. The 50 that follows is below the lowest left, 100.
        Assert.Equal([(6, TimeScope.Week), (6, TimeScope.Month), (6, TimeScope.AllTime)], Win(450).Select(static place => (place.rank, place.timeScope)));
        Assert.True(boards.hasUnviewedEntries);
        Assert.Empty(Win(50));

        List<KTRLocalLeaderboardResult> Win(int score) =>
            boards.UpdateLeaderboardsForGameWonResult(3, new(false, score, time: 60, moves: 50, 0, 0, false, false, false));
    }

    [Fact]
    public void The_best_games_of_two_devices_come_together_until_the_player_clears_the_records()
    {
        using var stage = new GameStage(320, 200);
        var game = GameManager.instance;
        game.localLeaderboards.RegisterLeaderboard(3);
        var best = game.localLeaderboards.GetLeaderboard(3, TimeScope.AllTime)!;
        best.OnGameWon(new(KTRDateTime.Now, score: 900));
        using var cloud = new KTRDictionaryStorage();
        game.SaveMyData(cloud);
        // Overwriting the entry after the save plays the second device: the cloud knows 900, this
        // game knows 700.
        best.entries[0] = new(KTRDateTime.Now, score: 700);

        game.MergeNewDataFromCloud(cloud, cloud);
        Assert.Equal([900, 700], best.entries.Select(static entry => entry.score));

        game.gameLogic.stats.ResetAllRecords();
        // The same cloud data still holds the 900, but a merge must not bring back what was
        // cleared.
        game.MergeNewDataFromCloud(cloud, cloud);
        Assert.Empty(best.entries);
    }

    [Theory]
    [InlineData(TimeScope.Week, 6.9, 6.9, 12)]
    [InlineData(TimeScope.Week, 1, 7, 10)]
    [InlineData(TimeScope.Month, 20, 25, 10)] // can't rise any more
    [InlineData(TimeScope.Month, 20, 5, 12)]
    [InlineData(TimeScope.AllTime, 400, 5, 10)]
    public void What_is_too_old_or_cannot_rise_any_more_leaves_the_board(TimeScope scope, double daysOfBest, double daysOfOthers, int left)
    {
        var board = new KTRLocalLeaderboard(scope);
        var now = KTRDateTime.Now;
        // The first ten have the better scores and one age, the last two the other age. An entry
        // below the ten best stays only while it could outlive one above it.
        for (var i = 0; i < 12; i++) board.OnGameWon(new(now.AddDays(-(i < 10 ? daysOfBest : daysOfOthers)), score: 900 - i));
        board.ClearExtraEntries();
        Assert.Equal(left, board.entries.Count);
    }
}
