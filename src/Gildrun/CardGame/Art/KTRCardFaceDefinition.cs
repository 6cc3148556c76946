namespace Gildrun.CardGame;

/// <summary>The fronts of all cards. Its resource name is a pattern: {0} is the letter of the suit, {1} the rank.</summary>
public sealed class KTRCardFaceDefinition : KTRResourceDefinition
{
    /// <summary>The cards that are drawn.</summary>
    public KTRCardAssetNameList cardList { get; init; } = KTRCardAssetNameList.All;

    public override string[] GetResourceFileNames() => cardList.GetCardAssetNames(resourceName);

    public string FormatCardFaceName(Suit suit, Rank rank) => string.Format(resourceName, KTRCardAssetNameList.LetterOf(suit), (int)rank);
}
