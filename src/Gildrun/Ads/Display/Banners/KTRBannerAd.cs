using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>A strip that a view keeps free for a banner. Until one comes, it can show one of the game's own.</summary>
public sealed class KTRBannerAd : Component
{
    // Of the strip, above and below the picture.
    const float IMAGE_SCALE_DOWN_AMOUNT = 0.08f;

    public Button internalAdButton = null!;
    public Picture internalAdImage = null!;

    /// <summary>What the strip takes of the view: nothing while it is hidden.</summary>
    public float Height { get; private set; }

    /// <summary>As high as a banner, in units of the canvas.</summary>
    public static float GetUIAdjustedHeight() => MathF.Floor(
        KTRAdManager.GetBannerAdHeight() * KTRUtil.GetScreenDPI() / KTRUIManager.STANDARD_DPI / KTRUIManager.instance.GetCanvasScaleFactor().Y);

    public void Show(KTRInternalBannerAdDefinition? argDefinitionToShow = null)
    {
        Take(GetUIAdjustedHeight());
        internalAdButton.Object.Active = argDefinitionToShow is not null;
        internalAdButton.Clicked.RemoveAll();
        if (argDefinitionToShow is null) return;

        internalAdImage.Sprite = argDefinitionToShow.image;
        (internalAdImage.Rect.AnchorMin, internalAdImage.Rect.AnchorMax) = (new(0, IMAGE_SCALE_DOWN_AMOUNT), new(1, 1 - IMAGE_SCALE_DOWN_AMOUNT));
        internalAdButton.Clicked.Add(() =>
        {
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.INTERNAL_BANNER_AD_CLICK);
            App.OpenLink(argDefinitionToShow.clickUrl);
        });
    }

    public void Hide()
    {
        Take(0);
        internalAdButton.Object.Active = false;
    }

    void Take(float height)
    {
        Height = height;
        Rect.SizeOffset = Rect.SizeOffset with { Y = height };
    }
}
