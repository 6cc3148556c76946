using System.Globalization;
using Engine.Input;
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.MiniGames;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Services;
using Gildrun.Trial;

namespace Gildrun.Game;

// What the player sees after a win, one step after another, until the results.
public sealed partial class GameLogic
{
    const float QUICK_VICTORY_ANIM_DURATION = 5;
    const float QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION = 4;

    // The words come first, then the cards take off.
    const float QuickVictoryCardAnimationDelay = 0.4f;

    // The news of the collection outlasts the cards.
    const float CollectionPause = 1;

    const int WINNING_ANIMATION_COLLECTION_POPUP_LEVEL = 3;

    readonly KTRWinningSequenceQueue winningSequencesQueue = new();
    GildrunQuickVictoryAnimationSequence? victorySequenceInstance;
    double lastStepBegan;

    public TapToSkipCount tapsToSkip { get; } = new();

    /// <summary>This win brings a new animation, and the player hears of it while the cards still fly.</summary>
    public bool showingCollectionPopupFlag { get; private set; }

    public KTRWinningAnimations winningAnimations { get; } = new(KTRWinningAnimationsList.Default);

    public override bool IsDoingWinningSequence() => winningSequencesQueue.IsSequencePlaying();

    /// <summary>The crown of a won day has the window for itself, until the results.</summary>
    public bool IsCrownShowing() => winningSequencesQueue.currWinningSequence is KTRCrownVictoryAnimationSequence;

    /// <summary>Whether a tap leads on now. The first animation that is collected can't be missed: its news must have come.</summary>
    public bool CanSkipWinningSequence() =>
        IsDoingWinningSequence() && (victorySequenceInstance is not { canBeSkipped: false } || Hud.IsShowingUI<KTRAnimationCollectionPopupController>());

    /// <summary>Shows an animation as it would follow a win, on an empty table.</summary>
    public void PlayWinningAnimation(KTRWinningAnimationObject kind)
    {
        foreach (var card in playfield.deck.myCards) card.Transform.Position = playfield.GetFoundationOffscreenPosition();
        CancelAllWinningSequences();
        winningSequencesQueue.Enqueue(MakeWinningAnimation(kind.GetWinningAnimation(), playfield.deck, QUICK_VICTORY_ANIM_DURATION));
        winningSequencesQueue.BeginSequences(() =>
        {
            Hud.SetTapToSkipVisibility(false);
            Hud.ShowPlayMenu();
        });
    }

    /// <summary>For a player who has chosen the next game before the results came.</summary>
    public void ForceCancelWinningSequences()
    {
        CancelAllWinningSequences();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.CONGRATS_NOT_SHOWN);
    }

    public override void OnTouchStarted(Vector3 position)
    {
        if (AttemptToSkipEndGameAnimations()) tapsToSkip.RecordTapToSkip();
        base.OnTouchStarted(position);
        KTRMiniGameManager.instance.OnTouchStarted(position);
    }

    public override void OnTouchEnded(Vector3 position)
    {
        base.OnTouchEnded(position);
        KTRMiniGameManager.instance.OnTouchEnded(position);
    }

    /// <summary>Whether the touch has cut a celebration short. News that the player reads are none.</summary>
    bool AttemptToSkipEndGameAnimations()
    {
        var shown = winningSequencesQueue.currWinningSequence;
        if (shown is KTRGoalCompletedSequence) return KTRGoalCompletedSequence.PerformTapToSkip();
        if (shown is KTRPuzzlePieceAwardSequence piece)
        {
            piece.AdvanceAnimation();
            return false;
        }
        // The second half of a double click was meant for the step before, or for the last pair.
        if (Clock.Time - lastStepBegan < Pointer.DoubleClickTime) return false;

        CancelWinningAnimations();
        if (shown == winningSequencesQueue.currWinningSequence) return false;

        lastStepBegan = Clock.Time;
        return Hud.IsTapToSkipWinAnimEnabled() && shown is not KTRLevelUpSequence && !IsPrelude(shown);
    }

    /// <summary>For a player who has seen enough.</summary>
    void CancelWinningAnimations()
    {
        // What the player has yet to read belongs to the step below it.
        if (Hud.IsLevelUpViewShowing() || Hud.IsStreakRewardPromptShowing) return;

        if (winningSequencesQueue.currWinningSequence is KTRWinningAnimationBase)
        {
            Hud.DismissWinAnimationCollectionPopup();
            if (victorySequenceInstance is { canBeSkipped: false }) return;

            Hud.SoftenCut();
            EndVictoryWords();
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.SKIP_WIN_ANIMATION, new Dictionary<string, string>
            {
                ["parameter_Animation"] = winningAnimations.lastAnimationPlayedDescription,
                ["parameter_SkipTime"] = (winningSequencesQueue.winningSequencesTimer?.time ?? 0).ToString(CultureInfo.InvariantCulture),
            });
        }
        winningSequencesQueue.SkipSequence(onlyThisOne: IsPrelude(winningSequencesQueue.currWinningSequence));
    }

    /// <summary>"Task done" and the coins of unused cards come before the celebration, and nobody who has seen enough of them has seen that.</summary>
    static bool IsPrelude(KTRIWinningSequence? step) => step is KTRObjectiveAchievedSequence or ExpeditionUnusedCardsBonusAnimationSequence;

    void QueueWinningSequences(KTRGameWonResult result)
    {
        CancelAllWinningSequences();
        lastStepBegan = Clock.Time;
        winningSequencesQueue.Enqueue(GetWinningSequences(result));
        winningSequencesQueue.BeginSequences(OnWinningSequencesCompleted, onEnd: OnWinningSequenceEnded);
    }

    // Words that outlast the cards would lie over the next step.
    void OnWinningSequenceEnded(KTRIWinningSequence sequence)
    {
        if (sequence is KTRWinningAnimationBase) EndVictoryWords();
        if (sequence is KTRWinningAnimationEmpty) Hud.DismissWinAnimationCollectionPopup();
    }

    void CancelAllWinningSequences()
    {
        if (IsDoingWinningSequence()) Hud.ShowHUD(true);
        winningSequencesQueue.CancelAllSequences(performComplete: false);
        EndVictoryWords();
        DismissCollectionPopup();
        // They leave the bar to the news of a level, which is not coming any more.
        Hud.HideProgressionUI();
        Hud.SetTapToSkipVisibility(false);
    }

    void DismissCollectionPopup()
    {
        showingCollectionPopupFlag = false;
        Hud.DismissWinAnimationCollectionPopup();
    }

    // They may outlast the cards.
    void EndVictoryWords()
    {
        victorySequenceInstance?.CancelSequence(performCallback: false, immediate: true);
        victorySequenceInstance = null;
    }

    List<KTRIWinningSequence> GetWinningSequences(KTRGameWonResult result)
    {
        var xpEarned = result.expResult?.GetTotalExpApplied() ?? 0;
        var subHeader = xpEarned > 0 ? KTRLocalization.Get(LocKey.KTR.ADD_XP, xpEarned.ToDelimitedString()) : KTRLocalization.Get(LocKey.KTR.CONGRATULATIONS_YOU_WON);
        var victory = victorySequenceInstance = new(Hud.quickYouWinVictoryAnimation, GetQuickVictoryHeader(result), subHeader, ShouldShowPersonalBest(result), xpEarned);
        var sequences = new List<KTRIWinningSequence> { victory, GetCardAnimation(victory) };
        if (Journey.Of(currDeal)?.GetObjectiveWinningSequence() is { } achieved) sequences.Insert(0, achieved);
        if (IsExpeditionDeal()) sequences.Insert(0, new ExpeditionUnusedCardsBonusAnimationSequence([.. playfield.stock.cards, .. WasteA.cards]));
        // It left with the header, which returns before the player is back on the map.
        if (Journey.Of(currDeal) is not null)
            sequences.Add(new KTRSequenceableAction(static done => done(), static _ => Hud.inGameHeader.PutTaskAway(), canBeSkipped: true, canBeAutoSkipped: true));
        if (showingCollectionPopupFlag) sequences.Add(MakeWinningAnimation(new KTRWinningAnimationEmpty(), playfield.deck, CollectionPause));
        // The bar also counts the days in a row, and then stays until the results.
        if (IsLevelTold() || KTRDailyStreakManager.IsFeatureAvailable()) victory.PreventProgressionUIFromHiding();
        sequences.AddRange(GetStepsAfterCards());
        return sequences;
    }

    // A player who wants no animated goals goes on to the results without news of a level, too.
    static bool IsLevelTold() => KTRProgressionManager.instance.GetDeltaWillLevel() && Goals.goalAnimationsEnabled;

    static bool ShouldShowDailyStreakWinningSequence() =>
        KTRDailyStreakManager.IsFeatureAvailable() && !Streak.HasSeenDailyStreakAnimationsToday() && Streak.IsActivityLogged(KTRDateTime.Now);

    static KTRIWinningSequence GetGoalSequence() => Goals.goalAnimationsEnabled ? new KTRGoalCompletedSequence()
        : new KTRSequenceableAction(static done =>
        {
            Goals.FinishShowingAwards();
            done();
        }, null, canBeSkipped: false, canBeAutoSkipped: false);

    KTRWinningAnimationBase GetCardAnimation(GildrunQuickVictoryAnimationSequence victory)
    {
        if (Settings.skipWinningCardAnimations) return MakeWinningAnimation(new KTRWinningAnimationEmpty(), playfield.deck, QUICK_VICTORY_SKIP_WINNING_ANIM_DURATION);

        var kind = TrialWin.Wanted ?? winningAnimations.ChooseAnimation();
        var isNew = winningAnimations.HandleWinningAnimationPlayed(kind.name);
        var animation = kind.GetWinningAnimation();
        victory.cardAnimationDelay = animation.ignoreAnimationDelay ? 0 : QuickVictoryCardAnimationDelay;
        winningAnimations.lastAnimationPlayedDescription = $"{kind.name}({kind.animType}){animation.GetAdditionalDescription()}";
        Log.Info($"The cards celebrate: {kind.name}{animation.GetAdditionalDescription()}");
        var timeLimit = QUICK_VICTORY_ANIM_DURATION - victory.cardAnimationDelay;
        showingCollectionPopupFlag = isNew && ShouldShowWinningAnimationPopup() && winningAnimations.GetWinningAnimationPackIndexWithAnimation(kind.name) >= 0;
        if (showingCollectionPopupFlag) (victory.animCollectionName, victory.animCollectionDelay) = (kind.name, timeLimit);
        return MakeWinningAnimation(animation, playfield.deck, timeLimit);
    }

    // Beginners have other things to discover.
    static bool ShouldShowWinningAnimationPopup() =>
        GameManager.instance.questionOfTheDay.IsFirstWeekOver && KTRProgressionManager.instance.GetPlayerLevel() >= WINNING_ANIMATION_COLLECTION_POPUP_LEVEL;

    KTRWinningAnimationBase MakeWinningAnimation(KTRWinningAnimationBase animation, KTRDeck deck, float timeLimit)
    {
        (animation.timeLimit, animation.centerOnRectParameters) = (timeLimit, true);
        var table = playfield.positioner;
        animation.Initialize(deck, table.GetWinningRect(), table.cameraRect, table.cardRect);
        return animation;
    }

    /// <summary>What was special about the win; often nothing.</summary>
    string GetQuickVictoryHeader(KTRGameWonResult result) =>
        currDeal is { kind.IsLevel: true } ? KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_CONGRATULATIONS_YOU_WON)
        : ShouldShowPersonalBest(result) ? KTRLocalization.Get(GetGameWonMessage(result))
        : GetPlacesAmongOthers(result) is { newBestOnLeaderboards: true } places ? GetLeaderboardRankMessage(places)
        : result.expResult is { } experience ? KTRVictoryExperienceAnimationSequence.GetBonusXPString(experience) : "";

    /// <summary>A new place on a leaderboard says more, and after the level of an event it counts that this is won.</summary>
    bool ShouldShowPersonalBest(KTRGameWonResult result) =>
        result.newPersonalBest && currDeal is not { kind.IsLevel: true } && GetPlacesAmongOthers(result) is not { newBestOnLeaderboards: true };

    void EndCelebration()
    {
        EndVictoryWords();
        DismissCollectionPopup();
        if (KTRDailyStreakManager.IsFeatureAvailable()) Streak.OnWinningSequencesCompleted();
        playfield.deck.SetCardsVisiblity(false);
        Hud.HideProgressionUI();
    }

    void OnWinningSequencesCompleted()
    {
        EndCelebration();
        if (Settings.showResultsScreen || currDeal is { kind.IsLevel: true }) ShowCongrats(gameWonResult!);
        else OnResultsScreenSkipped();
        Hud.SetTapToSkipVisibility(false);
        if (KTRCloudSaveManager.IsFeatureAvailable()) GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithRules);
        else GameManager.instance.SaveSoon();
    }
}
