namespace Gildrun.Game;

public sealed partial class GameLogic
{
    public override bool IsWaitingOnAnimationForGameWon() => gameWonPendingCardAnim.Exists();

    protected override void OnGameWon()
    {
        playfield.RemoveCardHighlighting();
        base.OnGameWon();
        SaveSoon();
    }

    protected override void HandleDataForGameWon()
    {
        base.HandleDataForGameWon();
        gameWonPendingCardAnim = null;
        stats.UpdateGameWonStatistics(logicState,
            CalcFinalScore(CalculateGameScore(), logicState.movesMade, (int)gameplayTime, (GildrunPlayfield.Layouts)logicState.currDeal!.layoutId));
    }
}
