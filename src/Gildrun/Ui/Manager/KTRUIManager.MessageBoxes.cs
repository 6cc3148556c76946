using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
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
    public void ShowQuitPopup() => CreateMessageBox()
        .SetTitle(LocKey.KTR.QUIT)
        .SetMainText(LocKey.KTR.QUIT_POPUP_BODY)
        .SetImage(MessageBoxImages.Sad)
        .SetButton1(LocKey.KTR.QUIT, KTRUtil.AndroidMoveTaskToBack)
        .SetButton2(LocKey.KTR.CANCEL)
        .Show();

    /// <summary>Says that something needs the internet.</summary>
    public void ShowNetworkNotAvailableMessageBox(Action? onDismissed = null) => CreateMessageBox()
        .SetMainText(LocKey.KTR.NONET2)
        .SetImage(MessageBoxImages.NoNetwork)
        .SetButton2(LocKey.KTR.OK, onDismissed)
        .Show(KTRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

    /// <summary>Lets the player try again, until there is internet or they give up.</summary>
    public void ShowRepeatableNetworkNotAvailableMessageBox(Func<bool> hasInternet, Action onSuccess)
    {
        var box = CreateMessageBox()
            .SetTitle(LocKey.KTR.REPEATABLE_NO_NET_HEADER)
            .SetMainText(LocKey.KTR.REPEATABLE_NO_NET_BODY)
            .SetImage(MessageBoxImages.NoNetwork)
            .SetDismissOnButton2Click(false);
        box.SetButton2(LocKey.KTR.RETRY, Retry).Show(KTRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

        void Retry() => DismissView(box, onComplete: hasInternet() ? onSuccess : () => ShowRepeatableNetworkNotAvailableMessageBox(hasInternet, onSuccess));
    }

    /// <summary>Says that a server did not do what it was asked for.</summary>
    public void ShowGenericNetworkErrorMessageBox(Action? onDismissed = null) => CreateMessageBox()
        .SetMainText(LocKey.KTR.GDPR_ERROR_BODY)
        .SetImage(MessageBoxImages.NoNetwork)
        .SetButton2(LocKey.KTR.OK, onDismissed)
        .Show();

    /// <summary>Says that the table turns with the window, to players who had chosen how it lies.</summary>
    public void ShowOrientationLockSettingRemovedPopup()
    {
        var box = CreateMessageBox()
            .SetTitle(LocKey.KTR.ORIENTATION_SETTING_REMOVED_POPUP_HEADER)
            .SetMainText(LocKey.KTR.ORIENTATION_SETTING_REMOVED_POPUP_BODY)
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Orientation_Setting")
            .SetButton2(LocKey.KTR.OK);
        box.ChangeImageSize(isRectangleImage: true, portraitMultiplier: 1.2f, landscapeMultiplier: 0.6f);
        box.Show();
    }

    /// <summary>Asks before a new deal ends the game in progress. With <paramref name="isGoalsRedeal"/> it is the same deal again.</summary>
    public void ShowDealForfeitPopup(Action deal, bool isGoalsRedeal = false, Wording answer = default) => CreateMessageBox()
        .SetTitle(LocKey.KTR.DEAL_IN_PROGRESS_TITLE)
        .SetMainText(isGoalsRedeal ? LocKey.KTR.GOAL_DEAL_IN_PROGRESS_MESSAGE : LocKey.KTR.DEAL_IN_PROGRESS_MESSAGE)
        .SetImage(MessageBoxImages.Warning)
        .SetButton1(LocKey.KTR.CANCEL)
        .SetButton2(!answer.IsEmpty ? answer : isGoalsRedeal ? LocKey.KTR.REDEAL : LocKey.KTR.NEW_DEAL, deal)
        .Show();
}
