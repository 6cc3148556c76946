/*
 * Builds the bars over an event's map by handing SagaMapBars two callbacks: AddName fills a column
 * with the map's name and the time left, the other adds the badge button and the border around the
 * play button.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The bars over the map of an event.</summary>
static class SagaMapScreenView
{
    const float BorderReach = 14;

    public static readonly Template<KTREventsHubSagaMapScreenElements>[] Layouts = SagaMapBars.For<KTREventsHubSagaMapScreenElements>(
        AddName,
        static (screen, bar) =>
        {
            screen.rewardsButton = bar.AddWayOn(Icons.Badge, LocKey.KTR.WEEKLY_EVENT_BADGE_COLLECTION_SETTINGS_BUTTON);
            // The negative insets let the border reach 14 units past the button on each side.
            screen.buttonPlayChallengeBorder = bar.Play.Object.AddCover("Challenge", Frames.Chosen, -BorderReach, -BorderReach, -BorderReach, -BorderReach);
        });

    static void AddName(KTREventsHubSagaMapScreenElements screen, SceneObject content)
    {
        var column = content.AddColumn(0);
        column.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        screen.sagaMapNameText = column.AddLine(Style.SectionText with { SmallestSize = 34 }, "", Style.LightGold);
        screen.textCountdownTimer = column.AddTimeLeft();
    }
}
