using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>Begins with a level of the weekly event: the one after "--wins".</summary>
static class TrialLevel
{
    public static void Deal()
    {
        if (KTRHolidayEventsManager.instance.activeEvent is not { } active) return;

        var journey = Journey.Of(KTRDealBase.Type.HolidayEvent)!;
        if (int.TryParse(App.Arguments["wins"], out var wins))
        {
            active.SetEventProgress(wins);
            active.rewardsStatus.badgeStep = active.levels.GetBadgeStatusForLevel(wins);
            journey.Restart();
        }
        GameManager.instance.gameLogic.DealLevel(journey);
    }
}
