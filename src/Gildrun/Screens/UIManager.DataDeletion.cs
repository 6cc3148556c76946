/*
 * Erases the player's data once a warning is confirmed, then looks whether any is left and either
 * lets the game go on or offers to quit it.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    public void AskToDeleteData() => CreateMessageBox()
        .SetTitle(LocKey.KTR.GDPR_RTBF_HEADER)
        .SetMainText(LocKey.KTR.GDPR_RTBF_BODY)
        .SetImage(MessageBoxImages.Warning)
        .SetButton1(LocKey.KTR.GDPR_RTBF_GO_BACK, style: ButtonStyle.Green)
        .SetButton2(LocKey.KTR.GDPR_RTBF_CONTINUE, DeleteData, ButtonStyle.Ivory)
        .Show();

    void DeleteData()
    {
        GameManager.instance.DeleteGameData(argAllowSaving: false);
        // Success is judged by what can still be found in the folder, not by an answer from the
        // deletion.
        if (KTRPlayerPrefs.DoesPlayerPrefsDataExist(Folders.Data))
        {
            // The deletion switched saving off; a player who stays in the game needs it on again.
            GameManager.instance.SetSavingIsAllowed(true);
            CreateMessageBox()
                .SetTitle(LocKey.KTR.GDPR_ERROR_HEADER)
                .SetMainText(LocKey.KTR.GDPR_ERROR_BODY)
                .SetButton2(LocKey.KTR.OK)
                .Show();
            return;
        }
        CreateMessageBox()
            .SetTitle(LocKey.Game.APP_TITLE)
            .SetMainText(LocKey.KTR.GDPR_RTBF_FINAL_BODY)
            .SetButton2(LocKey.KTR.CLOSE, App.Quit)
            .SetCancelable(false)
            .Show();
    }
}
