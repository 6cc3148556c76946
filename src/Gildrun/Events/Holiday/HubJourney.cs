using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The levels of an event that stands in the hub. Its manager lets it begin and end, and keeps the records.</summary>
abstract class HubJourney(IJourneyOwner owner, KTRDealBase.Type dealType) : WeekJourney(dealType)
{
    const string CurrentTaskKey = "CurrentDealObjective.";
    const string ReplaysKey = "NumReplaysCurrentObjective";

    /// <param name="prefix">Stands before each key of the event.</param>
    public virtual void SaveMyData(KTRIStorageWriter writer, string prefix)
    {
        SaveTask(writer, prefix + CurrentTaskKey);
        writer.SetInt(prefix + ReplaysKey, numReplaysOfCurrentObjective);
    }

    public virtual void LoadMyData(KTRIStorageReader reader, string prefix) =>
        LoadTask(reader, prefix + CurrentTaskKey, reader.GetInt(prefix + ReplaysKey, 0));

    public override void OnEventGameDealt() => owner.OnLevelDealt();

    /// <summary>The event may have ended since the win, or another one begun.</summary>
    public override void ShowSagaMap(bool unlockNextLevel)
    {
        if (Event is null && unlockNextLevel) owner.ShowEndOfEvent();
        else base.ShowSagaMap(unlockNextLevel && levelsWon > 0);
    }

    protected override KTRHolidayEventInstance? Event => owner.activeEvent;
    protected override string popupPrefix => owner.popupPrefix;

    protected override void CountWin()
    {
        if (Event is not { } active) return;

        active.IncrementEventProgress();
        // The step is new from now on, also if the game is closed before the map shows it.
        if (active.rewardsStatus.Reach(active.levels.GetBadgeStatusForLevel(active.GetEventProgress()))) KTREventsHubManager.instance.LogRewardEarnedAnalytics();
        owner.OnLevelWon();
        StartBlockerTimerIfReached();
    }

    protected override void OnBadgeSeen() => owner.AttemptToShowCloudSavePopup();
    protected override DateTime GetNextUnblockTime() => owner.GetNextUnblockTime();
}
