/*
 * Edits a copy of the stored CCPA choice, which the toggle reads and writes through Bind. Only
 * Finish, run by the Done button, carries the copy over to the flags.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>Lets a Californian say no to the sale of their data, or yes again. It holds once they are done.</summary>
public sealed class KTRUserDataRightsOptOutController : PopupUI<KTRUserDataRightsOptOutElements>
{
    bool currentlyOptedOut = KTRUserDataRightsFlags.CCPA_HasUserOptedOut();

    protected override IReadOnlyList<Template<KTRUserDataRightsOptOutElements>> layoutPrefabs => [OptOutView.Any];

    protected override void Connect(KTRUserDataRightsOptOutElements rights)
    {
        Bind(rights.optOutButton, () => currentlyOptedOut, value => currentlyOptedOut = value);
        // The keys have to match the link ids in the body text; OnPointerClick ignores an id that
        // isn't here.
        rights.links = new Dictionary<string, Action>
        {
            ["TOS"] = KTRGameManagerBase.ShowDrellwickTermsOfService,
            ["PP"] = KTRGameManagerBase.ShowPrivacyPolicy,
        };
        rights.doneButton.Clicked.Add(Finish);
    }

    void Finish()
    {
        // Reads the stored flag again, so a toggle switched there and back writes nothing and the
        // manager isn't told.
        if (currentlyOptedOut != KTRUserDataRightsFlags.CCPA_HasUserOptedOut())
        {
            if (currentlyOptedOut) KTRUserDataRightsFlags.CCPA_UserOptOut();
            else KTRUserDataRightsFlags.CCPA_UserOptIn();
            // Comes after the flag is written, so the manager can already read the new choice.
            KTRUserDataRightsManager.instance.OnCaliforniaRightsSettingChanged();
        }
        Dismiss();
    }
}
