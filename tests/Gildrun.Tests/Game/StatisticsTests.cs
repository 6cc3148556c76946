/*
 * Checks how won and lost games turn into records: totals, bests per mode, the merge between two
 * devices, and the rows of the statistics menu. Win and Lose hand a made-up game state straight to
 * GildrunStatistics, so no stage has to run. Save writes the statistics to a store, which stands
 * for a saved game in one test and for the cloud's copy in others. xUnit makes a new instance for
 * each test, so the shared field starts out empty.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Game;

public class StatisticsTests
{
    readonly GildrunStatistics statistics = new();

    [Fact]
    public void Games_are_counted_for_all_and_for_their_mode_and_kept()
    {
        // The first win of a mode beats nothing and so is no personal best. The same goes for the
        // hard win below, though its 40 moves are fewer than the 60 before.
        Assert.False(Win(score: 500, moves: 60).newPersonalBest);
        var second = Win(score: 700, moves: 60);
        Lose();
        var hard = Win(score: 600, moves: 40, hardMode: true);

        // The second win only equals the best of 60 moves, which does not count as new.
        Assert.Equal((true, false), (second.newBestScore, second.newBestMoves));
        Assert.False(hard.newPersonalBest);
        var kept = new GildrunStatistics();
        kept.LoadMyData(Save(statistics));
        Assert.Equal((3, 1), (kept.numGamesEverWon, kept.numGamesEverLost));
        // The total takes in the moves of the lost game: 60 + 60 + 80 + 40 = 240. The loss ends a
        // streak of 2, and the hard win begins the next one at 1.
        Assert.Equal("3 1 700 40 240 1 2", Values(""));
        Assert.Equal("2 1 700 60 200 0 2", Values("_standard"));
        Assert.Equal("1 0 600 40 40 1 1", Values("_clear_all"));
        Assert.Equal(600, kept.GetRecord<KTRStatistics.AverageRecord>("avgScore")!.value);
        // 650 is below the 700 of the standard mode but above the 600 of the hard one: the best is
        // measured within the mode.
        Assert.True(Win(score: 650, hardMode: true).newBestScore);

        string Values(string mode) => string.Join(' ', ((string[])["wins", "losses", "bestScore", "bestMoves", "totalMoves", "currWinStreak", "bestWinStreak"])
            .Select(name => kept.GetRecord<KTRStatistics.SingleIntRecord>(name + mode)!.value));
    }

    [Fact]
    public void Expeditions_and_events_leave_no_records()
    {
        Assert.False(Win(score: 900, type: KTRDealBase.Type.HolidayEvent).newPersonalBest);
        Assert.False(Win(score: 900, isExpedition: true).newPersonalBest);

        Assert.Equal(1, statistics.numGamesEverWon);
        Assert.False(statistics.GetRecord<KTRStatistics.Record>("wins")!.hasValidData);
    }

    [Fact]
    public void Records_of_two_devices_add_up_until_the_player_clears_them()
    {
        Win(score: 500, moves: 60);
        var shared = Save(statistics);
        var other = new GildrunStatistics();
        other.LoadMyData(shared);
        Win(score: 900, moves: 40, by: other);
        Win(score: 100, moves: 50);

        // The second store is the state that both devices last had in common. Both have 2 wins by
        // now and share 1 of them, so 2 + 2 - 1 = 3 remain, with an average score of (500 + 900 +
        // 100) / 3 = 500.
        statistics.MergeNewDataFromCloud(Save(other), shared);

        Assert.Equal((3, "3 900 40 500"), (statistics.numGamesEverWon, Shown()));
        statistics.ResetAllRecords();
        // Taken before the next win, so that the merge finds one new game: it raises the games
        // ever won from 3 to 4, but not the cleared records.
        var merged = Save(other);
        Win(score: 800, by: other);
        statistics.MergeNewDataFromCloud(Save(other), merged);
        // The games stay counted.
        Assert.Equal((4, "0 0 0 0"), (statistics.numGamesEverWon, Shown()));
        // The other device hears of it, and begins anew as well.
        other.MergeNewDataFromCloud(Save(statistics), Save(other));
        Assert.Equal((4, 0), (other.numGamesEverWon, other.GetRecord<KTRStatistics.SingleIntRecord>("wins")!.value));

        string Shown() => string.Join(' ', ((string[])["wins", "bestScore", "bestMoves", "avgScore"])
            .Select(name => statistics.GetRecord<KTRStatistics.Record>(name)!.ValueString()));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Records_that_were_once_cleared_on_one_device_cost_the_other_none_when_the_player_signs_in(bool isClearedHere, bool isClearedThere)
    {
        var other = new GildrunStatistics();
        if (isClearedHere) statistics.ResetAllRecords();
        if (isClearedThere) other.ResetAllRecords();
        Win(score: 500);
        Win(score: 700, by: other);

        using var nothing = new KTRDictionaryStorage();
        var cloud = Save(other);
        // The empty store says that the devices have no common state yet, so a clearing on one
        // side must not take the win of the other.
        statistics.MergeNewDataFromCloud(cloud, nothing);
        other.MergeNewDataFromCloud(Save(statistics), cloud);

        foreach (var device in new[] { statistics, other }) Assert.Equal(2, device.GetRecord<KTRStatistics.SingleIntRecord>("wins")!.value);
    }

    [Fact]
    public void The_menu_shows_each_mode_with_its_share_of_won_games()
    {
        for (var i = 0; i < 3; i++) Win(score: 1500);
        Lose();

        var rows = statistics.GetEntriesForStatisticsMenu().OfType<KTRListViewEntryModelStat>().ToLookup(static row => row.ID, static row => row.stat());

        // 3 of 4 games are 75 %. The second value belongs to the mode without games, which shows a
        // bare 0 and no share.
        Assert.Equal(["3 (75.00%)", "0"], rows["GAMES_WON"]);
        Assert.Equal(["1,500", "0"], rows["BEST_SCORE"]);
    }

    static KTRDictionaryStorage Save(GildrunStatistics kept)
    {
        var store = new KTRDictionaryStorage();
        kept.SaveMyData(store);
        return store;
    }

    KTRGameWonResult Win(int score, int moves = 50, bool hardMode = false, KTRDealBase.Type type = KTRDealBase.Type.Random,
        bool isExpedition = false, GildrunStatistics? by = null)
    {
        var deal = new Deal(type);
        if (isExpedition) deal.ConvertToExpeditionDeal();
        return (by ?? statistics).UpdateGameWonStatistics(new() { currDeal = deal, movesMade = moves, hardModeCurrGame = hardMode }, score);
    }

    void Lose() => statistics.UpdateGameLostStatistics(new() { currDeal = new(KTRDealBase.Type.Random), movesMade = 80 });
}
