namespace Gildrun.Events;

/// <summary>When everything moves in the garden and around it, and how. Times are seconds.</summary>
static class KTRRoyalGardenScreenAnimationParameters
{
    // From one garden to another. Both are fastest while neither is seen, so that no empty lawn stands still between them.
    public const float newBoardTransitionSlideOutDuration = 0.4f;
    public const Easing newBoardTransitionSlideOutEaseType = Easing.QuadIn;
    public const float newBoardTransitionSlideInDuration = 0.4f;
    public const Easing newBoardTransitionSlideInEaseType = Easing.QuadOut;

    // When a garden is finished: waves from cell to cell, then the pot and the last burst.
    public const float gameWonClearWeedsInterval = 0.1f;
    public const float gameWonClearWeedsPhaseEndDelay = 0.2f;
    public const float gameWonGrassRevealInterval = 0.1f;
    public const float gameWonDecorationRevealInterval = 0.1f;
    public const float gameWonPathRevealInterval = 0.1f;
    public const float flowerPotGrowthDelay = 0.5f;
    public const float flowerPotGrowthDuration = 0.5f;
    public const float gameWonFinalCelebrationEffectStartDelay = 0.2f;

    // The sparkle that takes a pot to the shelf.
    public const float sparkleMovementIntroDelay = 0.5f;
    public const float sparkleMovementDuration = 0.75f;
    public const float sparkleMovementFinishedDelay = 0.5f;

    // The tick on a kind of flower that was found.
    public const float progressViewCheckmarkScaleInDuration = 0.5f;
    public const float progressViewCheckmarkScaleInAmount = 3;
    public const Easing progressViewCheckmarkScaleInTweenEasing = Easing.BackOut;
    public const float progressViewCheckmarkFadeInDuration = 0.1f;
}
