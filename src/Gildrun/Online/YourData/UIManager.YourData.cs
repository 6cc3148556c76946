/*
 * Points four entries of doors at flows of KTRUserDataRightsManager, whose instance must exist
 * first, because the methods are bound to it here.
 */
using Gildrun.Online;

namespace Gildrun.Screens;

// What the law lets players ask for.
public sealed partial class UIManager
{
    void OpenDoorsToYourData()
    {
        var rights = KTRUserDataRightsManager.instance;
        doors.dataCopy = rights.StartPortabilityRequestFlow;
        doors.dataDeletion = rights.StartDeleteMyDataFlow;
        doors.consentRevocation = rights.StartRevocationFlow;
        doors.californiaRights = rights.ShowCaliforniaRightsPopup;
    }
}
