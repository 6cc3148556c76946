using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>One pack. There is nothing to press: the popup goes by itself.</summary>
static class AnimationCollectionPopupView
{
    public static readonly Template<KTRAnimationCollectionPopupElements> Any = Template.For<KTRAnimationCollectionPopupElements>("Collected", static popup =>
    {
        popup.packView = AnimationPackView.AddPack(popup.AddPanel(LocKey.KTR.WINNING_ANIMATION_COLLECTION_TITLE, AnimationPackView.PanelWidth));
        popup.closeButton.Object.Active = false;
    });
}
