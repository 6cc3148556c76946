/*
 * Shows a paged popup with an animated example that runs only while the view is shown; isShown
 * carries that state to HandlePageShown, which starts the example from its beginning.
 */
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Explains goals, with an example that is reached again and again.</summary>
public sealed class KTRGoalsTutorialController : KTRPaginatedPopupController
{
    bool isShown;

    protected override IReadOnlyList<Template<KTRPaginatedPopupElements>> layoutPrefabs => [GoalsTutorialView.Any];

    KTRGoalsTutorialElements Example => currentlyDisplayedElement.Object.GetInChildren<KTRGoalsTutorialElements>(inactiveToo: true)!;

    public override void ViewWasShown()
    {
        KTRGoalsManager.instance.OnGoalsTutorialWasShown();
        isShown = true;
        Example.StartAnimation();
    }

    public override void ViewWasDismissed()
    {
        isShown = false;
        Example.StopAnimation();
        base.ViewWasDismissed();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        // Example is looked up anew at each use, so the old one is stopped before the base call,
        // after which another element may be on display.
        Example.StopAnimation();
        base.HandleScreenSizeChanged(currentLayout);
        HandlePageShown();
    }

    // From its beginning for whoever comes to it.
    protected override void HandlePageShown()
    {
        if (isShown) Example.StartAnimation();
    }
}
