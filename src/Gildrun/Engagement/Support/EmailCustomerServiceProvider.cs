using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Engagement;

/// <summary>Lets players write to support with their own mail program, and see what they send.</summary>
public sealed class EmailCustomerServiceProvider
{
    readonly GildrunServiceDataCenter serviceDataCenter = new();

    public void ContactUs()
    {
        var address = Contacts.SupportMail ?? "";
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SUPPORT_CLICK, "Type", "EMail");
        if (KTRUtil.OpenEmail(address, $"{Device.ProductName} Support", GetEmailBody())) return;

        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING_TITLE)
            .SetMainText($"{KTRLocalization.Get(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING)}\n{address}")
            .SetImage(MessageBoxImages.Warning)
            .SetButton2(LocKey.KTR.OK)
            .Show();
    }

    // The player writes above the facts, and can take out any of them.
    string GetEmailBody() => "My problem/comment is:\n\n\n\n" + serviceDataCenter.RetrieveEmailData();
}
