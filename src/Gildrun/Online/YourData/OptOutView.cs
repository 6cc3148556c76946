/*
 * Builds the one layout of the opt-out popup and fills the element fields that start out null. The
 * controller's Connect uses the toggle and the button, so Build has to assign them before that.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>A few sentences, and a switch.</summary>
static class OptOutView
{
    public static readonly Template<KTRUserDataRightsOptOutElements> Any =
        Template.For<KTRUserDataRightsOptOutElements>("Rights of Californians", Build);

    static void Build(KTRUserDataRightsOptOutElements rights)
    {
        var panel = rights.AddPanel(LocKey.KTR.CCPA_CALIFORNIA_RIGHTS_TITLE, Style.ListWidth);
        // Leaves Done as the button to go by, and that is the one that stores the choice.
        rights.closeButton.Object.Active = false;
        rights.bodyText = panel.AddBody(LocKey.KTR.CCPA_OPT_OUT_SCREEN_BODY);
        rights.optOutButton = panel.AddToggleRow(LocKey.KTR.CCPA_OPT_OUT_SCREEN_TOGGLE);
        rights.doneButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    }
}
