using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Screens;

public sealed class ResultsTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    public ResultsTests()
    {
        stage.FinishDeal();
        Logic.ShowCongrats(new(wasReplay: false, score: 1234, time: 65, moves: 51, undosUsed: 0, hintsUsed: 0,
            newBestScore: true, newBestTime: false, newBestMoves: false));
    }

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_table_counts_up_marks_a_record_and_leads_to_the_next_deal()
    {
        var results = UIManager.instance.GetShowingUI<KTRResultsController>()!.currentlyDisplayedElement;
        Assert.Equal(["0", "0:00", "0"], results.resultRows.Select(static row => row.leftColumnValue.Text));

        stage.RunFor(2.5f);

        Assert.Equal("Your best score yet", results.subHeaderLabel.Text);
        Assert.Equal(["1,234", "1:05", "51"], results.resultRows.Select(static row => row.leftColumnValue.Text));
        Assert.Equal([true, false, false], results.resultRows.Select(static row => row.personalRecordStar.Object.Active));
        var deal = Logic.currDeal;
        results.buttonTwo.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.NotSame(deal, Logic.currDeal);
        Assert.Equal("NextDeal", Logic.currDeal!.dealEntryPoint);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void Escape_leads_to_the_play_menu()
    {
        stage.RunFor(0.5f);
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);

        Assert.IsType<KTRPlayMenuController>(UIManager.instance.GetTopmostUI());
    }
}
