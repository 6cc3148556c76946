using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>Lies over the question, and says what a no means.</summary>
public sealed class KTRUserDataRightsConsentRevokedPopup_Legacy : KTRUserDataRightsConsentPopupController
{
    public void Init(Action goBack) => Write(LocKey.KTR.GDPR_CONSENT_TITLE, LocKey.KTR.GDPR_CONSENT_REVOKED_BODY, new(LocKey.KTR.CONSENT_BACK, goBack));
}
