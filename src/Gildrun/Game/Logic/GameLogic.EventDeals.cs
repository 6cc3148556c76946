using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Screens;

namespace Gildrun.Game;

// The deals of events are levels, most of them with a task. They begin anew as often as the player likes.
public sealed partial class GameLogic
{
    bool sparklesWithNextMatch;

    /// <summary>Deals the level that comes next, or the present one again.</summary>
    public void DealLevel(Journey journey)
    {
        CountWonLevel();
        if (!journey.IsOpen) return;

        journey.OnEventGameDealt();
        journey.AssignNextDealObjective();
        if (journey.CreateDeal() is not { } deal) return;

        DealGame(deal, isReplay: currDeal is { } current && current.type == deal.type && current.randomSeed == deal.randomSeed);
    }

    /// <summary>For a player whose event has ended meanwhile.</summary>
    public void DealSameCardsWithoutEvent()
    {
        if (currDeal is { } deal) DealGame(Deal.CreateRandomDeal(deal.layoutId, deal.randomSeed), isReplay: true);
        else DealNewRandomGame();
    }

    public override void DealReplay()
    {
        // Without an opponent the deal of a match is one like any other.
        if (currDeal is { type: KTRDealBase.Type.Multi } match) match.ChangeDealType(KTRDealBase.Type.Random);
        if (Journey.Of(currDeal) is { } journey) journey.DealAgain();
        else base.DealReplay();
    }

    public override void LoseGame()
    {
        var journey = Journey.Current;
        base.LoseGame();
        if (IsGameInProgress()) return;

        playfield.ClearRest(keepsStock: false);
        KTRTimerManager.instance.StartCountdownTimer(GildrunPlayfield.RestLeavingTime, _ =>
        {
            // The player may have chosen another deal meanwhile.
            if (IsGameInProgress()) return;

            ClearTable();
            if (Hud.GetTopmostUI() is null) journey?.ShowEventFailedPopup();
        });
    }

    public override bool CanCardsBeTouchedRightNow() => base.CanCardsBeTouchedRightNow()
        && !Hud.inGameHeader.IsObjectiveHeaderAnimationPlaying() && multiplayerReplayer?.CanCardsBeTouchedRightNow() is not false;

    protected override void PlayVictorySound()
    {
        // The coins for unused cards come first.
        if (IsExpeditionDeal()) return;
        if (Journey.Of(currDeal) is { } journey) journey.PlayObjectiveVictorySound();
        else base.PlayVictorySound();
    }

    protected override void ShowOutOfMovesMessage()
    {
        if (IsTaskInPlay) Journey.Current!.ShowEventSoftFailPopup("TryAgain_NoMoreMove");
        else base.ShowOutOfMovesMessage();
    }

    /// <summary>From the first card of a level until the player has read what to do.</summary>
    public bool IsTaskComing => IsTaskInPlay && gameState == State.Dealing || Hud.inGameHeader.IsObjectiveHeaderAnimationPlaying();

    /// <summary>Forgets the present deal. Nothing lies on the table then.</summary>
    public void ClearCurrDeal()
    {
        logicState.ResetState();
        // Its cards may still be on their way.
        FinishDealAnimationImmediately();
        ClearTable();
    }

    /// <summary>Bursts of suits show that the pair which leaves now counts for the task.</summary>
    public void SparkleWithNextMatch() => sparklesWithNextMatch = true;

    void Sparkle(Removal match)
    {
        sparklesWithNextMatch = false;
        PlayMatchParticles(match.CardA, match.CardB);
    }

    bool IsTaskInPlay => Journey.Current is { } journey && journey.ShouldEvaluateDealObjective();

    /// <summary>The figures of the game, the task of its deal, or the coins of the expedition.</summary>
    void ShowDealBasedHeaderContent()
    {
        var journey = Journey.Current;
        Hud.inGameHeader.SetHeaderContentMode(IsExpeditionDeal() ? KTRHeaderController.HeaderContentMode.Expedition
            : journey?.Goal is null ? KTRHeaderController.HeaderContentMode.Stats : KTRHeaderController.HeaderContentMode.Objective);
        journey?.InitializeUIForCurrentDealObjective();
        Hud.inGameHeader.UpdateStreakMeter();
        UpdateHeaderButtonsVisibility();
        Hud.AttemptToShowDealNumberLabel();
    }

    /// <summary>A card of the stock may bring the last thing that a task wants.</summary>
    void CheckWhetherDrawWins()
    {
        if (!IsTaskInPlay || IsWaitingOnAnimationForGameWon() || WasteA.GetTopCard() is not { } drawn || !HasGameBeenWon()) return;

        WaitForLastCard(drawn);
        KTRTimerManager.instance.StartCountdownTimer(Journey.Current!.GetObjectiveWinningSequenceDelay(), _ =>
        {
            if (gameWonPendingCardAnim == drawn) OnGameWon();
        });
    }

    // What is won but for the flight of its last card counts for its own level, not for the next one.
    internal void CountWonLevel()
    {
        if (IsWaitingOnAnimationForGameWon()) OnGameWon();
    }

    static void JudgeTask() => Journey.Current?.EvaluateDealObjective();

    void ClearTable()
    {
        hintManager.ClearHintsAndGlows();
        KTRTouchInputManager.instance.CancelTouchingCardGroup();
        playfield.ClearAllStacks();
        SetUIForNoGameInProgress();
        UpdateClusterElements();
        Hud.ShowHUD(true);
    }
}
