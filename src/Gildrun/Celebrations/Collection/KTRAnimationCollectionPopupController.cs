/*
 * Runs the popup that plays a new animation into its pack. SetNewlyUnlockedAnimation must come
 * before the view is shown: it builds the items in each layout and keeps the name by which
 * ViewWasShown finds the one to animate.
 */
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Celebrations;

/// <summary>Shows after a win which animation has joined its pack. It lasts as long as the celebration.</summary>
public sealed class KTRAnimationCollectionPopupController : PopupUI<KTRAnimationCollectionPopupElements>
{
    string newlyUnlockedAnimation = "";

    protected override IReadOnlyList<Template<KTRAnimationCollectionPopupElements>> layoutPrefabs => [AnimationCollectionPopupView.Any];

    public void SetNewlyUnlockedAnimation(KTRWinningAnimations collection, string animationName)
    {
        newlyUnlockedAnimation = animationName;
        // The name must belong to a pack. For any other the index is -1, and SetCollectionPack
        // would use it to index the packs.
        var pack = collection.GetWinningAnimationPackIndexWithAnimation(animationName);
        ForEachLayout(popup => popup.packView.SetCollectionPack(collection, pack, isPackUnlocked: true));
    }

    public override void ViewWasShown()
    {
        KTRCoreAudioHooks.instance.animationCollectionUnlocked.Play();
        ForEachLayout(popup => popup.packView.PlayUnlockedAnimationAnimation(newlyUnlockedAnimation));
        if (UIManager.instance.IsTapToSkipWinAnimEnabled()) UIManager.instance.SetTapToSkipVisibility(true, forceTopLayer: true);
    }
}
