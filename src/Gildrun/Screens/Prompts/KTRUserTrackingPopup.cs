using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Prepares the player for the system's own question whether the game may follow them. A desktop never asks it.</summary>
public sealed class KTRUserTrackingPopup : Prompt
{
    bool hasShownPopup;

    public override bool ShouldShow() => false;

    public override void Show()
    {
        var body = KTRAdManager.instance.GetAdParamString("UserTrackingPrePopupBody",
            KTRLocalization.Get(LocKey.KTR.USER_TRACKING_PRE_POPUP_DEFAULT_BODY, KTRLocalization.Get(LocKey.Game.APP_TITLE)));
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.USER_TRACKING_PRE_POPUP_TITLE)
            .SetMainText(body)
            .SetImage(MessageBoxImages.AppIcon)
            .SetCancelable(false)
            .SetButton2(LocKey.KTR.OK, static () => Report(KTRAnalyticsKeys.AD_USER_TRACKING_PRE_POPUP_CLICKED))
            .SetOnDismissedCompleteAction(HandleAnswered)
            .Show();
        Report(KTRAnalyticsKeys.AD_USER_TRACKING_PRE_POPUP_SHOWN);
    }

    protected override void KeepMyData(KeptValues kept) => hasShownPopup = kept.Keep("UserTrackingPrePopupShown", hasShownPopup);

    // Where the system has no question, its answer is there at once.
    void HandleAnswered()
    {
        hasShownPopup = true;
        Report(KTRAnalyticsKeys.AD_USER_TRACKING_POPUP_COMPLETE);
    }
}
