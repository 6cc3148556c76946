namespace Gildrun.CardGame;

/// <summary>The fronts of all cards. Its resource name is a pattern: {0} is the letter of the suit, {1} the rank.</summary>
public sealed class KTRCardFaceDefinition : KTRResourceDefinition
{
    /// <summary>The cards that are drawn.</summary>
    public KTRCardAssetNameList cardList { get; init; } = KTRCardAssetNameList.All;

    /// <summary>Those that show what is special about it.</summary>
    public KTRCardAssetNameList previewCards { get; init; } = new("s1", "h13", "c12", "d11", "s10", "h7", "c5", "d2");

    public override string[] GetCustomizationUIAssetNames() => previewCards.GetCardAssetNames(resourceName);

    public override string[] GetResourceFileNames() => cardList.GetCardAssetNames(resourceName);

    public string FormatCardFaceName(Suit suit, Rank rank) => string.Format(resourceName, KTRCardAssetNameList.LetterOf(suit), (int)rank);
}
