/*
 * Holds hooks in public fields, which callers reach through the audio manager. A single hook
 * starts as an empty object, so it can be played before it has a clip: the completion then runs at
 * once. AudioHookTable finds the fields by reflection, so a field's name is also its key in the
 * table, and both must be renamed together. Fields that a derived class adds are found in the same
 * way, as the lookup goes by the run-time type.
 */
namespace Gildrun.Services;

/// <summary>The sounds of the framework, by the moment at which they are heard. What is empty stays silent.</summary>
public class KTRCoreAudioHooks : DataAsset
{
    /// <summary>
    /// Asks the manager at each call and keeps nothing, so the manager must exist before the first
    /// use.
    /// </summary>
    public static KTRCoreAudioHooks instance => KTRAudioManager.instance.coreAudioHooks;

    // Everywhere
    public KTRAudioHook errorSound = new(), victorySound = new(), windowInSound = new(), windowOutSound = new(),
        windowOutSound_Genie = new(), defaultButtonTapSound = new(), defaultSettingChangedSound = new(), shuffleSound = new(),
        undoSound = new(), hintButtonSound = new(), playGameFlourish = new(), dealSound = new(), resultsScoreCountUp = new(),
        resultsScoreCountUpDone = new(), uiButtonRV = new();

    // Daily challenges
    public KTRAudioHook crownAppear = new(), crownDrop = new(), crownMoveOnMeter = new(), trophyEarned = new(),
        trophyEarnedOnMeter = new(), dcNumberIncrease = new();

    // Levels and titles
    public KTRAudioHook progressionBarXpAdded = new();
    /// <summary>
    /// Neither a hook nor a class, so AudioHookTable expects no line for it and reports nothing.
    /// </summary>
    public bool shouldProgressionBarXpAddedLoop = true;
    /// <summary>
    /// The table puts a new KTRAudioHook into the field and leaves the old object as it was. A
    /// reference taken earlier still points to the empty hook, and a keepInMemory set earlier is
    /// lost, as the new hook begins with false.
    /// </summary>
    public KTRAudioHook progressionBarXpAddDone = new(), progressionBarLevelUp = new(), progressionTitlePickerShow = new(),
        progressionTitlePickerHide = new(), progressionTitlePickerPick = new(), progressionGenderMalePicked = new(),
        progressionGenderFemalePicked = new(), progressionLevelUpPopup = new(), progressionLevelUpPopupCelebration = new(),
        bonusXPMessageSound = new();

    // Goals
    public KTRAudioHook goalProgressToast = new(), goalFlip = new();
    /// <summary>
    /// An array gets one hook for each sound in its line: "a b c" gives three. Before that it has
    /// no elements, so code that takes one by index must look at the length first.
    /// </summary>
    public KTRAudioHook[] goalAwarded = [];
    /// <summary>
    /// A single hook takes the first sound of its line: from "a b" it keeps a.
    /// </summary>
    public KTRAudioHook goalBonus = new(), newGoalsNotify = new(), newGoalsFlyUp = new();

    // Picture puzzles
    public KTRAudioHook puzzlePieceAwarded = new(), puzzlePieceLanding = new(), puzzlePieceLandedIncomplete = new(),
        puzzlePieceLandedComplete = new(), puzzleCompleteLooping = new(), puzzleCompleteDone = new();

    // Lists
    public KTRAudioHook carouselArrowTap = new(), carouselScrollTick = new();

    // Weekly events
    public KTRAudioHook arrowMovesFromCheckpoint = new(), arrowArrivesAtCheckpoint = new(), arrowArrivesAtFinalCheckpoint = new(),
        congratulationsScreen = new(), weeklyEventMileSignAppear = new(), weeklyEventMilestoneBadgeAppear = new(),
        weeklyEventCompleteBadgeAppear = new(), weeklyEventBadgeMove = new(), weeklyEventMilestoneBadgeLand = new(),
        weeklyEventCompleteBadgeLand = new(), weeklyEventFinalConfettiFlutter = new(), weeklyEventImportantCardRevealed = new(),
        weeklyEventObjectiveHeaderIntroIn = new(), weeklyEventObjectiveHeaderIntroUp = new();

    // Travel events
    public KTRAudioHook travelSouvenirSagamapTransition = new(), travelSouvenirSagamapMarkerMove = new(),
        travelSouvenirSagamapMarkerLandsRegular = new(), travelSouvenirSagamapMarkerLandsShop = new(),
        travelSouvenirSagamapShopUnlock = new();
    /// <summary>
    /// With an empty column of sounds the array becomes empty, and since it has a line, nothing is
    /// logged. A single hook needs at least one sound there.
    /// </summary>
    public KTRAudioHook[] travelSouvenirSagamapShopTap = [];
    /// <summary>
    /// A field without a line keeps the empty hook from here, and its name is logged after the
    /// table has been read.
    /// </summary>
    public KTRAudioHook travelSouvenirSagamapCloudsMove = new(), travelSouvenirSagamapTokens = new(),
        travelSouvenirSagamapScrapbookSlideIn = new(), travelSouvenirSagamapScrapbookSlideOut = new(),
        travelSouvenirBadgeMovesUp = new(), travelSouvenirTokenShines = new(), travelSouvenirEventCompleted = new();
    /// <summary>
    /// In the table a hook of this group is written as travelSouvenirAudioHooks, a dot and its own
    /// name. The group must not be null when the table is read, as its fields are looked up on the
    /// object itself.
    /// </summary>
    public KTRTravelSouvenirAudioHooks travelSouvenirAudioHooks = new();

    // Collections and achievements
    public KTRAudioHook animationCollectionUnlocked = new(), achievementScreenSwitchTab = new(), achievementScreenClaimButton = new(),
        achievementScreenClaimAllButton = new(), achievementScreenInfoButton = new(), achievementSlideIn = new(),
        achievementSlideOut = new();

    // Level maps
    public KTRAudioHook sagaMapOpen = new(), sagaMapPlayfieldButton = new(), sagaMapHomeButton = new(), sagaMapPlayButton = new(),
        sagaMapUnlockMovement = new(), sagaMapUnlockOpen = new(), sagaMapBlockerBreak = new(), sagaMapDecorationNodeUnlock = new(),
        sagaMapDecorationReveal = new(), sagaMapDecorationMovement = new(), sagaMapDecorationCardLand = new(),
        challengeLevelUnlockMovement = new(), challengeLevelUnlockOpen = new(), challengeLevelObjectiveHeaderIntroIn = new(),
        challengeLevelObjectiveHeaderIntroUp = new(), challengeVictorySound = new(), travelSagaMapArriveNextNode = new();

    // Brain training
    public KTRAudioHook brainPointAnimatingToBrain = new(), brainEventPageCardButton = new(), brainEventPageMiniGameButton = new(),
        brainEventPageFullSideShaking = new();
    /// <summary>
    /// The elements keep the order of the sounds in the line: for "a b", element 1 is b.
    /// </summary>
    public KTRAudioHook[] cardGameCelebrationPoints = [];
    /// <summary>
    /// A hook does not loop by itself, whatever its name says. Repetition comes from numTimesToPlay
    /// in the call, with KTRAudioRequest.INFINITE_LOOP for a sound that goes on until it is
    /// stopped.
    /// </summary>
    public KTRAudioHook cardGameBrainIconsBeingDistributed = new(), brainEventPageCardBarFillingLoop = new(),
        brainEventPageMiniGameBarFillingLoop = new(), brainEventPageBrainsFlyingIn = new(), brainEventPageCardBarFull = new(),
        brainEventPageMiniGameBarFull = new(), brainEventPageCardBarCap = new(), brainEventPageMiniGameBarCap = new(),
        brainEventPageBrainFullCele = new(), brainEventPageBadgeEarned = new(), brainEventPageBadgeFlyHud = new(),
        brainEventPageBadgeLandsHud = new(), brainEventPageBarDrainingLoop = new(), brainEventPageBarDrainingCap = new(),
        brainEventPageFTUEShown = new(), brainEventPageFTUEClose = new(), brainEventPageInfoButtonPressed = new(),
        brainEventPageLightBulbTurningOn = new(), bannerAppearingSound = new(), brainTrainingResultsScreenPopupSound = new();
    /// <summary>
    /// A group has to be a class: the listing of hooks enters no structs, and the sounds are set on
    /// the very object that this field holds.
    /// </summary>
    public MemoryAudioHooks memoryAudioHooks = new();

    // Events hub
    public KTRAudioHook eventHubOpen = new(), eventHubClosed = new(), eventHubBadgeButton = new(),
        eventHubBadgeScreenArrowRight = new(), eventHubBadgeScreenArrowLeft = new(), eventHubBadgeScreenBackButton = new();

    // Jigsaw
    public KTRAudioHook jigsawNewEventPromptShown = new(), jigsawBoardAppears = new(), puzzleBoxAppears = new(),
        puzzleBoxMovesDownToBottomRight = new(), puzzleBoxLands = new();
    /// <summary>
    /// Given several sounds and one reduced sound, the elements share the reduced one; given
    /// several reduced sounds, each element gets the one at its own place.
    /// </summary>
    public KTRAudioHook[] pieceEjectedFromPuzzleBox = [], pieceEjectedFromPuzzleBoxLands = [], jigsawPieceTapped = [],
        jigsawPieceTappedLands = [];
    /// <summary>
    /// Names are compared with their case. One that fits no field ends the reading with a
    /// FormatException, and the lines after it are not applied.
    /// </summary>
    public KTRAudioHook jigsawPieceVeryLastPiecePlaced = new(), jigsawPuzzleComplete = new(), winningSequencePuzzlePieceEarned = new(),
        winningSequencePuzzlePieceCollect = new(), winningSequencePuzzlePieceDoubleCollect = new(),
        winningSequencePuzzlePieceShowPiecesDoubled = new(), winningSequencePuzzlePieceAwardedFlyingDown = new();
    /// <summary>
    /// Elements are separate hooks even where they name the same sound, so each has its own
    /// requests and its own unload timeout in KTRAudioManager.
    /// </summary>
    public KTRAudioHook[] winningSequencePuzzlePieceAwardedFlyingLands = [];
    public KTRAudioHook playYourJigsawButton = new();
    /// <summary>
    /// If two lines name the same field, the later one replaces the whole array and adds nothing to
    /// it.
    /// </summary>
    public KTRAudioHook[] jigsawPieceShake = [];
    public KTRAudioHook jigsawPlayfieldButtonToast = new(), jigsawInfoPressed = new(), jigsawFTUEShown = new(), jigsawFTUEClose = new();
    /// <summary>
    /// Groups may hold further groups, as both the listing and the filling call themselves for a
    /// nested class.
    /// </summary>
    public KTRRoyalGardenAudioHooks royalGardenAudioHooks = new();

    // Daily streak
    public KTRAudioHook dailyStreakNormalCelebration = new(), dailyStreakPerfectWeekCelebration = new(),
        dailyStreakMilestoneCelebration = new(), dailyStreakFreezeUsedStart = new(), dailyStreakFreezeUsedLands = new(),
        dailyStreakGiftOpen = new(), dailyStreakRewardEarn = new(), dailyStreakHubShown = new(), dailyStreakHubClosed = new(),
        dailyStreakNotificationPopupShow = new(), dailyStreakNotificationPopupClose = new(),
        dailyStreakNotificationEnablePressed = new();

    /// <summary>A game's own group of hooks of this type, or null.</summary>
    public virtual T? GetSubHooks<T>() where T : class => null;
}
