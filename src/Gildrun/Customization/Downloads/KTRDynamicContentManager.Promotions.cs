/*
 * Picks a promotion to show and remembers how the player answered. AttemptToShowDlcPromo takes the
 * first one that IsDue accepts, notes it in seenPromos and opens a message box. Putting it off may
 * add its backgrounds to newBgIds, which HandleCustomizationPageWillBeViewed turns into a badge
 * and clears once the backgrounds are viewed.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Customization;

// How the player hears of new backgrounds.
public sealed partial class KTRDynamicContentManager
{
    const int NUM_REMEMBERED_PROMOS = 10;
    const int LongestPictureSide = 1024;

    KTRDynamicContentPromo[] promos = [];

    /// <summary>Tells of the first promotion that is due and has all it needs.</summary>
    public bool AttemptToShowDlcPromo()
    {
        foreach (var promo in promos)
        {
            // The picture is loaded only for a promotion that is due. One whose picture does not
            // load is passed over without being marked as seen, so a later call can try it again.
            if (!IsDue(promo) || Photo.Load(dlcImageCache.GetFilepathForUrl(promo.popupImageUrl), LongestPictureSide) is not { } picture) continue;

            seenPromos.Add(promo.promotionId);
            // The oldest stands first, so the eleventh pushes out index 0. A promotion forgotten
            // in this way can be shown again while its dates allow it.
            if (seenPromos.Count > NUM_REMEMBERED_PROMOS) seenPromos.RemoveAt(0);
            Show(promo, picture);
            return true;
        }
        return false;
    }

    /// <summary>Marks the tab of the backgrounds while there are new ones, and shows the player the first of them there.</summary>
    public void HandleCustomizationPageWillBeViewed(KTRCustomizePickerController argPicker, CustomizationType argTypeToView)
    {
        // The first in the order of the manifest, as newBgIds has no order of its own.
        if (Array.Find(dynamicBackgrounds, background => newBgIds.Contains(background.UniqueId) && background.IsActive) is not { } newBackground) return;

        var isSeen = argTypeToView == CustomizationType.Backgrounds;
        argPicker.SetBadgeVisibleOnTab(CustomizationType.Backgrounds, show: !isSeen);
        if (!isSeen) return;

        argPicker.ScrollToItemWithId(newBackground.UniqueId);
        newBgIds.Clear();
    }

    /// <summary>
    /// Both ends of the period count. One missing or inactive target is enough to hold the
    /// promotion back. An empty list has to be refused separately, because TrueForAll accepts it
    /// and Show reads the first target.
    /// </summary>
    bool IsDue(KTRDynamicContentPromo promo) =>
        KTRDateTime.Now >= promo.minDate && KTRDateTime.Now <= promo.maxDate
        && promo.targetBackgroundIds.Length > 0 && !seenPromos.Contains(promo.promotionId) && dlcImageCache.IsImageCached(promo.popupImageUrl)
        && Array.TrueForAll(promo.targetBackgroundIds, id => Array.Exists(dynamicBackgrounds, background => background.UniqueId == id && background.IsActive));

    void Show(KTRDynamicContentPromo promo, Texture photo)
    {
        UIManager.instance.CreateMessageBox()
            .SetTitle(promo.popupTitle)
            .SetMainText(promo.popupBody)
            .SetPhoto(photo)
            .SetButton1(LocKey.KTR.MAYBE_LATER, PutOff)
            .SetButton2(LocKey.KTR.CUSTOMIZE, () =>
                UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds)?.ScrollToItemWithId(promo.targetBackgroundIds[0]))
            .SetCancelAction(PutOff)
            .Show();

        void PutOff()
        {
            if (promo.badgeSettings) newBgIds.UnionWith(promo.targetBackgroundIds);
        }
    }
}
