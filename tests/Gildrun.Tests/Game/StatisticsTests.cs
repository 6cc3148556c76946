using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public class StatisticsTests
{
    readonly GildrunStatistics statistics = new();

    [Fact]
    public void Games_are_counted_for_all_and_for_their_mode_and_kept()
    {
        Assert.True(Win(score: 500, moves: 60).newPersonalBest);
        var second = Win(score: 700, moves: 60);
        Lose();
        var hard = Win(score: 600, moves: 40, hardMode: true);

        Assert.Equal((true, false), (second.newBestScore, second.newBestMoves));
        Assert.True(hard.newBestScore);
        var store = new KTRDictionaryStorage();
        statistics.SaveMyData(store);
        var kept = new GildrunStatistics();
        kept.LoadMyData(store);
        Assert.Equal((3, 1), (kept.numGamesEverWon, kept.numGamesEverLost));
        Assert.Equal("3 1 700 40 240 1 2", Values(""));
        Assert.Equal("2 1 700 60 200 0 2", Values("_standard"));
        Assert.Equal("1 0 600 40 40 1 1", Values("_clear_all"));
        Assert.Equal(600, kept.GetRecord<KTRStatistics.AverageRecord>("avgScore")!.value);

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

    KTRGameWonResult Win(int score, int moves = 50, bool hardMode = false, KTRDealBase.Type type = KTRDealBase.Type.Random, bool isExpedition = false)
    {
        var deal = new Deal(type);
        if (isExpedition) deal.ConvertToExpeditionDeal();
        return statistics.UpdateGameWonStatistics(new() { currDeal = deal, movesMade = moves, hardModeCurrGame = hardMode }, score);
    }

    void Lose() => statistics.UpdateGameLostStatistics(new() { currDeal = new(KTRDealBase.Type.Random), movesMade = 80 });
}
