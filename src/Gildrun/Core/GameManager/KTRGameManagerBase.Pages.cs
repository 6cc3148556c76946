using Gildrun.Engagement;
using Gildrun.Online;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    public static void ShowPrivacyPolicy() => ShowPage(LocKey.KTR.PRIVACY_POLICY, LegalPages.PrivacyPolicy);
    public static void ShowDrellwickTermsOfService() => ShowPage(LocKey.KTR.TERMS_OF_SERVICE, LegalPages.TermsOfService);

    /// <summary>Where the game can be rated, and got anew.</summary>
    public static void LaunchAppStorePage() => App.OpenLink(Contacts.GamePage ?? "");

    /// <summary>Who makes the game, and what else.</summary>
    public static void ShowDrellwickWebpage() => OpenPage(new(Path.GetFullPath(Path.Combine(Resources.Root, "Pages", "drellwick.html"))));

    /// <summary>Opens a page of this machine or of a server in the browser. Where there is none, the player learns where the page is.</summary>
    public static void OpenPage(Uri page)
    {
        var place = page.IsFile ? page.LocalPath : page.AbsoluteUri;
        if (page.IsFile ? App.OpenPage(place) : App.OpenLink(place)) return;

        KTRUIManager.instance.CreateMessageBox()
            .SetMainText(KTRLocalization.Get(LocKey.Game.NO_BROWSER, place))
            .SetButton2(LocKey.KTR.OK)
            .Show();
    }

    /// <summary>Asks before the browser comes forward.</summary>
    public static void ShowMoreGamesPopup()
    {
        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.MORE_GAMES)
            .SetMainText(LocKey.KTR.MORE_GAMES_POPUP_MESSAGE)
            .SetImage(MessageBoxImages.NewFeatures)
            .SetButton1(LocKey.KTR.CLOSE)
            .SetButton2(LocKey.KTR.MORE_GAMES_POPUP_CONFIRM, ShowDrellwickWebpage)
            .Show();
        LogEvent(KTRAnalyticsKeys.MORE_GAMES, services: AnalyticsServices.Flurry);
    }

    static void ShowPage(LocKey.KTR title, string text)
    {
        var page = KTRUIManager.instance.CreateMessageBox()
            .SetTitle(KTRLocalization.GetEnglishString(title))
            .SetMainText(text)
            .SetButton2(KTRLocalization.GetEnglishString(LocKey.KTR.OK));
        page.ForEachLayout(static elements => elements.mainText.Style = elements.mainText.Style with { Align = TextAlign.Left });
        page.Show();
    }
}
