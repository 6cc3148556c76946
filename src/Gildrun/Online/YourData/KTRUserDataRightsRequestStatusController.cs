/*
 * Shows a status sentence and a claim code that its caller hands in, and asks the server nothing
 * itself. Both setters go through ForEachLayout, so no layout is left with an old text.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>Tells how far the player's copy is, and leads to it.</summary>
public sealed class KTRUserDataRightsRequestStatusController : PopupUI<KTRUserDataRightsRequestStatusElements>
{
    protected override IReadOnlyList<Template<KTRUserDataRightsRequestStatusElements>> layoutPrefabs => [RequestStatusView.Any];

    public void SetStatusText(Wording text) => ForEachLayout(status => status.statusText.Text = text.Text);
    public void SetClaimCode(string code) => ForEachLayout(status => status.claimCodeText.Text = code);

    protected override void Connect(KTRUserDataRightsRequestStatusElements status)
    {
        // Binds the method to the manager's instance, which therefore has to exist before a layout
        // is connected.
        status.urlButton.Clicked.Add(KTRUserDataRightsManager.instance.GoToPortabilityResultsWebSite);
        status.doneButton.Clicked.Add(Dismiss);
    }
}
