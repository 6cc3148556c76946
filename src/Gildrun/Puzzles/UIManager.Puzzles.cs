using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Puzzles;

namespace Gildrun.Screens;

// The pictures that the player puts together.
public sealed partial class UIManager
{
    /// <summary>Shows how a won piece finds its place.</summary>
    /// <param name="onDone">When the player goes on.</param>
    public KTRPuzzleViewController ShowPuzzleView(KTRPuzzleUpdateResult result, Action? onDone)
    {
        var screen = InstantiateMultiLayoutUI<KTRPuzzleViewController>();
        ShowView(screen, playDefaultSound: false);
        screen.Configure(result, onDone);
        return screen;
    }

    /// <summary>All pictures that the player has or works on.</summary>
    /// <param name="argAnalyticEventName">Reports where the player comes from.</param>
    public void ShowPuzzleGallery(string argAnalyticEventName)
    {
        if (IsShowingUI<KTRPuzzleGalleryController>()) return;

        ShowView(InstantiateMultiLayoutUI<KTRPuzzleGalleryController>());
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, argAnalyticEventName);
    }

    /// <summary>One of them, large.</summary>
    public void ShowPuzzleGalleryDetail(KTRBackgroundDefinition picture, Action? onPreviewSet, KTRPuzzleDetailController.Neighbor onChangePage)
    {
        if (IsShowingUI<KTRPuzzleDetailController>()) return;

        var detail = InstantiateMultiLayoutUI<KTRPuzzleDetailController>();
        (detail.onPreviewSetCB, detail.onChangePageCB) = (onPreviewSet, onChangePage);
        detail.ConfigureWithResourceDefinition(picture);
        ShowView(detail);
    }

    /// <summary>Shows a picture as the background, without cards, and takes it if the player says so.</summary>
    public void PreviewPuzzle(KTRBackgroundDefinition? picture, Action onSet, Action? onCancel = null) =>
        ShowCustomizePreviewer(PreviewType.Background, picture ?? Logic.currentBackground, Logic.currentCardFace, Logic.currentCardBack, onSet, onCancel)
            ?.SetPreviewElementsVisibility(backgroundVisible: true, cardFacesVisible: false, cardBacksVisible: false);
}
