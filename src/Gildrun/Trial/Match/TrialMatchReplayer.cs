/*
 * Plays a match against a recorded game. When the countdown ends, the recorded deck is decoded and
 * dealt to the player, and the dealt rows are copied into a ghost table. From then on the
 * opponent's recorded moves run on that table, out of sight of the player's cards, while each move
 * of the player refreshes a stored score. The overridden getters hand both scores to the base
 * class, so each must be up to date before a base method is called. The results screen reads the
 * same two values.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Whoever has more points wins: those on the table, and with its last card those for few moves and little time.</summary>
sealed class TrialMatchReplayer : KTRMultiplayerBarGhostMatchReplayer
{
    const float MatchLength = 300;

    GhostTable ghostTable = new(GildrunPlayfield.Layouts.Gildrun, []);
    int playersScore;

    /// <summary>
    /// The score is stored before the base method runs, because GetPlayersScore gives out only the
    /// stored value and would otherwise lag one move behind.
    /// </summary>
    public override void HandlePlayerMove()
    {
        playersScore = gameLogic.CalculateGameScore();
        if (gameLogic.HasGildrunDealBeenWon())
        {
            // Only a won deal gets the final score, which also depends on moves and time. The cast
            // drops fractions, so 83.9 counts as 83. The header is then set again to show this
            // higher sum's text.
            playersScore = GameLogic.CalcFinalScore(playersScore, gameLogic.logicState.movesMade, (int)matchTime, (GildrunPlayfield.Layouts)gameLogic.currDeal!.layoutId);
            Hud.inGameHeader.SetScoreText(playersScore.ToDelimitedString());
        }
        base.HandlePlayerMove();
    }

    protected override float GetMultiplayerMatchDuration() => MatchLength;
    protected override int GetPlayersScore() => playersScore;
    protected override int GetOpponentsScore() => ghostTable.Score;
    protected override int GetMaxScore() => ghostTable.FullScore;

    /// <summary>
    /// A tie counts as leading: 40 against 40 gives gold whichever side asks.
    /// </summary>
    protected override Color GetBarColorForScore(int score, int otherScore) => score >= otherScore ? Style.Gold : Style.DisabledPaleInk;

    protected override Sprite? GetAvatarForPlayer() => Resources.Load<Sprite>("Images/People/p01");
    protected override Sprite? GetAvatarForOpponent() => Resources.Load<Sprite>("Images/People/p13");

    protected override void DoDealNextMatch()
    {
        // An empty table stands in until the next countdown ends, so that neither score of the
        // last match is carried over.
        ghostTable = new(GildrunPlayfield.Layouts.Gildrun, []);
        playersScore = 0;
        base.DoDealNextMatch();
    }

    protected override void OnCountDownComplete()
    {
        // Options that name no defined layout give Gildrun.
        var layout = TrialDeal.FindLayout(ghostMatch.gameOptions) ?? GildrunPlayfield.Layouts.Gildrun;
        var deal = new Deal(KTRDealBase.Type.Multi, (int)layout);
        deal.LoadEncodedDealOrder(ghostMatch.deckString);
        // A deck that cannot be dealt ends here, before the base method and the deal, so no match
        // begins and the message is given Quit as its way out.
        if (!deal.IsValidDeal())
        {
            DisplayDisconnectedMessage(Quit);
            return;
        }
        base.OnCountDownComplete();
        gameLogic.DealGame(deal, isReplay: false);
        // This must follow DealGame, since it reads the rows from the playfield. The stack indices
        // are copied into arrays, so the player's later moves leave the ghost's cards as they were
        // dealt.
        ghostTable = new(layout, [.. gameLogic.playfield.tableauRows.Select(static row => row.Select(static place => place.stackIndex).ToArray())]);
    }

    protected override void HandleOpponentMove(KTRMoveData move)
    {
        // Played first, so that the base method finds the opponent's new score.
        ghostTable.Play(move);
        base.HandleOpponentMove(move);
    }

    protected override void ShowResultsScreen()
    {
        var state = GetPlayerState();
        // A state that is neither winning nor losing passes false twice.
        multiplayerBar.FireParticles(state == KTRMultiplayerPlayerState.PlayerWinning, state == KTRMultiplayerPlayerState.PlayerLosing);
        var results = Hud.ShowResultsUI();
        results.SetSubHeaderText(KTRLocalization.Get(state == KTRMultiplayerPlayerState.PlayerWinning ? LocKey.KTR.YOU_WON : LocKey.KTR.MULTIPLAYER_DISCONNECTED_TITLE));
        if (state == KTRMultiplayerPlayerState.PlayerLosing) results.ForEachLayout(static results => results.resultIcon.Sprite = Resources.Load<Sprite>("Images/Interface/pictures/no-pairs"));
        results.InsertTableEntries(new(GetNicknameForPlayer(), GetNicknameForOpponent(),
        [
            new(KTRLocalization.Get(LocKey.KTR.SCORE), new KTRResultsStaticValue(playersScore.ToDelimitedString()), new KTRResultsStaticValue(ghostTable.Score.ToDelimitedString())),
        ]));
        results.SetupButtonOne(LocKey.KTR.MENU, () =>
        {
            Hud.DismissResultsUI();
            Quit();
        });
        results.SetupButtonTwo(LocKey.KTR.PLAY_MENU_REPLAY, () =>
        {
            Hud.DismissResultsUI();
            OnRematchRequested();
        });
    }

    /// <summary>
    /// Shared by the menu button and by a deck that could not be dealt. The match is ended before
    /// the menu appears.
    /// </summary>
    void Quit()
    {
        OnMultiplayerEnd();
        Hud.ShowPlayMenu();
    }
}
