using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>A sentence, the code of the copy, and the way to it.</summary>
static class RequestStatusView
{
    public static readonly Template<KTRUserDataRightsRequestStatusElements> Any =
        Template.For<KTRUserDataRightsRequestStatusElements>("Copy status", Build);

    static void Build(KTRUserDataRightsRequestStatusElements status)
    {
        var panel = status.AddPanel(LocKey.KTR.GDPR_SETTINGS_PORTABILITY);
        status.closeButton.Object.Active = false;
        status.statusText = panel.AddBody("");
        var code = panel.AddColumn(Style.Tight);
        code.AddText(Style.CaptionText with { Align = TextAlign.Center }, LocKey.KTR.GDPR_PORTABILITY_CLAIM_CODE, Style.SoftInk);
        status.claimCodeText = code.AddText(Style.ValueText with { Align = TextAlign.Center }, "", Style.Moss);
        var buttons = panel.AddButtonRow();
        status.urlButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.GDPR_PORTABILITY_URL_BUTTON);
        status.doneButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE);
    }
}
