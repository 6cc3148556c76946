using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>Stays until the window is closed: there is no player any more whose game could go on.</summary>
public sealed class KTRUserDataRightsRevokedController : PopupUI<KTRUserDataRightsRevokedElements>
{
    protected override IReadOnlyList<Template<KTRUserDataRightsRevokedElements>> layoutPrefabs => [RevokedView.Any];

    public void SetTitleText(Wording text) => ForEachLayout(result => result.title.Text = text.Text);
    public void SetMainText(Wording text) => ForEachLayout(result => result.mainText.Text = text.Text);
}
