using EntryPoint = Gildrun.Engagement.KTRTamskCrossPromoSpotData.TamskCrossPromoEntryPoint;

namespace Gildrun.Engagement;

/// <summary>A place for a game that the program itself names.</summary>
public sealed class KTRTamskCrossPromoButton : KTRCrossPromoButton
{
    public int tamskDataIndex;

    KTRTamskCrossPromoSpotData? game;
    EntryPoint place;

    /// <summary>For the results, whose games the manager knows.</summary>
    public override void SetupCrossPromoButton() =>
        Show(KTRTamskCrossPromoManager.instance.OrNull()?.tamskCrossPromoConfig.crossPromoTrayAppDataList, EntryPoint.ResultsTray);

    /// <summary>Shows the game of its number, if there is one.</summary>
    public void Show(IReadOnlyList<KTRTamskCrossPromoSpotData>? games, EntryPoint argPlace)
    {
        (game, place) = (games?.ElementAtOrDefault(tamskDataIndex) is { IsValid: true } found ? found : null, argPlace);
        SetImageAndTitle(game?.appIcon, game?.appTitle);
    }

    protected override void Click() => game?.OpenStorePageBrowser(place);
}
