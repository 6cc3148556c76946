/*
 * Links the event's manager with its journey: choosing the event leads into a level or to the map,
 * and a won level may complete the event. It also sets how long a lock stays closed, from a remote
 * value.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRHolidayEventsManager
{
    /// <summary>When a lock that closes now opens again.</summary>
    public DateTime GetNextUnblockTime() => clock.latestDateTimeEver.AddHours(ReadHours("sagamap_blocker_duration_hours", 12));

    public override bool IsEventViewDisplayed() => journey.IsSagaMapShowing;
    public override bool ShouldHidePlayfieldButton() => IsEventViewDisplayed();

    /// <summary>A level was won, and counts.</summary>
    internal void OnLevelWon()
    {
        // A player who plays likes the event, whatever was answered before.
        if (ShouldTrackEngagement()) ResetEventPopupSuppression();
        // CountWin has raised the progress before this call, so the last win already shows here.
        if (!IsEventInProgress()) HandleEventCompleted();
    }

    protected override void ShowEventView(string entryPoint) => journey.ShowSagaMap(unlockNextLevel: false);

    protected override void HandleEventSelectedTyped(KTRHolidayEventInstance instance)
    {
        ReportSelection(instance);
        // Whoever has tried the event gets the map; a newcomer goes straight into a level.
        if (instance.HasEventBeenAttempted())
        {
            journey.ShowSagaMap(unlockNextLevel: false);
            return;
        }
        Logic.SetLastKnownEntryPoint("EventHubPlayButton");
        journey.LeaveGoalDeal(() => journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false));
    }

    /// <summary>
    /// A value of 0 or less becomes 1, so no wait is shorter than an hour.
    /// </summary>
    static int ReadHours(string key, int usual) => Math.Max(1, KTRGameManagerBase.instance.firebaseRemoteConfig.GetRemoteConfigValueInt(key, usual));
}
