/*
 * Lays out the goals popup with an explanation, a list that KTRGoalsController fills on
 * connecting, and the button that closes it.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

static class GoalsView
{
    public static readonly Template<KTRGoalsElements> Any = Template.For<KTRGoalsElements>("Goals", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.GOALS, Style.MenuWidth);
        panel.AddBody(LocKey.KTR.GOALS_TUTORIAL_PAGE_2);
        popup.rows = panel.AddList();
        popup.doneButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });
}
