/*
 * Builds the popup with an empty title and text, which the controller's SetTitleText and
 * SetMainText fill in.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>A few sentences, and nothing to press.</summary>
static class RevokedView
{
    public static readonly Template<KTRUserDataRightsRevokedElements> Any =
        Template.For<KTRUserDataRightsRevokedElements>("Data deleted", Build);

    static void Build(KTRUserDataRightsRevokedElements result)
    {
        var panel = result.AddPanel("", Style.ListWidth);
        result.closeButton.Object.Active = false;
        // Lies in a list, as in RequestStatusView, so that a long text can scroll.
        result.mainText = panel.AddList().AddBody("");
    }
}
