/*
 * Plays matches against a ghost, a recorded earlier game whose moves are replayed beside the
 * player's. A GameStage runs the whole game offscreen, and DealWinnable gives steps that the tests
 * feed back through Play. One test compares the ghost's scores with the real ones, one follows a
 * match from request to result, and one sends broken answers. A match needs a player ID, so those
 * two call TakeName before they request one.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Screens;
using Gildrun.Trial;
using Gildrun.Ui;

namespace Gildrun.Tests.Online;

public sealed class MatchTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the UIManager is there when the
    /// constructor dismisses its views.
    /// </summary>
    readonly GameStage stage = new(320, 200, "--show", "match");

    // The player is asked for a name at the start.
    public MatchTests() => UIManager.instance.DismissAllViewsImmediately();

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_bare_table_of_a_ghost_counts_like_the_real_one()
    {
        var scores = new List<int>();
        foreach (var step in stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun))
        {
            stage.Play(step);
            // The winning move is left out of the scores, which is why the ghost's moves are cut
            // to scores.Count below.
            if (Logic.HasGildrunDealBeenWon()) break;

            scores.Add(Logic.CalculateGameScore());
            // Whoever takes a move back has made two more by then.
            if (scores.Count % 7 != 0) continue;

            // After 7, 14, 21 and so on scores, the last move is undone and played again. Both add
            // a score, so 7 becomes 9, and the ghost has to go through the undo as well.
            Logic.PerformUndo();
            scores.Add(Logic.CalculateGameScore());
            stage.Play(step);
            scores.Add(Logic.CalculateGameScore());
        }
        // The ghost's table gets no cards, just the stack indices of each tableau row. The score
        // must follow from the moves alone.
        var table = new GhostTable(GildrunPlayfield.Layouts.Gildrun, [.. Logic.playfield.tableauRows.Select(static row => row.Select(static place => place.stackIndex).ToArray())]);
        Assert.Equal(scores, Logic.GetGhostMatchFromCurrentGame()!.opponentMoves.Take(scores.Count).Select(move =>
        {
            table.Play(move);
            return table.Score;
        }));
    }

    [Fact]
    public void A_match_goes_on_while_the_window_is_away_and_counts_for_itself_alone()
    {
        TakeName();
        var steps = stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun);
        // Ten moves, with time running between them, give the ghost a score to reach and moments
        // at which to reach it.
        foreach (var step in steps[..10])
        {
            stage.Play(step);
            stage.RunFor(1);
        }
        var (deck, reached) = (Logic.currDeal!.GetEncodedDealOrder(), Logic.CalculateGameScore());
        Logic.LoseGame();
        // Taken after the loss, so that the comparison at the end covers the match and nothing
        // before it.
        var before = (Logic.stats.numGamesEverStarted, Logic.stats.numGamesEverWon, Logic.stats.numGamesEverLost);

        Logic.RequestMultiplayerMatch();
        stage.RunUntil(static () => UIManager.instance.IsShowingUI<KTRCountdownView>());
        // Whoever doesn't wait for its end gets the cards at once.
        UIManager.instance.DismissAllViewsImmediately();
        Assert.True(Logic.IsGameInProgress());
        stage.FinishDeal();
        // The match deals the very deck of the lost game. That is why the same steps can win it
        // further down.
        Assert.Equal((KTRDealBase.Type.Multi, deck), (Logic.currDeal!.type, Logic.currDeal.GetEncodedDealOrder()));
        var bar = UIManager.instance.ShowMultiplayerBar().currentlyDisplayedElement;
        Assert.Equal("0", bar.rightPlayerBar.scoreLabel.Text);
        GameManager.instance.OnPause(true);
        // Time passes without a single frame. The one frame after the pause must bring the rival
        // from 0 to the score of all ten moves and the clock to 4:00.
        stage.Host.Advance(60);
        GameManager.instance.OnPause(false);
        stage.RunFrame();
        Assert.Equal(reached.ToString("N0", null), bar.rightPlayerBar.scoreLabel.Text);
        Assert.Equal("4:00", UIManager.instance.inGameHeader.currentlyDisplayedElement.timeLabel.Text);

        foreach (var step in steps) stage.Play(step);
        stage.RunUntil(static () => UIManager.instance.IsShowingUI<KTRResultsController>());
        Assert.Equal(before, (Logic.stats.numGamesEverStarted, Logic.stats.numGamesEverWon, Logic.stats.numGamesEverLost));

        // Whoever plays the same cards without the ghost has a game like any other.
        Logic.DealReplay();
        stage.RunFor(3);
        Assert.Equal((false, KTRDealBase.Type.Random), (Logic.IsPlayingMultiplayerMatch(), Logic.currDeal.type));
        Assert.True(Logic.CanCardsBeTouchedRightNow());
    }

    /// <summary>
    /// The answers are no JSON at all, a match with an empty move, and a deck that names the same
    /// card twice.
    /// </summary>
    [Theory]
    [InlineData("ERROR 7")]
    [InlineData("{\"matches\": [{\"opponentMiniMoves\": [null]}]}")]
    [InlineData("{\"matches\": [{\"deckString\": \"A1 A1\"}]}")]
    public void Play_goes_on_when_a_server_sends_no_match(string answer)
    {
        TakeName();
        stage.FinishDeal();
        // The name is settled before this answer is put in place, so TakeName doesn't run into it.
        InnerServers.Open(new Uri(MatchServer.Address).Host, _ => answer);
        Logic.RequestMultiplayerMatch();
        stage.RunUntil(static () => UIManager.instance.GetTopmostUI() is KTRMessageBoxController);
        UIManager.instance.GetTopmostUI()!.HandleBackButtonPressed();
        stage.RunFor(1);
        // With the old game, unless it has made room for a match that can't be dealt.
        Assert.True(Logic.CanCardsBeTouchedRightNow() || UIManager.instance.IsShowingUI<KTRPlayMenuController>());
        Assert.False(Logic.IsPlayingMultiplayerMatch());
    }

    /// <summary>
    /// The update ends some frames later and its callback is ignored; a valid player ID is the sign
    /// that it went through.
    /// </summary>
    void TakeName()
    {
        GameManager.instance.nicknameManager.AttemptNicknameUpdate("Ada", static _ => { });
        stage.RunUntil(static () => KTRPlayerIDManager.instance.HasValidPlayerID());
    }
}
