using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Game;

// Where the features stand in a game: who is told what, shows what and asks what, each list in its order.
public sealed partial class GameLogic
{
    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;
    static KTRGoalsManager Goals => KTRGoalsManager.instance;
    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;
    static KTRPuzzleManager Puzzles => KTRPuzzleManager.instance;
    static IPlayedEvent[] Events => GameManager.instance.events;
    static KTRTimedEventLibraryManager TimedEvents => KTRTimedEventLibraryManager.instance;
    static ExpeditionManager Expedition => ExpeditionManager.instance;

    protected override void HandleGameLeft(bool isReplayingSameDeal)
    {
        // A level that was only looked at ends no row of wins.
        if (logicState.movesMade > 0) Goals.GameLost(isReplayingSameDeal);
        Journey.Of(currDeal)?.OnEventDealReset(isReplayingSameDeal);
    }

    /// <summary>A deal has begun, and its cards are about to lie down.</summary>
    void TellOfDeal(KTRDealBase deal, bool isReplay)
    {
        Goals.GameDealt();
        Streak.OnGameDealt();
        TimedEvents.UpdateActiveEventStatusIfNeeded();
        KTREventsHubManager.instance.OrNull()?.OnGameDealt();
        foreach (var played in Events) played.OnGameDealt();
        if (!IsGameBeingReplayed()) Days.OnGameDealt(deal, isReplay);
        if (!isReplay) GameManager.instance.tapMovePrompt?.TrackGameDealt();
        GameManager.instance.helpshiftProvider?.GetUnreadMessagesCount();
    }

    void TellOfFirstMove()
    {
        if (currDeal is { type: KTRDealBase.Type.Daily, date: var day }) Days.archives.MarkChallengeAttempted(day);
    }

    static void TellOfClearedRow(int cleared, Vector3 place)
    {
        foreach (var played in Events) played.OnRowCleared(cleared, new(place.X, place.Y));
    }

    /// <summary>A game is won, before it counts anywhere.</summary>
    void TellOfWin()
    {
        if (IsExpeditionDeal()) Expedition.HandleGameWon(unusedCards: playfield.stock.cards.Count + WasteA.cards.Count);
        if (KTRDailyStreakManager.IsFeatureAvailable() && !Streak.ShouldAvoidLoggingStreakForCurrentDeal())
            Streak.LogDailyWinStreak(KTRDateTime.Now, awardRewards: true, refreshNotifications: true);
    }

    /// <summary>Gives what the win brings, and notes it in its result.</summary>
    void AwardWin(KTRGameWonResult result)
    {
        WinningDealsFor(currDeal!)?.UpdateWinningDealLeaderboards(currDeal!, result);
        dailyChallengeResults = currDeal is { type: KTRDealBase.Type.Daily } daily ? WinDay(daily, result) : default;
        if (KTRProgressionManager.IsProgressionEnabled()) result.expResult = KTRProgressionManager.instance.AddExpForGameWon(dailyChallengeResults);
        Goals.GameWon();
        // One of them may have been the last piece.
        puzzleResult = ShouldAttemptToAwardPuzzlePieces() ? Puzzles.AwardNewPieceIfPossible() : new();
        Journey.Of(currDeal)?.OnDealComplete();
        foreach (var played in Events) played.OnDealComplete();
        TimedEvents.OnGameWon();
        GameManager.instance.appRater.PrepareRaterIfNeeded();
    }

    /// <summary>What a won game leads to once the cards have celebrated, one step after another.</summary>
    IEnumerable<KTRIWinningSequence> GetStepsAfterCards()
    {
        var progression = KTRProgressionManager.instance;
        if (IsLevelTold()) yield return new KTRLevelUpSequence(progression.GetDeltaNextLevel(), progression.GetDeltaCurrentLevel());
        if (ShouldShowDailyStreakWinningSequence()) yield return new KTRDailyStreakAnimationSequence();
        foreach (var played in Events)
            if (played.GetWinningSequence() is { } sequence) yield return sequence;
        if (IsPuzzlePieceShown) yield return new KTRPuzzlePieceAwardSequence(puzzleResult);
        if (dailyChallengeResults.DidEarnCrown())
            yield return new KTRCrownVictoryAnimationSequence(currDeal!.date, dailyChallengeResults.DidEarnTrophy(), Hud.dailyChallengeVictoryAnimation);
        if (dailyChallengeResults.DidEarnTrophy())
            yield return new KTRTrophyVictoryAnimationSequence(currDeal!.date.Month, dailyChallengeResults.trophyEarned, Hud.dailyChallengeVictoryAnimation);
        if (Goals.IsAnyGoalAwarded()) yield return GetGoalSequence();
    }

    /// <summary>Features add to the results of a game what it has brought them.</summary>
    void AddToResults(KTRResultsController results)
    {
        foreach (var played in Events) played.AddToResults(results);
        // A piece of a picture is enough news for one game.
        if (!puzzleResult.pieceAdded) TimedEvents.ConfigureResultsScreen(results);
        UIManager.AddPromotionsTo(results);
    }

    /// <summary>Questions after a game. The first that has something to say is the only one.</summary>
    bool ShowAfterGamePrompts() =>
        GameManager.instance.questionOfTheDay.AskAfterGame(static () => KTRDailyStreakManager.IsFeatureAvailable() && Streak.AttemptToShowDailyStreakNotification())
        // Belongs to what the player has just seen, whatever the day.
        || IsPuzzlePieceShown && !IsJigsawWeek && Puzzles.AttemptToShowFirstPieceEarnedExplanationPopup()
        || GameManager.instance.questionOfTheDay.AskAfterGame(ShowOtherAfterGamePrompts);

    bool ShowOtherAfterGamePrompts() =>
        KTRCloudSaveClientQVCloud.instance.OrNull() is { } cloud
            && (Days.AttemptToShowDCCloudSavePopup(dailyChallengeResults) || cloud.AttemptToShowCloudSaveAfterGamePopup())
        || Puzzles.AttemptToShowEndOfContentPrompt()
        || TimedEvents.ShowAfterGamePrompts()
        || Days.inGameReminder.AttemptToShow()
        || currDeal is { type: KTRDealBase.Type.Daily, date: var day }
            && (dailyChallengeResults.DidEarnCrown() && Days.AttemptToShowLateCrownPrompt(day) || Days.notificationPrompt.AttemptToShow())
        || GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow()
        || GameManager.instance.surveyPrompter.AttemptToShowSurveyPrompt()
        || Expedition.reminderPrompter.AttemptToShowExpeditionReminderPrompt()
        || GameManager.instance.dailyChallengesIntroPrompter.AttemptToShowDailyChallengeIntroPrompt()
        || CheckForAnimationCollectionPopupOnGameWon()
        || GameManager.instance.appRater.AttemptToShow();
}
