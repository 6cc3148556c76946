using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    public static void ShowPrivacyPolicy() => ShowPage(LocKey.KTR.PRIVACY_POLICY, LegalPages.PrivacyPolicy);
    public static void ShowDrellwickTermsOfService() => ShowPage(LocKey.KTR.TERMS_OF_SERVICE, LegalPages.TermsOfService);

    static void ShowPage(LocKey.KTR title, string text)
    {
        var page = KTRUIManager.instance.CreateMessageBox()
            .SetTitle(KTRLocalization.GetEnglishString(title))
            .SetMainText(text)
            .SetButton2(KTRLocalization.GetEnglishString(LocKey.KTR.OK));
        page.ForEachLayout(static elements => elements.mainText.Style = elements.mainText.Style with { Align = TextAlign.Left });
        KTRUIManager.instance.ShowMessageBox(page);
    }
}
