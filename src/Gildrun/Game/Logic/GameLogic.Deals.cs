using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Online;
using Gildrun.Trial;

namespace Gildrun.Game;

// A new player gets three deals written by hand, then easy ones, then any.
public sealed partial class GameLogic
{
    const int UsualLayout = (int)GildrunPlayfield.Layouts.Gildrun;

    /// <summary>Passes through the stock, of which the player chooses one.</summary>
    public static readonly int[] STOCK_PILE_RUN_OPTIONS = [1, 3, 5];

    static readonly string[] TUTORIAL_DEALS =
    [
        "A2 Q3 A1 A3 J4 T2 74 K3 81 J3 K1 72 T4 43 93 62 24 Q4 J2 91 23 K2 83 52 94 44 63 73 31 Q2 92 K4 54 61 J1 32 84 82 42 53 T1 71 21 51 64 33 A4 41 34 22 Q1 T3",
        "K4 81 Q3 92 K2 54 51 73 31 T3 Q2 24 41 T2 83 52 42 K1 22 74 A1 53 93 64 44 84 J2 Q4 T1 J3 34 61 94 Q1 T4 72 23 A2 33 62 J4 K3 A3 32 91 82 J1 63 21 71 43 A4",
        "K3 21 J1 A2 93 Q2 62 34 Q1 92 94 41 23 51 74 T2 J4 A3 31 22 44 A1 Q3 K4 91 T3 64 Q4 A4 81 72 K1 84 61 43 82 73 J3 33 T1 52 71 53 J2 32 54 K2 63 83 42 T4 24",
    ];

    /// <summary>By the number of deals that went before. The first three are never asked for: the deals written by hand count, too.</summary>
    static readonly List<int> easierDealSchedule = new EasierDealsCollection().deals;

    int nextTutorialDealIndex;
    int numRandomDealsSinceEasierDeals;
    bool newPlayerGetEasierDeals;

    /// <summary>How often the player may go through the stock, from the next deal on.</summary>
    public int stockPileRunOptionIndex { get; set; } = STOCK_PILE_RUN_OPTIONS.Length - 1;

    /// <summary>The same for the deal on the table, as the rules name it. The expedition sells passes without end.</summary>
    public string PassesThroughStock => IsExpeditionDeal() ? "∞"
        : (IsGameInProgress() ? logicState.stockPileRunsAllowed : STOCK_PILE_RUN_OPTIONS[stockPileRunOptionIndex]).ToString();

    public bool IsTutorialDeal() => currDeal is { type: KTRDealBase.Type.Tutorial };

    public override void DealNextGame()
    {
        if (currDeal is { type: KTRDealBase.Type.Daily }) DealNextDailyChallenge();
        else if (currDeal is { type: KTRDealBase.Type.Winning }) DealNewWinningGame();
        else if (Journey.Of(currDeal) is { CanPlayNextLevel: true } journey) DealLevel(journey);
        else DealNewRandomGame();
    }

    public override void DealNewRandomGame() => DealNewRandomGame(UsualLayout);

    public void DealNewRandomGame(int layoutId)
    {
        if (layoutId == UsualLayout && ShouldGiveTutorialDeal()) DealTutorialGame();
        else DealNewRandomGame(layoutId, layoutId == UsualLayout && ShouldGiveEasierDeal() ? GetEasierDealSeed() : GetRandomSeedFromAdParams());
    }

    public void DealNewRandomGame(int layoutId, int seed) => DealGame(Deal.CreateRandomDeal(layoutId, seed), isReplay: false);

    /// <summary>Deals what a goal or the player asks for. Whoever names a number gets the same cards as all who do.</summary>
    public void DealGameForDealDescription(KTRDealDescription description)
    {
        if (description.dealType == KTRDealBase.Type.Numbered) DealNumberedGame(int.TryParse(description.dealInfo, out var number) ? number : 0);
        else if (description.dealType == KTRDealBase.Type.Daily) DealDailyChallengeForDescription(description.dealInfo);
        else if (description.dealType == KTRDealBase.Type.Winning) DealWinningGameForDescription(description.dealInfo);
        else if (description.dealType == KTRDealBase.Type.Random) DealNewRandomGame();
        else if (description.dealType == KTRDealBase.Type.Multi) RequestMultiplayerMatch();
        else if (Journey.Of(description.dealType) is { CanPlayNextLevel: true } journey) DealLevel(journey);
        else DealNextGame();
    }

    /// <summary>Whether the caller may keep the deal that there is.</summary>
    public static bool DealMatchesDescription(KTRDealBase deal, KTRDealDescription description)
    {
        if (description.dealType == KTRDealBase.Type.Random) return true;
        if (description.dealType != deal.type) return false;

        var isNumber = int.TryParse(description.dealInfo, out var number);
        return deal.type switch
        {
            KTRDealBase.Type.Numbered => isNumber && deal.randomSeed == number,
            KTRDealBase.Type.Winning => !isNumber || deal.gameId == number,
            _ => true,
        };
    }

    public override void DealGame(KTRDealBase deal, bool isReplay)
    {
        // A deal that is won but for the flight of its last card counts as won.
        if (IsWaitingOnAnimationForGameWon()) OnGameWon();
        CancelAllWinningSequences();
        Goals.FinishShowingAwards();
        Hud.DismissResultsUI();
        Hud.DismissDailyChallengesUI();
        Hud.DismissPlayMenu();
        Expedition.DismissSagaMap();
        Journey.DismissSagaMaps();
        hintManager.ClearUsefulMovesList();
        base.DealGame(deal, isReplay);
        // The moves of a solution need all cards.
        if (TrialDeal.IsNearlyWon && !IsGameBeingReplayed()) LeaveLastPair();
        KTRCloudSaveClientQVCloud.instance.OrNull()?.LoadLatestCloud();
        if (!isReplay && deal is Deal { isExpeditionDeal: false, type: KTRDealBase.Type.Tutorial or KTRDealBase.Type.Random }) numRandomDealsSinceEasierDeals++;
    }

    protected override void PrepareGameLogicForNewDeal(KTRDealBase deal, bool isReplay)
    {
        Days.PrepareForDeal(deal);
        if (deal.type != KTRDealBase.Type.Multi) ForgetMatch();
        base.PrepareGameLogicForNewDeal(deal, isReplay);
        // Deals that all players get are the same for all, and their solutions may need every pass.
        logicState.stockPileRunsAllowed = STOCK_PILE_RUN_OPTIONS[deal.kind.IsShared ? ^1 : stockPileRunOptionIndex];
        logicState.hardModeCurrGame = Settings.hardModeOption && !deal.kind.IsShared;
        isReshuffleAnimationActive = false;
        soundProgressionIndex = 0;
        wereHouseRulesEnabled = false;
        gameWonResult = null;
        KTRAdManager.instance.ResetRvsWatchedInGame();
        newPlayerGetEasierDeals |= stats.numGamesEverStarted == 0;
        TellOfDeal(deal, isReplay);
        if (IsSpecialGameDealt()) return;

        stats.UpdateGameStartedStatistics();
        KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.GamesDealt, stats.numGamesEverStarted);
    }

    protected override bool ShouldShowAdForDeal(KTRDealBase deal)
    {
        // A match has asked before its countdown.
        if (IsPlayingMultiplayerMatch() || !base.ShouldShowAdForDeal(deal)) return false;

        var reason = IsTutorialDeal() ? "Tutorial" : currDeal!.isExpeditionDeal ? "Expedition" : null;
        if (reason is not null) KTRAdManager.instance.SetAdStatus(reason);
        return reason is null;
    }

    protected override void PreparePlayfieldForNewDeal(KTRDealBase deal)
    {
        base.PreparePlayfieldForNewDeal(deal);
        GameManager.instance.performanceReporter.Pause();
        if (playfield.Object.ActiveInTree && playfield.tableaus.Any(static place => !place.IsEmpty)) Hud.SoftenCut(playfield.gameCamera);
        playfield.ClearAllStacks();
        playfield.ChangeLayout(deal.layoutId);
        playfield.positioner.LayoutCardStacks();
        LoadForLayout();
        playfield.PrepareCardsForDeal();
        playfield.AddDealCardsToStacks(deal);
        playfield.FadePileMarks(Hud.IsHUDSetToShow && !HasNoPiles);
        UpdateClusterElements();
    }

    void DealNumberedGame(int number)
    {
        var isReplay = currDeal is { type: KTRDealBase.Type.Numbered } current && current.randomSeed == number;
        var deal = new Deal(KTRDealBase.Type.Numbered);
        deal.CreateRandomShuffle(number);
        DealGame(deal, isReplay);
    }

    void DealTutorialGame()
    {
        if (nextTutorialDealIndex == 0) KTRAdManager.instance.nativeAds.SkipDeal();
        var deal = new Deal(KTRDealBase.Type.Tutorial);
        deal.LoadEncodedDealOrder(TUTORIAL_DEALS[nextTutorialDealIndex++]);
        DealGame(deal, isReplay: false);
    }

    bool ShouldGiveTutorialDeal() => nextTutorialDealIndex < TUTORIAL_DEALS.Length && stats.numGamesEverWon < TUTORIAL_DEALS.Length;
    bool ShouldGiveEasierDeal() => newPlayerGetEasierDeals && numRandomDealsSinceEasierDeals < easierDealSchedule.Count;
    int GetEasierDealSeed() => easierDealSchedule[numRandomDealsSinceEasierDeals];
}
