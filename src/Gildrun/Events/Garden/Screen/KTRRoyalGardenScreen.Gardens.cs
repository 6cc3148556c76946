/*
 * Moves the view from one garden of the week to another: the camera slides off the old one, the
 * board is exchanged, and the camera slides in on the new one. TryShowGardenAtIndex serves the
 * player's choice and checks it, while going on to a newly planted garden calls SlideToGarden
 * directly. Both block input beforehand, and the handler at the end of the slide releases it.
 */
using Gildrun.Services;
using static Gildrun.Events.KTRRoyalGardenScreenAnimationParameters;

namespace Gildrun.Events;

// From one garden of the week to another.
public sealed partial class KTRRoyalGardenScreen
{
    /// <summary>
    /// Set only while a slide runs, so that a change of window size can cut it short.
    /// </summary>
    KTRTweenSequenceController? boardTransition;

    // In cells, while the camera leaves one garden and comes to the next.
    float cameraShift;
    int lastShownGardenIndex;

    /// <summary>Off while the player looks at a finished garden again.</summary>
    public bool isViewingActiveGarden { get; private set; } = true;

    /// <summary>Shows a garden that the player has reached.</summary>
    public void TryShowGardenAtIndex(int index)
    {
        // While garden 1 is the current one and on view, index 0 passes and index 2 is refused,
        // since it is not reached yet.
        if (isInputBlocked || isReadyToCollect || week.completedAllTiers || index == lastShownGardenIndex || index > week.currentTierIndex) return;

        isInputBlocked = true;
        gardenBoardView.CancelAllAnimations();
        isViewingActiveGarden = index == week.currentTierIndex;
        uiController.ShowProgressViews(isViewingActiveGarden);
        SlideToGarden(index, isViewingActiveGarden ? week.gardenGameData : week.completedGardensGameData[index]);
    }

    void SlideToGarden(int tier, KTRRoyalGardenMiniGameData garden, Action? then = null)
    {
        // One window width in cells, positive towards later gardens: 1920 pixels at 120 per cell
        // make 16.
        var way = (tier > lastShownGardenIndex ? 1 : -1) * Screen.Width / currentLayoutValues.pixelsPerCell;
        lastShownGardenIndex = tier;
        uiController.DismissTooltip();
        uiController.HideMessage();
        background.Show(tier, newBoardTransitionSlideOutDuration + newBoardTransitionSlideInDuration);
        Sounds.royalGardenGardenSlideAway.Play();

        // With a way of 16 the camera goes from 0 to 16, jumps to -16 and comes back to 0. The
        // second tween waits for the first, and the gardens are exchanged as it begins, while the
        // old one is out of sight.
        var leaving = new KTRGenericTweener(part => ShiftCamera(way * part), new(newBoardTransitionSlideOutDuration, Easing: newBoardTransitionSlideOutEaseType));
        var coming = new KTRGenericTweener(part => ShiftCamera(way * (part - 1)),
            new(newBoardTransitionSlideInDuration, newBoardTransitionSlideOutDuration, newBoardTransitionSlideInEaseType));
        coming.onTweenBegan += () => ShowOnBoard(garden);
        var transition = boardTransition = new();
        transition.AddTweeners([leaving, coming]);
        // Runs after a full slide and after a cancelled one, so input is released either way. The
        // follow-up comes last, when the new garden is in place.
        transition.onSequenceCompleted += (isCancelled, _) =>
        {
            boardTransition = null;
            // It may have been cut short before the gardens were exchanged.
            if (isCancelled) ShowOnBoard(garden);
            ShiftCamera(0);
            isInputBlocked = false;
            UpdatePlayButton();
            gardenBoardView.ScheduleHint();
            then?.Invoke();
        };
        transition.StartSequence();
    }

    internal void ShowOnBoard(KTRRoyalGardenMiniGameData garden)
    {
        // The board has to take the garden first, because UpdateLayout reads the grid's size from
        // it.
        gardenBoardView.SyncBoard(garden);
        moveCounter.Object.Active = isViewingActiveGarden;
        if (!isViewingActiveGarden) uiController.ShowMessage(KTRLocalization.Get(LocKey.KTR.EVENTS_HUB_COMPLETED), bursts: false);
        UpdateLayout();
    }

    void ShiftCamera(float shift)
    {
        cameraShift = shift;
        screenCamera.Transform.LocalPosition = CameraPlace;
    }
}
