/*
 * Holds the sounds that this game adds to those of its base class, for the table, the expedition
 * and its rewards. Single sounds start as new hook objects and the groups as empty arrays, so a
 * reader meets no null before something else is assigned, but must check an array's length before
 * picking from it. Code that knows only the base class can reach the community event sounds
 * through GetSubHooks.
 */
using Gildrun.Services;

namespace Gildrun.Game;

/// <summary>The sounds of this game, besides those of the framework.</summary>
public sealed class GildrunAudioHooks : KTRCoreAudioHooks
{
    // The table
    public KTRAudioHook[] flingCardSounds = [];
    public KTRAudioHook reshuffleSound = new(), matchCardsMovingTowardSound = new();
    public KTRAudioHook[] matchCardsClearingProgressiveSounds = [], rowClearedSounds = [], expeditionRowClearedSounds = [];
    public KTRAudioHook questioningWastePileMatchSound = new();
    public KTRCommunityEventAudioHooks communityEventAudioHooks = new();

    // Expedition
    public KTRAudioHook showYouWonPopupSound = new(), doubleCoinsButtonSound = new(), wildCardTapSound = new(),
        wildCardUseSound = new(), wildCardPurchaseSound = new(), expeditionCoinsAdded = new(), expeditionCoinsDone = new(),
        expeditionCoinsDoneDayOne = new(), expeditionCoinsDoneDayLast = new(), expeditionBuyMoreCards = new(),
        expeditionSagaMapPathFill = new(), expeditionSagaMapNextLevelActive = new(), expeditionSagaMapParticles = new(),
        expeditionMapTapNode = new(), expeditionMapCloseButton = new(), expeditionMapPlayButton = new(),
        expeditionMapPresentOpen = new(), expeditionMapPresentDisappear = new();
    public KTRAudioHook[] expeditionMapPresentLand = [];
    public KTRAudioHook expeditionRecycleUsed = new(), dailyRewardScreenPopUpShown = new(), dailyRewardScreenCollectButton = new(),
        dailyRewardChestSingle = new(), dailyRewardChestTriple = new(), expeditionStreakMeterStart = new();
    public KTRAudioHook[] expeditionStreakMeterMatchingColorSounds = [], expeditionStreakMeterRegularSounds = [];
    public KTRAudioHook expeditionStreakMeterLoseProgress = new(), streakEarnGems01Shake = new(), streakEarnGemsBonus01Shake = new(),
        streakEarnCard01Shake = new(), streakEarnItemMoveNormal = new(), streakEarnCard03Land = new(),
        streakEarnCardBonus01Shake = new(), streakEarnItemMoveDoubled = new(), streakEarnCardBonus03Land = new(),
        streakEarnWildCard01Shake = new(), streakEarnWildCard03Land = new(), streakEarnWildCardBonus01Shake = new(),
        streakEarnWildCardBonus03Land = new(), streakRewardSlideIn = new(), streakMeterFTUEShown = new(), streakMeterFTUEClosed = new(),
        expeditionNewFeaturePopupNotNowButton = new(), expeditionNewFeaturePopupPlayButton = new(), expeditionNewFeaturePopup = new();

    /// <summary>
    /// The cast decides: it yields the community event hooks for their own type, and for a class or
    /// interface they derive from, before the base class is asked. For another T, or when the field
    /// is null, the base class answers, and that may be null, too. A further group of hooks needs
    /// its own cast in this chain.
    /// </summary>
    public override T? GetSubHooks<T>() where T : class => communityEventAudioHooks as T ?? base.GetSubHooks<T>();
}
