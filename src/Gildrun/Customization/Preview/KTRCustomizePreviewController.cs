/*
 * Presents a background, card faces and a card back over the whole window, and passes the player's
 * answer to whoever opened it. Configure hands the looks to the elements of each layout, which
 * keep and draw them, so a change of window size needs no more than another Draw. Taking the looks
 * and closing the view are left to the two callbacks. Configure has to come before the view is
 * shown or resized, since both rely on what it sets.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Shows looks on the whole window and asks whether to take them. It changes nothing itself.</summary>
public sealed class KTRCustomizePreviewController : KTRMultiLayoutUI<KTRCustomizePreviewElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    /// <summary>
    /// Reported under its name when the view is shown, so it must be set by then.
    /// </summary>
    PreviewType currentMode;

    public Action? onCancelCB { get; set; }
    public Action? onSetCB { get; set; }

    public bool IsCovering => currentlyDisplayedElement.isCovering;

    protected override IReadOnlyList<Template<KTRCustomizePreviewElements>> layoutPrefabs => [CustomizePreviewView.Any];

    public void Configure(PreviewType mode, KTRBackgroundDefinition background, KTRCardFaceDefinition face, KTRResourceDefinition back)
    {
        currentMode = mode;
        ForEachLayout(preview => preview.LoadPreviewForChoices(background, face, back, GameManager.instance.gameLogic.currentCardShadow));
    }

    /// <summary>For a preview of some looks only, to be called when it is opened.</summary>
    public void SetPreviewElementsVisibility(bool backgroundVisible, bool cardFacesVisible, bool cardBacksVisible) =>
        ForEachLayout(preview => preview.SetPreviewElementsVisibility(backgroundVisible, cardFacesVisible, cardBacksVisible));

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // The textures were made for the old window size; the looks themselves are still held by
        // the elements.
        ForEachLayout(static preview => preview.Draw());
    }

    public void ViewWasShown() => KTRAnalyticsManager.instance.LogEvent(
        AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.ENTERED_SURFACE_SELECTOR, "surface_type", currentMode.ToString());

    public void ViewWasDismissed() => Object.Destroy();

    public bool HandleBackButtonPressed()
    {
        // Going back counts as cancelling, the same as the button.
        onCancelCB.InvokeNullCheck();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(KTRCustomizePreviewElements preview)
    {
        // The callback is looked up at the click, not here, so it may be set or replaced after the
        // layout is connected.
        preview.cancelButton.Clicked.Add(() => onCancelCB.InvokeNullCheck());
        preview.setButton.Clicked.Add(() => onSetCB.InvokeNullCheck());
    }
}
