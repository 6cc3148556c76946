using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>
/// The event of the week in a game without a hub of events: ten levels with tasks, badges and locks on the way. Where there is a hub it
/// does nothing but remember its old weeks, which the holiday event takes over.
/// </summary>
public sealed partial class KTRWeeklyEventsManager : KTRSingletonManagerBehaviour<KTRWeeklyEventsManager>, IPlayedEvent
{
    readonly EventClock clock = new();
    readonly WeeklyJourney journey;

    public KTRWeeklyEventsManager() => journey = new(this);

    /// <summary>The present week; null only before the first one.</summary>
    public KTRWeeklyEventInstance? activeEvent { get; private set; }

    public KTRWeeklyEventsArchives archives { get; } = new();

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;
    static FirebaseRemoteConfig RemoteValues => KTRGameManagerBase.instance.firebaseRemoteConfig;

    public static bool IsFeatureAvailable() => instance.Exists() && instance.IsFeatureEnabled();
    public bool IsFeatureEnabled() => !KTREventsHubManager.IsFeatureAvailable();

    public override void DoFirstUpdate()
    {
        KTRGoalStatWinWeeklyEventGame.CurrentWeek = () => activeEvent is { } active && !active.IsEventCompleted() ? active.eventDefinitionId : null;
        if (!IsFeatureEnabled()) return;

        if (KTRGameManagerBase.instance.isFreshInstall) DelayWeeklyEventsOnFreshInstall();
        Hud.CreateEventsPlayfieldButton(this);
        Hud.OpenDoorsToEvents(ShowBadgeScreen);
        clock.UpdateLatestDateTimeEver();
        RefreshEventIfNeeded();
        UpdateExcludedBlockerLevels();
        Hud.eventsPlayfieldButton!.SetEvent(activeEvent!);
        if (journey.IsPlayingEventDeal()) journey.ResumeTask();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!IsFeatureEnabled()) return;

        clock.UpdateLatestDateTimeEver();
        // A week that ended now would take the deal away, and its win with it.
        if (!Logic.IsWaitingOnAnimationForGameWon() && !Logic.IsDoingWinningSequence() && !journey.IsLeadingOn) RefreshEventIfNeeded();
        journey.DoUpdate(timeVals);
        Hud.eventsPlayfieldButton!.DoUpdate(timeVals);
    }

    /// <summary>Opens the map.</summary>
    public void ShowWeeklyEvent()
    {
        KTRCoreAudioHooks.instance.sagaMapPlayfieldButton.Play();
        journey.ShowSagaMap(unlockNextLevel: false);
        if (ShouldWeeklyEventsBeDelayed()) endingSoonPopupHighPriority = true;
    }

    /// <summary>When a lock that closes now opens again.</summary>
    internal DateTime GetNextUnblockTime() => clock.GetTimeIn(RemoteValues.GetRemoteConfigValueInt("sagamap_blocker_duration_hours", 24));

    internal void OnWeeklyEventGameDealt()
    {
        activeEvent!.MarkEventAttempted();
        shouldShowNewEventPopupForCurrEvent = false;
        tutorialEndDate ??= activeEvent.GetEventEndTime();
    }

    /// <summary>A level was won, and counts.</summary>
    internal void OnLevelWon()
    {
        var active = activeEvent!;
        active.rewardsStatus.Reach(active.levels.GetBadgeStatusForLevel(active.GetEventProgress()));
        if (active.IsEventCompleted()) RecordPaceOfCurrentEvent();
        archives.SetDataForWeek(new()
        {
            definitionId = active.eventDefinitionId - 1,
            startDate = active.GetEventStartTime(),
            endDate = active.GetEventEndTime().AddSeconds(-1),
            badgeEarnedStatus = (KTRWeeklyEventBadgeStatus)active.rewardsStatus.badgeStep,
            dealsCompleted = active.GetEventProgress(),
            hasBeenCompleted = active.IsEventCompleted(),
        });
        KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(
            KTRConversionEventType.EventsBadgeEarned, archives.GetWeekArchives().Sum(static week => (int)week.badgeEarnedStatus));
    }
}
