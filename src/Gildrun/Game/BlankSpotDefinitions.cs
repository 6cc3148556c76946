using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The pictures of an empty place for cards: plain, with an arrow, and with a cross.</summary>
public sealed class BlankSpotDefinitions : DataAsset
{
    public KTRCardStackBackgroundDefinition[] blanksSpotDefinitions { get; } = [Spot("spot")];
    public KTRCardStackBackgroundDefinition[] blanksSpotArrowDefinitions { get; } = [Spot("spot_again")];
    public KTRCardStackBackgroundDefinition[] blanksSpotXDefinitions { get; } = [Spot("spot_closed")];

    static KTRCardStackBackgroundDefinition Spot(string picture) =>
        new() { assetBundleName = "Images/Cards/suits", backgroundAssetNames = [picture], IsDefault = true };
}
