/*
 * Deletes the player's data or takes back their consent, in the same steps with other wording. A
 * warning leads to a typed confirmation, then consent and the request itself go to the service,
 * and only a good answer lets Delete remove what is kept here. ShowDeleteMyDataFinal goes straight
 * to that last step. A popup then tells the result, or names files that are still there.
 */
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

// The end of all that is kept of the player, by itself or together with their consent.
public sealed partial class KTRUserDataRightsManager
{
    /// <summary>
    /// With seven files left, five paths are listed and an ellipsis stands on the sixth line.
    /// </summary>
    const int MostNamedFiles = 5;

    /// <summary>
    /// Question and Warning belong to the first box. Title serves three times: over the typed
    /// confirmation, on its red button and over the result.
    /// </summary>
    sealed record Farewell(
        GDPRRequestType Request, LocKey.KTR Question, LocKey.KTR Warning, LocKey.KTR Title, LocKey.KTR Code, LocKey.KTR Result);

    static readonly Farewell deletion = new(
        GDPRRequestType.Delete, LocKey.KTR.GDPR_RTBF_HEADER, LocKey.KTR.GDPR_RTBF_BODY,
        LocKey.KTR.GDPR_SETTINGS_RTBF, LocKey.KTR.GDPR_CONFIRMATION_RTBF_CODE, LocKey.KTR.GDPR_RTBF_FINAL_BODY);
    /// <summary>
    /// PathFor sends Delete and Revoke to the same address, and ParametersFor treats them alike.
    /// </summary>
    static readonly Farewell revocation = new(
        GDPRRequestType.Revoke, LocKey.KTR.GDPR_SETTINGS_REVOKE_CONSENT_TITLE, LocKey.KTR.GDPR_REVOKE_WARNING_BODY,
        LocKey.KTR.GDPR_SETTINGS_REVOKE_CONSENT_TITLE, LocKey.KTR.GDPR_SETTINGS_REVOKE_CONSENT, LocKey.KTR.GDPR_REVOKED_FINAL_BODY);

    public void StartDeleteMyDataFlow() => StartGDPRServiceFlow(() => Warn(deletion));
    public void StartRevocationFlow() => StartGDPRServiceFlow(() => Warn(revocation));

    /// <summary>The player had their data deleted elsewhere, and it goes from here, too.</summary>
    public static void ShowDeleteMyDataFinal() => Delete(deletion);

    void Warn(Farewell farewell) => Hud.CreateMessageBox()
        .SetTitle(farewell.Question)
        .SetMainText(farewell.Warning)
        .SetImage(MessageBoxImages.Warning)
        .SetButton1(LocKey.KTR.GDPR_RTBF_GO_BACK)
        .SetButton2(LocKey.KTR.GDPR_RTBF_CONTINUE, () => AskToConfirm(farewell), ButtonStyle.Red)
        .Show();

    void AskToConfirm(Farewell farewell)
    {
        var question = Hud.InstantiateMultiLayoutUI<KTRUserDataRightsConfirmationController>();
        question.SetTexts(farewell.Title, LocKey.KTR.GDPR_CONFIRMATION_RTBF_BODY, farewell.Code);
        question.SetDeleteConfirmButton(farewell.Title, () => GiveGDPRConsent(() => Ask(farewell.Request, _ => Delete(farewell))));
        Hud.ShowView(question);
    }

    static void Delete(Farewell farewell)
    {
        // Fetched before the deletion, since afterwards the list may no longer name what was
        // there.
        var files = KeptFiles.All;
        GameManager.instance.DeleteGameData(argAllowSaving: false);
        // Another program may hold some open.
        string[] left = [.. files.Select(static file => file.Path).Where(File.Exists)];
        // Also done when files are left: they change only the title and text below.
        KTRUserDataRightsFlags.UserConsentRevoked();

        var result = Hud.InstantiateMultiLayoutUI<KTRUserDataRightsRevokedController>();
        result.SetTitleText(left.Length == 0 ? farewell.Title : LocKey.KTR.GDPR_ERROR_HEADER);
        result.SetMainText(left.Length == 0 ? farewell.Result : KTRLocalization.Get(LocKey.Game.DATA_LEFT, List(left)));
        Hud.ShowView(result);
    }

    // One by one: the folder may hold other things.
    static string List(string[] files) => string.Join('\n', files.Take(MostNamedFiles)) + (files.Length > MostNamedFiles ? "\n…" : "");
}
