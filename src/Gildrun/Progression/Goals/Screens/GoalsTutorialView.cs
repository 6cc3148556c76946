/*
 * Builds the popup that explains the goals, page by page, from the same rows and stars as the real
 * goals screen. Any hands three drawing methods to PaginatedPopupView, each wrapped by Page with
 * its text. The second page also gets a KTRGoalsTutorialElements, which receives the row and the
 * star it is to work with.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>Three pages: the goals of a day, one that is reached, and what all three bring.</summary>
static class GoalsTutorialView
{
    const float PageHeight = 760;
    const float TableHeight = 500;
    const float MedalSize = 260, StarSize = 150, ChestSize = 300;
    const int ExampleReward = 50;

    // The one in the middle.
    const int AnimatedStar = 1;

    public static readonly Template<KTRPaginatedPopupElements> Any = Template.For<KTRPaginatedPopupElements>("Goals explained", static popup =>
        PaginatedPopupView.Build(popup, LocKey.KTR.GOALS, PageHeight, TableHeight,
            Page(LocKey.KTR.GOALS_TUTORIAL_PAGE_1, AddMedals),
            Page(LocKey.KTR.GOALS_TUTORIAL_PAGE_2, AddExample),
            Page(LocKey.KTR.GOALS_TUTORIAL_PAGE_3, AddChest)));

    static Action<SceneObject> Page(Wording text, Action<SceneObject> draw) => PaginatedPopupView.Page(TableHeight, draw, text);

    static void AddMedals(SceneObject table)
    {
        table.StandInRow(Style.Wide, ChildAlignment.MiddleCenter);
        // Counts from 1, as the pictures do, and so runs up to and including numGoalSlots.
        for (var number = 1; number <= KTRGoalsManager.numGoalSlots; number++) table.AddPicture(Occasions.Goal(number), MedalSize, MedalSize);
    }

    static void AddExample(SceneObject table)
    {
        table.StandInColumn(Style.Close, ChildAlignment.MiddleCenter).Padding = new(Style.Gap, 0, Style.Gap, 0);
        var stars = AddStars(table);
        // The index picks the medal too, so the example carries the one of the middle goal,
        // matching the star above it.
        var row = table.AddGoal(AnimatedStar);
        row.isMuted = true;
        // The example is there to be looked at: without buttons and progress, the description and
        // the reward remain.
        row.buttonPlay.Object.Active = row.buttonSkip.Object.Active = row.parentProgress.Active = false;
        row.OverrideGoalDescText(KTRLocalization.Get(LocKey.KTR.GOAL_INFO_POPUP_EXAMPLE));
        // Both states get the amount, so it stays the same when the row changes from open to
        // reached.
        row.textRewardQty.Text = row.textRewardComplete.Text = ExampleReward.ToDelimitedString();
        // Row and star are handed over last, when both are complete.
        table.Add<KTRGoalsTutorialElements>(example => (example.goalView, example.star) = (row, stars[AnimatedStar]));
    }

    static void AddChest(SceneObject table)
    {
        table.StandInColumn(Style.Tight, ChildAlignment.MiddleCenter);
        // Goes past SetChecked, so the stars are full from the start without a fade, and the empty
        // places stay active beneath them.
        foreach (var star in AddStars(table)) star.goalCompleteParent.Object.Active = true;
        table.AddPicture(Occasions.Chest, ChestSize, ChestSize);
    }

    static GoalStar[] AddStars(SceneObject table)
    {
        var row = SceneObject.ForInterface("Stars", table);
        row.StandInRow(Style.Close, ChildAlignment.MiddleCenter);
        // One star for each slot, in order, which is why AnimatedStar can serve as an index here
        // and as the slot of the row.
        return [.. Enumerable.Range(0, KTRGoalsManager.numGoalSlots).Select(_ => row.AddStar(StarSize))];
    }
}
