/*
 * Holds the sound hooks for the moments of the garden, and has no logic of its own. Single hooks
 * start as fresh objects and the groups as empty arrays, so a reader finds no null here before
 * anything has been filled in.
 */
namespace Gildrun.Services;

/// <summary>The sounds of the garden.</summary>
public sealed class KTRRoyalGardenAudioHooks
{
    public KTRAudioHook royalGardenWateringCanAppear = new(), royalGardenWateringCanDunk = new(), royalGardenScreenAppear = new(),
        royalGardenScreenDisappear = new(), royalGardenChestTooltipAppear = new(), royalGardenGardenSlideAway = new(),
        royalGardenNewChestHighlighted = new(), royalGardenInfoPressed = new(), royalGardenInfoScreenShown = new(),
        royalGardenInfoScreenClosed = new(), royalGardenNewEventPromptShown = new(), royalGardenPlayfieldButtonToast = new(),
        royalGardenInfoScreenAppear = new(), royalGardenInfoScreenDisappear = new(), royalGardenFTUEScreenAppear = new(),
        royalGardenFTUEScreenDisappear = new(), royalGardenEventCompletePopupAppear = new(), royalGardenRVPopupWater = new(),
        royalGardenRVPopupDoubleWateringCans = new(), royalGardenNoWateringCansMessage = new();
    /// <summary>
    /// Both are empty until filled, so whoever picks an element must look at the length first;
    /// index 0 would throw.
    /// </summary>
    public KTRAudioHook[] royalGardenGrassGrow = [], royalGardenFlowerGrow = [];
    public KTRAudioHook royalGardenFlowerShapeComplete = new(), royalGardenGardenTierComplete = new(),
        royalGardenWateringCansEarnedSequenceStart = new(), royalGardenWateringCansEarnedAppear = new();
    /// <summary>
    /// Starts empty like the grass and flower arrays, with the same care needed.
    /// </summary>
    public KTRAudioHook[] royalGardenWateringCansEarnedHit = [];
    public KTRAudioHook royalGardenCompleteButtonAppears = new(), royalGardenSparklesAppear = new(), royalGardenSparklesLand = new();
}
