/*
 * Puts the group on the menu's own object, so that a fade takes the panel along, and keeps the
 * list to which the controller adds the packs.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Celebrations;

/// <summary>All packs, one below the other.</summary>
static class AnimationCollectionMenuView
{
    public static readonly Template<KTRAnimationCollectionMenuElements> Any = Template.For<KTRAnimationCollectionMenuElements>("Collection", static menu =>
    {
        menu.packCollectionCanvasGroup = menu.Object.Add<Group>();
        menu.packCollectionContainer = menu.AddPanel(LocKey.KTR.WINNING_ANIMATION_COLLECTION_TITLE, AnimationPackView.PanelWidth).AddList();
    });
}
