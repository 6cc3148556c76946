using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Tells players of earlier versions, who were never told, what is done with their data.</summary>
public sealed class KTRPrivacyPolicy : Prompt
{
    public bool hasShown { get; private set; }

    /// <summary>Runs when the player has read it.</summary>
    public Action? onDismissed { get; init; }

    public override bool ShouldShow() => !hasShown;

    public override void Show()
    {
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.PRIVACY_POLICY_TITLE)
            .SetMainText(LocKey.KTR.PRIVACY_POLICY_MAIN_TEXT)
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Privacy_")
            .SetCancelable(false)
            .SetButton2(LocKey.KTR.OK, () =>
            {
                hasShown = true;
                KTRAdManager.instance.EnableDemographicAds(true);
                Report(KTRAnalyticsKeys.PRIVACY_OK);
                onDismissed?.Invoke();
            })
            .Show();
        Report(KTRAnalyticsKeys.PRIVACY_IMP);
    }

    // New players read it before their first deal.
    protected override void KeepMyData(KeptValues kept) => hasShown = kept.Keep("PrivacyPolicyMessageShown_1", hasShown) || GameManager.instance.isFreshInstall;
}
