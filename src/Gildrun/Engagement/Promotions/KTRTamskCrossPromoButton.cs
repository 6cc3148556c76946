namespace Gildrun.Engagement;

/// <summary>A place for a game that the program itself names.</summary>
public sealed class KTRTamskCrossPromoButton : KTRCrossPromoButton
{
    public int tamskDataIndex;

    KTRTamskCrossPromoSpotData? Game => KTRTamskCrossPromoManager.instance.OrNull()?.tamskCrossPromoConfig.crossPromoTrayAppDataList.ElementAtOrDefault(tamskDataIndex);

    public override void SetupCrossPromoButton() => SetImageAndTitle(Game?.appIcon, Game?.appTitle);

    protected override void Click() => Game?.OpenStorePageBrowser(KTRTamskCrossPromoSpotData.TamskCrossPromoEntryPoint.ResultsTray);
}
