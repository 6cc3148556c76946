using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    GameState? savedGameState;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        stats.SaveMyData(writer);
        winningAnimations.SaveMyData(writer);
        KeepProgress(new(writer));
        // A game that is only shown is not kept, nor one that goes on without the player.
        if (playerLogicState.gameInProgress && !IsPlayingMultiplayerMatch()) SaveTable(writer);
    }

    /// <summary>The game on the table, and nothing else.</summary>
    public void SaveGame(KTRIStorageWriter writer)
    {
        writer.SaveMyDataWithPrefix(currDeal!, CURR_DEAL_PREFIX_KEY);
        SaveTable(writer);
    }

    void SaveTable(KTRIStorageWriter writer)
    {
        GameState.GenerateFromCurrGame(playfield, logicState).SaveMyData(writer);
        logicState.SaveMyData(writer);
    }

    /// <summary>Puts a saved game on the empty table.</summary>
    public void TakeBackGame(KTRIStorageReader reader)
    {
        LoadGame(reader);
        ResumeSavedGame();
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        stats.LoadMyData(reader);
        winningAnimations.LoadMyData(reader);
        KeepProgress(new(reader));
        LoadGame(reader);
    }

    void KeepProgress(KeptValues kept)
    {
        nextTutorialDealIndex = Math.Max(0, kept.Keep("NextTutorialDealIndex", nextTutorialDealIndex));
        stockPileRunOptionIndex = Math.Clamp(
            kept.Keep("StockPileRunIndex", stockPileRunOptionIndex, usual: stockPileRunOptionIndex), 0, STOCK_PILE_RUN_OPTIONS.Length - 1);
        hintManager.matchStockPileHintShown = kept.Keep("MatchStockPileHintShown", hintManager.matchStockPileHintShown);
        hasReadHowToPlay = kept.Keep("HowToPlayRead", hasReadHowToPlay);
        numRandomDealsSinceEasierDeals = Math.Max(0, kept.Keep("NumRandomWinningSinceEasierDeals", numRandomDealsSinceEasierDeals));
        newPlayerGetEasierDeals = kept.Keep("NewPlayerGetsEasierDeals", newPlayerGetEasierDeals);
        wereHouseRulesEnabled = kept.Keep("HouseRulesEnabled", wereHouseRulesEnabled);
    }

    void LoadGame(KTRIStorageReader reader)
    {
        logicState.LoadMyData(reader);
        var deal = new Deal();
        deal.LoadDealFromReader(reader, CURR_DEAL_PREFIX_KEY);
        logicState.currDeal = deal;
        savedGameState = null;
        if (!logicState.gameInProgress)
        {
            // A level that the player has left for its map is no deal to begin anew.
            if (deal.type == KTRDealBase.Type.Invalid) logicState.currDeal = null;
            return;
        }
        savedGameState = new();
        savedGameState.LoadMyData(reader);
    }

    /// <summary>Nothing flies that a save would have to finish.</summary>
    public bool IsAtRest => !IsWaitingOnAnimationForGameWon() && !isReshuffleAnimationActive;

    /// <summary>What is still under way comes to its end, so that a save finds a table at rest.</summary>
    public void FinishBeforeSaving()
    {
        FinishRefill();
        if (IsWaitingOnAnimationForGameWon()) OnGameWon();
    }

    /// <summary>Puts the saved game back on the table. A damaged one is given up.</summary>
    bool ResumeSavedGame()
    {
        if (!IsGameInProgress() || savedGameState is not { } saved) return false;

        savedGameState = null;
        if (!saved.loadingError) saved.LoadCardsIntoStacks(playfield);
        if (saved.loadingError)
        {
            logicState.gameInProgress = false;
            playfield.ClearAllStacks();
            return false;
        }
        LoadForLayout();
        playfield.PositionAllCards();
        playfield.FadePileMarks(!HasNoPiles);
        foreach (var move in saved.movesStack) logicState.moveDataStack.Push(move);
        foreach (var move in saved.totalMovesStack) logicState.totalMovesDataStack.Push(move);
        SetUndoButtonInteraction();
        SetHintButtonInteraction(true);
        Hud.toolBar.SetupToolbarForGame(IsExpeditionDeal());
        CheckOutOfMoves();
        if (IsOutOfUsefulMoves()) OnOutOfUsefulMoves();
        AdjustGameplayTimerForResumedFocus();
        UpdateGameTimeLabel(true);
        UpdateScoreAndMoves();
        ShowDealBasedHeaderContent();
        hintManager.ScheduleAutoHints();
        UpdateClusterElements();
        Hud.AttemptToShowDealNumberToast();
        Hud.ShowDailyChallengeToast();
        if (IsHowToPlayDue) ShowHowToPlaySoon();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAME_RESUMED, new Dictionary<string, string>
        {
            ["shuffle"] = currDeal!.GetShuffleTypeString(),
            ["deal_entry_point"] = currDeal.dealEntryPoint,
        });
        return true;
    }
}
