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
        var panel = status.AddPanel(LocKey.KTR.GDPR_SETTINGS_PORTABILITY, Style.ListWidth);
        status.closeButton.Object.Active = false;
        // How long a code is lies with the server. It scrolls, so that the buttons stay on the screen.
        var texts = panel.AddList().AddColumn(Style.Gap);
        status.statusText = texts.AddBody("");
        var code = texts.AddColumn(Style.Tight);
        code.AddText(Style.CaptionText with { Align = TextAlign.Center }, LocKey.KTR.GDPR_PORTABILITY_CLAIM_CODE, Style.SoftInk);
        status.claimCodeText = code.AddText(Style.ValueText with { Align = TextAlign.Center, IsPlain = true }, "", Style.Moss);
        var buttons = panel.AddButtonRow();
        status.urlButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.GDPR_PORTABILITY_URL_BUTTON);
        status.doneButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    }
}
