using Gildrun.CardGame;
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRCustomizePreviewElements : KTRMultiLayoutElementBase
{
    public Picture backgroundImage = null!;
    public Picture[] cardFaceImages = [];
    public Picture cardBackImage = null!;

    /// <summary>One below each card.</summary>
    public Picture[] cardShadowImages = [];
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton setButton = null!;

    readonly List<Texture> cardAssets = [];
    KTRBackgroundDefinition bgPreview = null!;
    Texture? backgroundAsset;

    public void LoadPreviewForChoices(
        KTRBackgroundDefinition background, KTRCardFaceDefinition face, KTRResourceDefinition back, KTRCardShadowDefinition shadow)
    {
        bgPreview = background;
        UpdateBackground();
        var names = face.GetCustomizationUIAssetNames();
        for (var i = 0; i < cardFaceImages.Length; i++) Draw(cardFaceImages[i], face, names[i % names.Length]);
        Draw(cardBackImage, back, back.GetResourceFileNames()[0]);
        foreach (var image in cardShadowImages) Draw(image, shadow, shadow.resourceName);
    }

    /// <summary>Draws the background for the window as it is now.</summary>
    public void UpdateBackground()
    {
        var size = bgPreview.GetPictureSize(Screen.Width, Screen.Height);
        backgroundAsset.OrNull()?.Destroy();
        backgroundImage.Texture = backgroundAsset = bgPreview.DrawAsset(bgPreview.resourceName, (int)size.X, (int)size.Y);
        backgroundImage.Coordinates = bgPreview.GetUVRectForBackground(Screen.Width, Screen.Height);
        backgroundImage.Color = bgPreview.backgroundTint;
    }

    protected override void OnDestroyed()
    {
        backgroundAsset.OrNull()?.Destroy();
        foreach (var asset in cardAssets) asset.Destroy();
    }

    void Draw(Picture image, KTRResourceDefinition look, string name)
    {
        var size = image.Rect.Size * KTRUIManager.instance.GetCanvasScaleFactor();
        if (look.DrawAsset(name, (int)MathF.Round(size.X), (int)MathF.Round(size.Y)) is not { } asset) return;

        cardAssets.Add(asset);
        image.Texture = asset;
    }
}
