/*
 * Shows all packs and plays a collected animation when its item is pressed. StartAnimationPreview
 * hides the menu and runs the queue. A tap, the back button or the end of the queue leads to
 * StopAnimationPreview, which fades the menu in and then lets ReturnToGame put the cards back. A
 * new screen size or the closing of the menu takes the same way without the wait.
 */
using Engine.Input;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Celebrations;

/// <summary>The winning animations in their packs. Those that were collected play again, with the whole window for themselves.</summary>
public sealed class KTRAnimationCollectionMenuController : PanelUI<KTRAnimationCollectionMenuElements>, KTRIFullScreenCover
{
    const float PREVIEW_TRANSITION_DURATION = 0.2f;
    const float ReturnDelay = 0.1f;
    const float PreviewTimeLimit = 5;

    readonly KTRWinningSequenceQueue previewSequenceQueue = new();
    readonly List<KTRAnimationCollectionPackView> packViews = [];
    KTRWinningAnimations collection = null!;
    /// <summary>
    /// Goes false as soon as the return begins, while IsCovering stays true until the cards are
    /// back.
    /// </summary>
    bool previewAnimationRunning;
    float previewElapsedTime;

    public Action? onDoneButtonPressed { get; set; }

    /// <summary>While an animation plays, and until the menu is back, nothing else is seen but the empty table.</summary>
    public bool IsCovering { get; private set; }

    protected override IReadOnlyList<Template<KTRAnimationCollectionMenuElements>> layoutPrefabs => [AnimationCollectionMenuView.Any];

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>
    /// Has to come before ScrollToCurrentPack, which needs the collection and finds the view of a
    /// pack by the index of that pack.
    /// </summary>
    public void SetAnimationCollectionPacks(KTRWinningAnimations newCollection)
    {
        collection = newCollection;
        var current = collection.GetCurrentWinningAnimationPackIndex();
        for (var i = 0; i < collection.winningAnimationPacks.Length; i++)
        {
            var pack = AnimationPackView.AddPack(currentlyDisplayedElement.packCollectionContainer);
            pack.SetCollectionPack(collection, i, isPackUnlocked: i <= current);
            pack.SetPackItemViewsCollectedButtonPressedCallback(StartAnimationPreview);
            packViews.Add(pack);
        }
        ScrollToCurrentPack();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // Still true while the menu fades in, so the cards keep moving behind it.
        if (!IsCovering) return;

        previewSequenceQueue.DoUpdate(timeVals);
        previewElapsedTime += timeVals.deltaGameTime;
        // The second half of a double click ends nothing.
        if (previewElapsedTime >= PREVIEW_TRANSITION_DURATION && Pointer.Button.WasReleased) StopAnimationPreview();
    }

    public override bool HandleBackButtonPressed()
    {
        if (!IsCovering) return base.HandleBackButtonPressed();

        StopAnimationPreview();
        // Also during the return, when there is nothing left to stop: the press is used up, and
        // the menu stays open.
        return true;
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ReturnAtOnce();
        ScrollToCurrentPack();
    }

    public override void ViewWillBeDismissed() => ReturnAtOnce();

    protected override void Close()
    {
        base.Close();
        onDoneButtonPressed.InvokeNullCheck();
    }

    void ScrollToCurrentPack()
    {
        // The packs may be new or the window may have another size, so their places must be worked
        // out before the list can scroll to one.
        Layout.RebuildAll();
        var list = currentlyDisplayedElement.packCollectionContainer.GetInParents<ScrollView>()!;
        list.AutoPositionToItem(packViews[collection.GetCurrentWinningAnimationPackIndex()].Rect);
    }

    void StartAnimationPreview(KTRWinningAnimationObject kind)
    {
        KTRAnalyticsManager.instance.LogEvent(
            AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SETTING_SELECTED, KTRAnalyticsKeys.SETTING_SELECTION_PARAM_KEY, kind.name);
        // Comes first, as it also keeps the other items from being pressed while the menu fades.
        SetCovering(true);
        dimmer!.Clear();
        currentlyDisplayedElement.packCollectionCanvasGroup.FadeTo(0, PREVIEW_TRANSITION_DURATION, Easing.QuadIn);
        (previewAnimationRunning, previewElapsedTime) = (true, 0);
        previewSequenceQueue.Enqueue(Logic.PrepareCardsForWinningAnimationPreview(kind, PreviewTimeLimit));
        // An animation that ends by itself brings the menu back in the same way as a tap.
        previewSequenceQueue.BeginSequences(StopAnimationPreview);
    }

    // The cards play on, and the game comes back when the menu hides most of it.
    void StopAnimationPreview()
    {
        // Several ways lead here, and a second call must not begin the fade again. ReturnToGame
        // follows after 0.1 + 0.2 = 0.3 seconds.
        if (!previewAnimationRunning) return;

        previewAnimationRunning = false;
        dimmer!.Dim();
        currentlyDisplayedElement.packCollectionCanvasGroup.FadeTo(1, PREVIEW_TRANSITION_DURATION, Easing.QuadOut, ReturnDelay, then: ReturnToGame);
    }

    void ReturnAtOnce()
    {
        StopAnimationPreview();
        // Shows the menu without a fade. If the slow one still ends later, its ReturnToGame finds
        // IsCovering false and does nothing.
        currentlyDisplayedElement.packCollectionCanvasGroup.FadeTo(1, 0);
        ReturnToGame();
    }

    void ReturnToGame()
    {
        if (!IsCovering) return;

        // The queue ends before the cards are reset, so that no animation moves them afterwards.
        // Its callback isn't wanted, because StopAnimationPreview has already run.
        previewSequenceQueue.CancelAllSequences(performComplete: false);
        Logic.ResetCardsAfterWinningAnimationPreview();
        SetCovering(false);
    }

    void SetCovering(bool isCovering)
    {
        // Set before the check below, which is to go by the new state.
        IsCovering = isCovering;
        currentlyDisplayedElement.packCollectionCanvasGroup.Interactable = !isCovering;
        UIManager.instance.CheckForUIVisibility();
    }
}
