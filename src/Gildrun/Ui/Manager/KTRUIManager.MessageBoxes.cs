using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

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
    public void ShowQuitPopup() => ShowMessageBox(CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.QUIT))
        .SetMainText(KTRLocalization.Get(LocKey.KTR.QUIT_POPUP_BODY))
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Cry_")
        .SetButton1(KTRLocalization.Get(LocKey.KTR.QUIT), KTRUtil.AndroidMoveTaskToBack)
        .SetButton2(KTRLocalization.Get(LocKey.KTR.CANCEL)));
}
