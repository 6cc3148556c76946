/*
 * Fills the inherited popup with the GDPR question, with approve on the main button and decline on
 * the other one.
 */
using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>Asks Europeans, who may say no.</summary>
public sealed class KTRUserDataRightsGDPRConsentPopup_Legacy : KTRUserDataRightsConsentPopupController
{
    public void Init(Action approve, Action decline) => Write(
        LocKey.KTR.GDPR_CONSENT_TITLE, LocKey.KTR.GDPR_CONSENT_BODY, new(LocKey.KTR.CONSENT_ACCEPT, approve), new Answer(LocKey.KTR.CONSENT_DECLINE, decline));
}
