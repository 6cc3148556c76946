/*
 * Fills one pack's panel: a numbered header, a hint while the pack is locked, and one item for
 * each animation in it. SetCollectionPack comes first, because the other two methods work only on
 * the items it has made.
 */
using Gildrun.Services;
using static Gildrun.Celebrations.KTRAnimationCollectionPackItemView;

namespace Gildrun.Celebrations;

/// <summary>A pack by its number, with all of its animations.</summary>
public sealed class KTRAnimationCollectionPackView : Component
{
    public Label packHeaderLabel = null!;

    /// <summary>Says how a pack is opened.</summary>
    public Label packSubheaderLabel = null!;
    public SceneObject itemCollectionContainer = null!;

    readonly List<KTRAnimationCollectionPackItemView> packItemViews = [];

    public void SetCollectionPack(KTRWinningAnimations collection, int index, bool isPackUnlocked)
    {
        packHeaderLabel.Text = KTRLocalization.Get(LocKey.KTR.WINNING_ANIMATION_COLLECTION_PACK_NAME, index + 1);
        packSubheaderLabel.Object.Active = !isPackUnlocked;
        foreach (var animation in collection.winningAnimationPacks[index].winningAnimations)
        {
            var item = AnimationPackView.AddItem(itemCollectionContainer);
            // A locked pack wins over the collection: even an animation that was already collected
            // shows as Locked there. HasWinningAnimationBeenCollected decides only in an unlocked
            // pack.
            item.SetItemData(animation, !isPackUnlocked ? CollectionState.Locked
                : collection.HasWinningAnimationBeenCollected(animation.name) ? CollectionState.Collected : CollectionState.Uncollected);
            packItemViews.Add(item);
        }
    }

    /// <summary>Lets the player press what was collected.</summary>
    public void SetPackItemViewsCollectedButtonPressedCallback(Action<KTRWinningAnimationObject> onPressed)
    {
        foreach (var item in packItemViews) item.SetCollectedButtonPressedCallback(onPressed);
    }

    /// <summary>
    /// Exact, case-sensitive match on the name; when no item of this pack bears it, nothing plays.
    /// </summary>
    public void PlayUnlockedAnimationAnimation(string newlyUnlocked) => packItemViews.Find(item => item.dataObject.name == newlyUnlocked)?.PlayUnlockedAnimation();
}
