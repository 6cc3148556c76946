using System.Text;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A photo of the player's on the backs of the cards. It is offered while its file is there and whole.</summary>
public sealed class KTRCustomCardBackDefinition : KTRResourceDefinition
{
    public const int CUSTOM_CARD_BACK_ID = int.MinValue;

    const string CUSTOM_CARD_BACK_FILE_NAME = "CustomBack.png";

    // A card's rim. The photo follows this word.
    const string Rim = "Images/Cards/backs/photo.svg";
    const string Place = "base64,";

    public KTRCustomCardBackDefinition() =>
        (name, UniqueId, DisplayOrder, resourceName) = ("CustomCardBack", CUSTOM_CARD_BACK_ID, CUSTOM_CARD_BACK_ID, "CustomBack");

    public override bool IsActive => !IsMissing;
    public override bool IsMissing => !Photo.IsReadable(GetCustomCardBackFilePath());

    public static string GetCustomCardBackFilePath() => Path.Combine(KTRUtil.GetPersistentDataPath(), CUSTOM_CARD_BACK_FILE_NAME);

    public override byte[]? LoadDrawing(string assetName)
    {
        if (!IsActive) return null;

        var photo = Place + Convert.ToBase64String(File.ReadAllBytes(GetCustomCardBackFilePath()));
        return Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(Resources.LoadBytes(Rim)!).Replace(Place, photo));
    }

    public override void ReadAhead() { }

    protected override Texture? Draw(string assetName, int width, int height) =>
        LoadDrawing(assetName) is { } drawing ? Texture.FromSvg(drawing, width, height) : null;
}
