namespace Gildrun.Engagement;

/// <summary>The games that the program itself names, for each place in which they are shown.</summary>
public sealed record KTRTamskCrossPromoConfig
{
    public IReadOnlyList<KTRTamskCrossPromoSpotData> crossPromoTrayAppDataList { get; init; } = [];
    public IReadOnlyList<KTRTamskCrossPromoSpotData> crossPromoPopupAppDataList { get; init; } = [];
}
