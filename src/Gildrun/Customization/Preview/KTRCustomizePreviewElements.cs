/*
 * Draws one layout's sample table: a background, some card faces, a card back and their shadows.
 * LoadPreviewForChoices stores the four looks and Draw turns them into textures of the size now
 * needed. Those textures belong to this object, which destroys them before the next drawing and
 * when it is itself destroyed.
 */
using Gildrun.CardGame;
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRCustomizePreviewElements : KTRMultiLayoutElementBase
{
    public Picture backgroundImage = null!;
    public Picture[] cardFaceImages = [];
    public Picture cardBackImage = null!;

    /// <summary>One below each card, the back last.</summary>
    public Picture[] cardShadowImages = [];
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton setButton = null!;

    /// <summary>
    /// What the last Draw got from DrawAsset and has to be destroyed here.
    /// </summary>
    readonly List<Texture> assets = [];
    KTRBackgroundDefinition background = null!;
    KTRCardFaceDefinition face = null!;
    KTRResourceDefinition back = null!;
    KTRCardShadowDefinition shadow = null!;

    public void LoadPreviewForChoices(
        KTRBackgroundDefinition newBackground, KTRCardFaceDefinition newFace, KTRResourceDefinition newBack, KTRCardShadowDefinition newShadow)
    {
        (background, face, back, shadow) = (newBackground, newFace, newBack, newShadow);
        Draw();
    }

    /// <summary>Draws all for the window as it is now.</summary>
    public void Draw()
    {
        // The old textures go first, or each change of window size would add another set.
        CleanupResources();
        var size = background.GetPictureSize(Screen.Width, Screen.Height);
        Show(backgroundImage, background, background.resourceName, size);
        backgroundImage.Coordinates = background.GetUVRectForBackground(Screen.Width, Screen.Height);
        backgroundImage.Color = background.backgroundTint;
        var names = face.GetCustomizationUIAssetNames();
        // Names are used in turn when there are more pictures than names: three names on five
        // pictures give 0, 1, 2, 0, 1. The check for an empty list also keeps the remainder from
        // dividing by zero.
        for (var i = 0; i < cardFaceImages.Length && names.Length > 0; i++) Show(cardFaceImages[i], face, names[i % names.Length]);
        Show(cardBackImage, back, back.GetResourceFileNames()[0]);
        foreach (var image in cardShadowImages) Show(image, shadow, shadow.resourceName);
    }

    public void SetPreviewElementsVisibility(bool backgroundVisible, bool cardFacesVisible, bool cardBacksVisible)
    {
        // Without its background the preview no longer counts as covering the window.
        backgroundImage.Enabled = isCovering = backgroundVisible;
        foreach (var image in cardFaceImages) image.Enabled = cardFacesVisible;
        cardBackImage.Enabled = cardBacksVisible;
        // Shadows follow the card above them by index. With four faces and five shadows, 0 to 3 go
        // with the faces and 4 with the back.
        for (var i = 0; i < cardShadowImages.Length; i++) cardShadowImages[i].Enabled = i < cardFaceImages.Length ? cardFacesVisible : cardBacksVisible;
    }

    protected override void OnDestroyed() => CleanupResources();

    void CleanupResources()
    {
        foreach (var asset in assets) asset.Destroy();
        assets.Clear();
    }

    /// <summary>
    /// The rectangle is scaled up to the pixels it takes: 100 by 150 at a factor of 2 asks for 200
    /// by 300.
    /// </summary>
    void Show(Picture image, KTRResourceDefinition look, string name) =>
        Show(image, look, name, image.Rect.Size * KTRUIManager.instance.GetCanvasScaleFactor());

    void Show(Picture image, KTRResourceDefinition look, string name, Vector2 size)
    {
        var asset = look.DrawAsset(name, (int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        image.Texture = asset;
        // A missing texture is not noted, so CleanupResources has nothing to destroy for it.
        if (asset.Exists()) assets.Add(asset);
    }
}
