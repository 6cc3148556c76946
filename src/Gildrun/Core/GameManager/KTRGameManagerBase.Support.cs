/*
 * Builds a support letter and hands it to the player's mail program. The body starts with room for
 * the player's own words, followed by facts about program, device, screen, language and analytics.
 * When no mail program takes the letter, a message box shows the address, so the player can still
 * write by hand.
 */
using System.Globalization;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Core;

// Players write to support with their own mail program, and see what they send.
public abstract partial class KTRGameManagerBase
{
    const string SupportAddress = "support@gildrun.example";

    public static void ShowCustomerSupportEmail()
    {
        // Logged before the mail is tried, so it counts clicks, even those that open no mail.
        LogEvent(KTRAnalyticsKeys.SUPPORT_CLICK, new Dictionary<string, string> { ["Type"] = "EMail" }, AnalyticsServices.FlurryAndTD);
        if (KTRUtil.OpenEmail(SupportAddress, $"{Device.ProductName} Support", GetGeneralCustomerSupportEmailInfo())) return;

        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING_TITLE)
            .SetMainText($"{KTRLocalization.Get(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING)}\n{SupportAddress}")
            .SetImage(MessageBoxImages.Warning)
            .SetButton2(LocKey.KTR.OK)
            .Show();
    }

    /// <summary>The player writes above what support needs to know.</summary>
    static string GetGeneralCustomerSupportEmailInfo() => "My problem/comment is:\n\n\n\n" + GetGeneralCustomerSupportInfo();

    /// <summary>
    /// The invariant culture gives numbers one form for support, such as 1,234.50, whatever the
    /// player's language. The two-letter code drops the region: de-DE is reported as German.
    /// </summary>
    static string GetGeneralCustomerSupportInfo() => string.Create(CultureInfo.InvariantCulture, $"""
        {Device.ProductName} Free version {KTRUtil.versionFull}
        Android Version={Device.OperatingSystem}
        Device Model={KTRUtil.GetDeviceModel()}, Brand={IPhoneSystem.Current.Brand}, Device={IPhoneSystem.Current.DeviceName}
        Screen Width={Screen.Width}, Height={Screen.Height}, DPI={KTRUtil.GetScreenDPI():N2}, Inches={KTRUtil.GetScreenDiagonal():N2}
        Language={CultureInfo.GetCultureInfo(Device.Culture.TwoLetterISOLanguageName).EnglishName}
        TD={KTRAnalyticsManager.instance.qvesManager.analyticsEnabled}
        TD UUID={KTRAnalyticsManager.GetTreasureDataUUID()}
        TD Session={KTRAnalyticsManager.instance.qvesManager.sessionID}

        """);
}
