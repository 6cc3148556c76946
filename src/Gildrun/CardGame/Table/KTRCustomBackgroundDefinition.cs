using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.CardGame;

/// <summary>Photos of the player's under the cards: one for wide windows, one for upright ones. They are offered while both files are there and whole.</summary>
public sealed class KTRCustomBackgroundDefinition : KTRBackgroundDefinition
{
    public const int CUSTOM_BACKGROUND_ID = int.MinValue;

    const string CUSTOM_BACKGROUND_BASE_FILE_NAME = "CustomBackground_{0}.jpg";
    const string CUSTOM_BACKGROUND_PREVIEW_BASE_FILE_NAME = "{0}_thumb";
    const string LANDSCAPE_NAME = "ls";
    const string PORTRAIT_NAME = "por";

    // It lies on the table until the game ends, also when its file has gone.
    byte[]? photo;

    public KTRCustomBackgroundDefinition() =>
        (name, UniqueId, DisplayOrder) = ("CustomBackground", CUSTOM_BACKGROUND_ID, CUSTOM_BACKGROUND_ID);

    public override bool IsActive => !IsMissing;
    public override bool IsMissing => !Photo.IsReadable(GetLandscapeName()) || !Photo.IsReadable(GetPortraitName());

    public static string GetLandscapeName() => PathOf(LANDSCAPE_NAME);
    public static string GetPortraitName() => PathOf(PORTRAIT_NAME);
    public static string GetLandscapeThumbnailName() => PathOf(string.Format(CUSTOM_BACKGROUND_PREVIEW_BASE_FILE_NAME, LANDSCAPE_NAME));
    public static string GetPortraitThumbnailName() => PathOf(string.Format(CUSTOM_BACKGROUND_PREVIEW_BASE_FILE_NAME, PORTRAIT_NAME));

    public override string[] GetCustomizationUIAssetNames() => [KTRUIManager.isPortrait ? GetPortraitThumbnailName() : GetLandscapeThumbnailName()];

    public override byte[]? LoadDrawing(string assetName)
    {
        if (assetName != resourceName && Photo.IsReadable(assetName)) return File.ReadAllBytes(assetName);

        if (IsActive) photo = File.ReadAllBytes(KTRUIManager.isPortrait ? GetPortraitName() : GetLandscapeName());
        return photo;
    }

    /// <summary>A photo is drawn for the window as it is, and shown whole.</summary>
    public override Vector2 GetPictureSize(float width, float height) => new(width, height);

    public override void ReadAhead() { }

    protected override Texture? Draw(string assetName, int width, int height) =>
        LoadDrawing(assetName) is { } drawing ? Photo.Cover(drawing, width, height) : null;

    static string PathOf(string photo) => Path.Combine(KTRUtil.GetPersistentDataPath(), string.Format(CUSTOM_BACKGROUND_BASE_FILE_NAME, photo));
}
