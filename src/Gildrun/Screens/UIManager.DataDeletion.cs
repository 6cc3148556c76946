using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    public void AskToDeleteData() => ShowMessageBox(CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.GDPR_RTBF_HEADER))
        .SetMainText(KTRLocalization.Get(LocKey.KTR.GDPR_RTBF_BODY))
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Warning_")
        .SetButton1(KTRLocalization.Get(LocKey.KTR.GDPR_RTBF_GO_BACK), style: ButtonStyle.Green)
        .SetButton2(KTRLocalization.Get(LocKey.KTR.GDPR_RTBF_CONTINUE), DeleteData, ButtonStyle.Ivory));

    void DeleteData()
    {
        GameManager.instance.DeleteGameData(argAllowSaving: false);
        if (KTRPlayerPrefs.DoesPlayerPrefsDataExist(Folders.Data))
        {
            GameManager.instance.SetSavingIsAllowed(true);
            ShowMessageBox(CreateMessageBox()
                .SetTitle(KTRLocalization.Get(LocKey.KTR.GDPR_ERROR_HEADER))
                .SetMainText(KTRLocalization.Get(LocKey.KTR.GDPR_ERROR_BODY))
                .SetButton2(KTRLocalization.Get(LocKey.KTR.OK)));
            return;
        }
        ShowMessageBox(CreateMessageBox()
            .SetTitle(KTRLocalization.Get(LocKey.Game.APP_TITLE))
            .SetMainText(KTRLocalization.Get(LocKey.KTR.GDPR_RTBF_FINAL_BODY))
            .SetButton2(KTRLocalization.Get(LocKey.KTR.CLOSE), App.Quit)
            .SetCancelable(false));
    }
}
