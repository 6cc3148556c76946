/*
 * Builds a strip as wide as its bar, anchored to the lower edge, and hands back its KTRBannerAd.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>The strip along the lower edge of a bar.</summary>
public static class BannerView
{
    public static KTRBannerAd AddBannerStrip(this SceneObject bar) => bar.AddElement("Banner", static strip =>
    {
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        // No height yet: KTRBannerAd sets it in Show and Hide.
        strip.Rect.SizeOffset = default;
        strip.Add<KTRBannerAd>(banner =>
        {
            banner.internalAdImage = strip.AddCover("Own banner", null);
            banner.internalAdImage.KeepsAspect = true;
            banner.internalAdButton = banner.internalAdImage.MakePressable();
            // Stays hidden until Show is given a banner of the game's own.
            banner.internalAdButton.Object.Active = false;
        });
    }).Get<KTRBannerAd>()!;
}
