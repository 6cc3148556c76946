using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>For players who don't want their data sold or shared.</summary>
public sealed class KTRUserDataRightsOptOutPopup_Legacy : KTRUserDataRightsConsentPopupController
{
    public void Init(Action goBack, Action accept) => Write(
        LocKey.KTR.GDPR_CONSENT_TITLE, LocKey.KTR.CONSENT_OPT_OUT_BODY_OK, new(LocKey.KTR.OK, accept), new Answer(LocKey.KTR.CONSENT_BACK, goBack));
}
