using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

// What the end of one week and the beginning of the next one mean for a player who is there.
public abstract partial class JourneyEventsManager<TManager>
{
    static UIManager Hud => UIManager.instance;

    // The player also sees what the win has brought on the map.
    protected override bool IsCelebratingWin => base.IsCelebratingWin || journey.IsLeadingOn;

    public void ShowEndOfEvent()
    {
        if (AttemptToShowEventExpiredPrompt()) return;

        if (expiredEvent?.IsEventCompleted() != true)
        {
            Hud.ShowPlayMenu();
            return;
        }
        KTREventsHubManager.instance.ShowEventsHub();
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    protected override void HandleEventLeft(KTRHolidayEventInstance instance)
    {
        if (!journey.IsPlayingEventDeal()) return;

        Logic.FinishBeforeSaving();
        using var level = new KTRPlayerPrefs(null);
        Logic.SaveGame(level);
        journey.SaveMyData(level, EVENTS_TYPE_PREFIX);
        instance.leftLevel = level.SerializeAndCompress();
    }

    /// <summary>The event goes on, and the player has begun nothing else.</summary>
    void TakeBackLevel()
    {
        if (activeEvent is not { leftLevel: { Length: > 0 } left } active) return;

        active.leftLevel = "";
        if (Logic.IsGameInProgress()) return;

        using var level = new KTRPlayerPrefs(null);
        level.DecompressAndDeserialize(left);
        journey.LoadMyData(level, EVENTS_TYPE_PREFIX);
        Logic.TakeBackGame(level);
    }

    protected override void HandleEventExpired(KTRHolidayEventInstance instance)
    {
        var wasPlaying = IsPlayingEventDeal() || journey.IsSagaMapShowing;
        instance.hasTakenLevel = IsPlayingEventDeal() && Logic.IsGameInProgress();
        if (wasPlaying) journey.LeaveOldEvent();
        base.HandleEventExpired(instance);
        // Whoever does something else is asked with the next start.
        if (!KTRGameManagerBase.instance.isInitialized || Hud.WillAnyViewBeShowing() || Logic.IsGameInProgress()) return;

        if (wasPlaying) ShowEndOfEvent();
        else AttemptToShowEventExpiredPrompt();
    }

    protected override void PrepareEvent(KTRHolidayEventInstance instance) => instance.HandleEventStarted(MakeLevelsOfNextEvent());

    protected override void HandleEventStarted(KTRHolidayEventInstance instance)
    {
        // Its own week may be lost.
        if (IsPlayingEventDeal()) journey.LeaveOldEvent();
        journey.Restart();
        base.HandleEventStarted(instance);
    }

    protected abstract EventLevels MakeLevelsOfNextEvent();
}
