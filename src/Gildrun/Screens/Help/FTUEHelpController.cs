using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Explains the game, a rule on each page.</summary>
public sealed class FTUEHelpController : GuideUI
{
    protected override IReadOnlyList<Template<KTRPaginatedPopupElements>> layoutPrefabs => [HelpView.Any];

    protected override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        Dismiss();
    }
}
