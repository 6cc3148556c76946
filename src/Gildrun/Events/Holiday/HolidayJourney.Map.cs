using Gildrun.Maps;

namespace Gildrun.Events;

sealed partial class HolidayJourney
{
    protected override (Sprite? Left, Sprite? Right) Ornaments => Event?.eventDefinition?.eventHubIcon is { } badge ? (badge, badge) : default;

    public bool IsSagaMapShowing => false;
    public void DismissSagaMap() { }
    public override void ShowSagaMap(bool unlockNextLevel) => Screens.UIManager.instance.ShowPlayMenu();

    void StartBlockerTimerIfReached(KTRHolidayEventInstance active)
    {
        var blocker = active.levels.blockerDefinition;
        if (highestUnlockedLevel == blocker.blockerLevel)
            (blocker.blockerTimerState, blocker.blockerUnblockTime) = (KTRSagaMapBlockerDefinition.BlockerState.InProgress, manager.GetNextUnblockTime());
    }
}
