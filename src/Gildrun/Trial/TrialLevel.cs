using Gildrun.CardGame;
using Gildrun.Events;

namespace Gildrun.Trial;

/// <summary>Begins with a level of the weekly event: the one after "--wins".</summary>
static class TrialLevel
{
    public static void Deal()
    {
        if (KTRHolidayEventsManager.instance is not { activeEvent: { } active } manager) return;

        if (int.TryParse(App.Arguments["wins"], out var wins))
        {
            active.SetEventProgress(wins);
            active.rewardsStatus.badgeStep = active.levels.GetBadgeStatusForLevel(wins);
            Journey.Of(KTRDealBase.Type.HolidayEvent)!.Restart();
        }
        active.ResetEventAttemptedFlag();
        manager.HandleEventSelected(active);
    }
}
