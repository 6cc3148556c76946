using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A photo of the player's on the backs of the cards. It is offered while its file is there and whole.</summary>
public sealed class KTRCustomCardBackDefinition : KTRResourceDefinition
{
    public const int CUSTOM_CARD_BACK_ID = int.MinValue;

    const string CUSTOM_CARD_BACK_FILE_NAME = "CustomBack.png";

    public KTRCustomCardBackDefinition() =>
        (name, UniqueId, DisplayOrder, resourceName) = ("CustomCardBack", CUSTOM_CARD_BACK_ID, CUSTOM_CARD_BACK_ID, "CustomBack");

    public override bool IsActive => !IsMissing;
    public override bool IsMissing => !Texture.IsPhoto(GetCustomCardBackFilePath());

    public static string GetCustomCardBackFilePath() => Path.Combine(KTRUtil.GetPersistentDataPath(), CUSTOM_CARD_BACK_FILE_NAME);

    public override byte[]? LoadDrawing(string assetName) => IsActive ? File.ReadAllBytes(GetCustomCardBackFilePath()) : null;

    public override void ReadAhead() { }

    protected override Texture? Draw(string assetName, int width, int height) =>
        LoadDrawing(assetName) is { } photo ? Texture.FromPhoto(photo, width, height) : null;
}
