using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Events;
using Gildrun.Screens;
using Gildrun.Services;
using static Gildrun.Ui.Kit.ImageBanks;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    int prevGameplayTimerSeconds = -1;

    public override void HandleScreenSizeChanged()
    {
        // A crown finds its place in any window.
        if (winningSequencesQueue.currWinningSequence is not KTRDailyChallengeVictoryAnimationSequence) CancelWinningAnimations();
        playfield.UpdatePlayfield();
        LoadForLayout();
        // Cards that have not set out yet begin from the new lower edge; those on their way arrive at once.
        if (cardsWaitingToAnimate) playfield.PrepareCardsForDeal();
        else if (gameState == State.Dealing) HandleDealFinished();
        else playfield.PositionAllCards();
        if (IsWaitingOnAnimationForGameWon()) OnGameWon();
        hintManager.UpdateHintCardDimensions();
        rowClearEffects.UpdateParticlePositions(playfield.positioner.cardScale);
    }

    protected override void UpdateGameTimeLabel(bool forceUpdate)
    {
        var seconds = multiplayerReplayer is { } match ? (int)MathF.Ceiling(match.GetTimeLeft()) : (int)gameplayTime;
        if (!forceUpdate && seconds == prevGameplayTimerSeconds) return;

        prevGameplayTimerSeconds = seconds;
        Hud.inGameHeader.SetTimeText($"{seconds / 60}:{seconds % 60:00}");
    }

    protected override void PrepareUIForNewDeal()
    {
        ShowScoreAndMoves(0, 0);
        ShowDealBasedHeaderContent();
        Hud.inGameHeader.PrepareForObjectiveIntroAnimation();
        DisableMoves();
        Hud.toolBar.SetupToolbarForGame(IsExpeditionDeal());
        Hud.message.End();
        Hud.StopPlayButtonGlow();
    }

    static UIManager Hud => UIManager.instance;

    void UpdateHeaderButtonsVisibility() => Hud.inGameHeader.SetDealTypeButton(currDeal?.type switch
    {
        KTRDealBase.Type.Daily => WinningDealImages.Daily,
        KTRDealBase.Type.Winning => WinningDealImages.Winning,
        _ => null,
    });

    void UpdateScoreAndMoves()
    {
        ShowScoreAndMoves(CalculateGameScore(), logicState.movesMade);
        multiplayerReplayer?.HandlePlayerMove();
    }

    static void ShowScoreAndMoves(int score, int moves)
    {
        Hud.inGameHeader.SetScoreText(score.ToDelimitedString());
        Hud.inGameHeader.SetMovesText(moves.ToDelimitedString());
    }

    void SetUndoButtonInteraction() => SetUndoButtonInteraction(IsGameInProgress() && HasMoveToUndo());

    static void SetUndoButtonInteraction(bool isUndoButtonActive) => Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.Undo, isUndoButtonActive);
    static void SetHintButtonInteraction(bool isHintButtonActive) => Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.Hint, isHintButtonActive);

    static void DisableMoves()
    {
        Hud.drawButton.SetDrawButtonInteraction(false);
        SetUndoButtonInteraction(false);
        SetHintButtonInteraction(false);
        Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.WildCard, false);
    }

    /// <summary>There is nothing left to do but to play another deal.</summary>
    static void SetEndGameToolBarState()
    {
        DisableMoves();
        Hud.SetDrawButtonActive(false);
        Hud.StartPlayButtonGlow();
    }

    void SetUIForNoGameInProgress()
    {
        SetEndGameToolBarState();
        ShowDealBasedHeaderContent();
        ShowScoreAndMoves(0, 0);
        UpdateGameTimeLabel(true);
    }

    /// <summary>Shows whether the stock can be drawn from, or may begin anew.</summary>
    void UpdateClusterElements()
    {
        var runsLeft = logicState.stockPileRunsAllowed - logicState.stockPileRunsMade - 1;
        // What the last move leaves of the stock flies away with the pair.
        var isOver = !IsGameInProgress() || IsWaitingOnAnimationForGameWon();
        // While cards are dealt, they are still on their way to the piles. After the game nobody goes through them again.
        var isUnused = gameState == State.Dealing || isOver || WasteA.IsEmpty && WasteB.IsEmpty || IsExpeditionDeal();
        // Another limit than that of the stock, and it stands above.
        var isTask = Journey.Current?.Goal is { CountsStockRuns: true };
        playfield.runsLabel.Text = isUnused || isTask || runsLeft < 1 ? "" : runsLeft.ToString();
        playfield.ChangeWasteASpotBGGraphic(
            isUnused ? GildrunPlayfield.StackBackgroundType.Empty
            : runsLeft < 1 && !isTask ? GildrunPlayfield.StackBackgroundType.X
            : GildrunPlayfield.StackBackgroundType.Reshuffle);
        Hud.SetDrawButtonActive(!isOver && !IsGameBeingReplayed() && !IsRecycleToBePaid && !HasNoPiles);
        Hud.drawButton.SetDrawButtonInteraction(CanDrawCard() || AreStockPileRunsAvailable() && !WasteB.IsEmpty);
        Hud.drawButton.SetDrawOrRecycle(CanRefreshStock());
        Hud.drawButton.SetRefillsLeft(IsExpeditionDeal() || isTask ? null : runsLeft);
        Hud.expeditionTable.Refresh();
    }
}
