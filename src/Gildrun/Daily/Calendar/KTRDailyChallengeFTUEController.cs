using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>Explains the deals of the days, their crowns and the trophies.</summary>
public sealed class KTRDailyChallengeFTUEController : KTRPaginatedPopupController
{
    protected override IReadOnlyList<Template<KTRPaginatedPopupElements>> layoutPrefabs => [DailyChallengeHelpView.Any];

    protected override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        Dismiss();
    }
}
