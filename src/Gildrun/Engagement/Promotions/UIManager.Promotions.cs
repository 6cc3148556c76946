using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    KTRCrossPromoTrayScrolling? crossPromoTray;

    public void MarkMoreGames(bool isMarked) => MarkSettingsRow("MoreGames", isMarked);

    /// <summary>From the settings: to the tray, where a server has named games for it.</summary>
    public void ShowMoreGames()
    {
        if (!KTRCrossPromoManager.instance.toolbarGames.HasAny)
        {
            KTRGameManagerBase.ShowMoreGamesPopup();
            return;
        }
        DismissSettingsMenu();
        ToggleCrossPromoTray();
        KTRCrossPromoManager.instance.ClearCrossPromoBadge();
        MarkMoreGames(false);
    }

    /// <summary>Opens the tray of other games above the toolbar, or closes it.</summary>
    public void ToggleCrossPromoTray()
    {
        if (!KTRCrossPromoManager.instance.toolbarGames.HasAny) return;

        if (!crossPromoTray.Exists())
        {
            crossPromoTray = hud!.AddToolbarTray(toolBar.GetHeight());
            crossPromoTray.Object.ChildIndex = toolBar.Object.ChildIndex;
        }
        crossPromoTray.ToggleCrossPromoTray();
    }

    /// <summary>Shows other games below the figures, if there are any.</summary>
    public static void AddPromotionsTo(KTRResultsController results)
    {
        var hasOwnGames = KTRTamskCrossPromoManager.ShouldShowTamskCrossPromoTray();
        if (hasOwnGames) KTRTamskCrossPromoManager.instance.UpdateTamskCrossPromoParamsAfterWinning();
        if (hasOwnGames || KTRCrossPromoManager.instance.resultsGames.HasAny)
            results.AttachCustomContent(KTRResultsElements.ModularContentSection.Bottom, KTRResultsElements.ModularContentPlacement.After, [CrossPromoTrayView.InResults]);
    }
}
