using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>Asks all others. Words in the text lead to the way to opt out.</summary>
public sealed class KTRUserDataRightsCCPAConsentPopup_Legacy : KTRUserDataRightsConsentPopupController
{
    public void Init(Action approve) => Write(LocKey.KTR.GDPR_CONSENT_TITLE, LocKey.KTR.CCPA_NEW_DISCLOSURE_BODY_B, new(LocKey.KTR.ACCEPT, approve));
}
