using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Another game that the program itself names, with a page for each place in which it is shown.</summary>
public sealed record KTRTamskCrossPromoSpotData(string appTitle, Sprite appIcon, string popupURL, string resultsTrayURL)
{
    public enum TamskCrossPromoEntryPoint { Popup = 0, ResultsTray = 1 }

    public bool IsValid => !string.IsNullOrWhiteSpace(appTitle) && appIcon.Exists();

    /// <summary>False when no page could be opened.</summary>
    public bool OpenStorePageBrowser(TamskCrossPromoEntryPoint argEntryPoint)
    {
        var url = argEntryPoint == TamskCrossPromoEntryPoint.ResultsTray ? resultsTrayURL : popupURL;
        if (!string.IsNullOrWhiteSpace(url)) return App.OpenLink(url);

        KTRLogger.LogErrorFormat("App Store URL not defined for Tamsk Cross Promo entry point {0}", argEntryPoint);
        return false;
    }
}
