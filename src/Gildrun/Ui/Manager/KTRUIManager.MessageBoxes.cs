using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
    const string NoNetworkImage = "Message Box Images/Img_Popup_Icon_MessageBox_Wifi_";

    /// <summary>A new box, to be told what it shows.</summary>
    public KTRMessageBoxController CreateMessageBox(SceneObject? parent = null) => InstantiateMultiLayoutUI<KTRMessageBoxController>(parent);

    /// <summary>Shows a box over everything else; with a name that is reported.</summary>
    public void ShowMessageBox(KTRMessageBoxController box, string? analyticsPopupName = null,
        IReadOnlyDictionary<string, string>? analyticsParams = null, bool playMessageBoxSound = true)
    {
        ShowView(box, playDefaultSound: playMessageBoxSound);
        if (analyticsPopupName is not null) KTRAnalyticsManager.instance.FirePopupShownEvent(analyticsPopupName, analyticsParams);
    }

    /// <summary>Lets a box go, also from below others.</summary>
    public void DismissMessageBox(KTRMessageBoxController box) => DismissView(box);

    /// <summary>Asks before it closes the game.</summary>
    public void ShowQuitPopup() => ShowMessageBox(CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.QUIT))
        .SetMainText(KTRLocalization.Get(LocKey.KTR.QUIT_POPUP_BODY))
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Cry_")
        .SetButton1(KTRLocalization.Get(LocKey.KTR.QUIT), KTRUtil.AndroidMoveTaskToBack)
        .SetButton2(KTRLocalization.Get(LocKey.KTR.CANCEL)));

    /// <summary>Says that something needs the internet.</summary>
    public void ShowNetworkNotAvailableMessageBox(Action? onDismissed = null) => ShowMessageBox(CreateMessageBox()
        .SetMainText(KTRLocalization.Get(LocKey.KTR.NONET2))
        .SetImage(NoNetworkImage)
        .SetButton1(KTRLocalization.Get(LocKey.KTR.OK), onDismissed), KTRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

    /// <summary>Lets the player try again, until there is internet or they give up.</summary>
    public void ShowRepeatableNetworkNotAvailableMessageBox(Func<bool> hasInternet, Action onSuccess)
    {
        var box = CreateMessageBox()
            .SetTitle(KTRLocalization.Get(LocKey.KTR.REPEATABLE_NO_NET_HEADER))
            .SetMainText(KTRLocalization.Get(LocKey.KTR.REPEATABLE_NO_NET_BODY))
            .SetImage(NoNetworkImage)
            .SetDismissOnButton1Click(false);
        ShowMessageBox(box.SetButton1(KTRLocalization.Get(LocKey.KTR.RETRY), Retry), KTRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

        void Retry() => DismissView(box, onComplete: hasInternet() ? onSuccess : () => ShowRepeatableNetworkNotAvailableMessageBox(hasInternet, onSuccess));
    }

    /// <summary>Says that a server did not do what it was asked for.</summary>
    public void ShowGenericNetworkErrorMessageBox(Action? onDismissed = null) => ShowMessageBox(CreateMessageBox()
        .SetMainText(KTRLocalization.Get(LocKey.KTR.GDPR_ERROR_BODY))
        .SetImage(NoNetworkImage)
        .SetButton1(KTRLocalization.Get(LocKey.KTR.OK), onDismissed));

    /// <summary>Says that the table turns with the window, to players who had chosen how it lies.</summary>
    public void ShowOrientationLockSettingRemovedPopup()
    {
        var box = CreateMessageBox()
            .SetTitle(KTRLocalization.Get(LocKey.KTR.ORIENTATION_SETTING_REMOVED_POPUP_HEADER))
            .SetMainText(KTRLocalization.Get(LocKey.KTR.ORIENTATION_SETTING_REMOVED_POPUP_BODY))
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Orientation_Setting")
            .SetButton1(KTRLocalization.Get(LocKey.KTR.OK));
        box.ChangeImageSize(isRectangleImage: true, portraitMultiplier: 1.2f, landscapeMultiplier: 0.6f);
        ShowMessageBox(box);
    }

    /// <summary>Asks before a new deal ends the game in progress. With <paramref name="isGoalsRedeal"/> it is the same deal again.</summary>
    public void ShowDealForfeitPopup(Action deal, bool isGoalsRedeal = false) => ShowMessageBox(CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.DEAL_IN_PROGRESS_TITLE))
        .SetMainText(isGoalsRedeal ? KTRLocalization.Get(LocKey.KTR.GOAL_DEAL_IN_PROGRESS_MESSAGE) : KTRLocalization.Get(LocKey.KTR.DEAL_IN_PROGRESS_MESSAGE))
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Warning_")
        .SetButton1(KTRLocalization.Get(LocKey.KTR.CANCEL))
        .SetButton2(isGoalsRedeal ? KTRLocalization.Get(LocKey.KTR.REDEAL) : KTRLocalization.Get(LocKey.KTR.NEW_DEAL), deal));
}
