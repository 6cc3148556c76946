/*
 * Builds a popup with a row of four places and fills them from the configuration's popup list. The
 * template creates the places once per layout, and Configure then hands the same list to each of
 * them, which picks its own game from it.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

/// <summary>Shows other games that the program itself names. It stays while their pages open.</summary>
public sealed class KTRTamskCrossPromoPopupController : PopupUI<KTRTamskCrossPromoPopupElement>
{
    const int Places = 4;
    const float NamesHeight = 110;

    static readonly Template<KTRTamskCrossPromoPopupElement> view = Template.For<KTRTamskCrossPromoPopupElement>("More games", static popup =>
    {
        var games = SceneObject.ForInterface("Games", popup.AddPanel(LocKey.KTR.TK_MORE_GAMES, Style.MenuWidth));
        games.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        // The number i ties a place to the game at that index, so the order of the list is the
        // order in the row.
        popup.tamskCrossPromoButtons = [.. Enumerable.Range(0, Places).Select(i => CrossPromoTrayView.AddOwnGame(games, i, nameHeight: NamesHeight))];
    });

    protected override IReadOnlyList<Template<KTRTamskCrossPromoPopupElement>> layoutPrefabs => [view];

    /// <summary>Games for which there is no place are left out.</summary>
    public void Configure(KTRTamskCrossPromoConfig argTamskCrossPromoConfig) => ForEachLayout(popup =>
    {
        foreach (var game in popup.tamskCrossPromoButtons)
            game.Show(argTamskCrossPromoConfig.crossPromoPopupAppDataList, KTRTamskCrossPromoSpotData.TamskCrossPromoEntryPoint.Popup);
    });
}
