using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

public sealed partial class KTRMessageBoxController
{
    const string ImageFolder = "Images/";

    // A coin's free middle, and how far it lies above that of the picture, to which the shadow belongs.
    const float CoinFace = 0.44f, CoinRise = 11;

    static readonly TextStyle imageNumber = Style.NumberText with { Size = 110 };

    /// <summary>A picture by its name below the folder of images, such as "Message Box Images/img_messagebox_success".</summary>
    public KTRMessageBoxController SetImage(string imageName)
    {
        imageAsset?.Unload();
        imageAsset = KTRResourcesAssetLoader.LoadAsset<Sprite>(ImageFolder + imageName);
        return SetImage(imageAsset?.asset);
    }

    public KTRMessageBoxController SetImage(Sprite? image) => Apply(elements => elements.mainImage.Sprite = image);

    /// <summary>A circle out of a photo, which the box takes over: over its edge corners would stick out.</summary>
    public KTRMessageBoxController SetPhoto(Texture photo)
    {
        var picture = Photo.CutRound(photo);
        photo.Destroy();
        return SetImage(new Sprite(picture)).SetOnDismissedCompleteAction(picture.Destroy);
    }

    /// <summary>Some words on the lower edge of the picture.</summary>
    public KTRMessageBoxController AddImageCaption(string caption) => Apply(elements => elements.mainImage.AddCaption(caption));

    /// <summary>A number on the picture of a coin.</summary>
    public KTRMessageBoxController AddImageNumber(string number, Color color) => Apply(elements =>
    {
        var text = elements.mainImage.AddText(imageNumber, color, CoinFace);
        text.Text = number;
        text.Rect.AnchoredPosition = new(0, CoinRise);
    });

    public KTRMessageBoxController SetAnimatedImage(string path)
    {
        KTRLogger.LogErrorFormat("Attempted to setup message box with an animated image without a video player: {0}", path);
        return this;
    }

    public KTRMessageBoxController SetImageMaterial(Material material) => Apply(elements => elements.mainImage.Material = material);

    /// <summary>Makes the picture so many times as large as it is, and twice as wide as high on demand.</summary>
    public void ChangeImageSize(bool isRectangleImage = false, float portraitMultiplier = 1.3f, float landscapeMultiplier = 0.7f) =>
        ChangeImageSize(_ => isRectangleImage ? 2 : 1, portraitMultiplier, landscapeMultiplier);

    /// <summary>Makes the picture so many times as large as it is, in its own proportions.</summary>
    public void ChangeImageSizeUsingImageAspectRatio(float portraitMultiplier = 1.3f, float landscapeMultiplier = 0.7f) =>
        ChangeImageSize(static image => image.Sprite is { Size: var size } ? size.X / size.Y : 1, portraitMultiplier, landscapeMultiplier);

    /// <summary>A dark panel with light texts.</summary>
    public void SetBlueTheme(bool isBlue = false) => Apply(elements => elements.SetNight(isBlue));

    /// <summary>Beams of light behind the picture.</summary>
    public void GodRaysEnabled(bool isEnabled) => Apply(elements => elements.godRays.Object.Active = isEnabled);

    /// <summary>A ring of lights behind the picture.</summary>
    public void DotBlurEnabled(bool isEnabled) => Apply(elements => elements.dotBlur.Object.Active = isEnabled);

    /// <summary>The largest size for which the picture of a box was made, among those for this device.</summary>
    public Vector2 GetMainImageSizeForLayout(KTRLayout.LayoutDevices device)
    {
        var size = Vector2.Zero;
        foreach (var template in layoutPrefabs)
            if (template.Prototype.layoutType.IsDeviceMatch(device)) size = Vector2.Max(size, template.Prototype.mainImage.DesignedSize);
        return size;
    }

    void ChangeImageSize(Func<Medallion, float> aspectOf, float portraitMultiplier, float landscapeMultiplier) => Apply(elements =>
    {
        var isLandscape = elements.layoutType.orientation == KTRLayout.LayoutOrientations.Landscape;
        var height = elements.mainImage.Size.X * (isLandscape ? landscapeMultiplier : portraitMultiplier);
        elements.mainImage.Size = new(height * aspectOf(elements.mainImage), height);
    });
}
