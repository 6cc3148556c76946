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

    // The cards wear it until the game ends, also when the file has gone.
    byte[]? photo;

    public KTRCustomCardBackDefinition() =>
        (name, UniqueId, DisplayOrder, resourceName) = ("CustomCardBack", CUSTOM_CARD_BACK_ID, CUSTOM_CARD_BACK_ID, "CustomBack");

    public override bool IsActive => !IsMissing;
    public override bool IsMissing => !Photo.IsReadable(GetCustomCardBackFilePath());

    public static string GetCustomCardBackFilePath() => Path.Combine(KTRUtil.GetPersistentDataPath(), CUSTOM_CARD_BACK_FILE_NAME);

    public override byte[]? LoadDrawing(string assetName)
    {
        if (IsActive) photo = File.ReadAllBytes(GetCustomCardBackFilePath());
        if (photo is null) return null;

        return Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(Resources.LoadBytes(Rim)!).Replace(Place, Place + Convert.ToBase64String(photo)));
    }

    public override void ReadAhead() { }

    protected override Texture? Draw(string assetName, int width, int height) =>
        LoadDrawing(assetName) is { } drawing ? Texture.FromSvg(drawing, width, height) : null;
}
