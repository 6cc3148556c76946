/*
 * Gives the popup the pages that AchievementsTutorialView describes, and tells the goals manager
 * once the player has them in view.
 */
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Explains what a player earns and keeps.</summary>
public sealed class KTRAchievementsTutorialController : KTRPaginatedPopupController
{
    protected override IReadOnlyList<Template<KTRPaginatedPopupElements>> layoutPrefabs => [AchievementsTutorialView.Any];

    public override void ViewWasShown() => KTRGoalsManager.instance.OnGoalsAchievementsTutorialWasShown();
}
