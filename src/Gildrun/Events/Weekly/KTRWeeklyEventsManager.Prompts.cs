using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// What the player is asked when a week begins, is nearly over, or has ended. Each question comes once.
public sealed partial class KTRWeeklyEventsManager
{
    const string FirstPrompt = "ObjectiveEventFirstPrompt", EndingSoon = "ObjectiveEventEndingSoon", HasEnded = "ObjectiveEventHasEnded";
    const int endingSoonPopupSecondsLeft = KTRUtil.NUM_SECONDS_IN_DAY;

    // The question that was asked last.
    KTRMessageBoxController? prompt;
    bool shouldShowNewEventPopupForCurrEvent, shouldShowEndEventPopupForCurrEvent;

    // The player found the event before it was shown.
    bool endingSoonPopupHighPriority;

    public bool AttemptToShowStartupPrompt() => AttemptToShowNewEventPrompt() || AttemptToShowWeeklyEventsEndingSoonPopup();

    /// <summary>Leads from a week that has ended to the present one.</summary>
    public bool AttemptToShowEventExpiredPrompt()
    {
        if (!IsFeatureEnabled() || !shouldShowEndEventPopupForCurrEvent || !KTRUserSettings.Current.eventsEnabled) return false;

        shouldShowEndEventPopupForCurrEvent = false;
        Ask(MakeWeek(activeEvent!.GetEventStartTime()), HasEnded, WEEKLY_EVENTS_ENDED_POPUP_HEADER, WEEKLY_EVENTS_ENDED_POPUP_BODY, WEEKLY_EVENTS_NOT_NOW_BUTTON, "NotNow");
        return true;
    }

    bool AttemptToShowNewEventPrompt()
    {
        if (ShouldWeeklyEventsBeDelayed() || !shouldShowNewEventPopupForCurrEvent || !KTRUserSettings.Current.eventsEnabled) return false;

        ShowNewEventPrompt();
        return true;
    }

    bool AttemptToShowWeeklyEventsEndingSoonPopup()
    {
        if (ShouldWeeklyEventsBeDelayed() && !endingSoonPopupHighPriority || !KTRUserSettings.Current.eventsEnabled) return false;
        if (activeEvent!.hasSeenEventEndingSoonPopup || activeEvent.IsEventCompleted()) return false;

        var threshold = Math.Max(1, RemoteValues.GetRemoteConfigValueInt("ending_soon_popup_timer", endingSoonPopupSecondsLeft));
        if (activeEvent.GetTimeRemainingInEvent().TotalSeconds >= threshold) return false;

        activeEvent.MarkEventEndingSoonPopupSeen();
        Ask(activeEvent, EndingSoon, WEEKLY_EVENTS_ENDING_SOON_POPUP_HEADER, WEEKLY_EVENTS_ENDING_SOON_POPUP_BODY, WEEKLY_EVENTS_NOT_NOW_BUTTON, "NotNow");
        return true;
    }

    void ShowNewEventPrompt()
    {
        shouldShowNewEventPopupForCurrEvent = false;
        ForceDelayedStartHasPassed();
        Ask(activeEvent!, FirstPrompt, SPECIAL_EVENTS_POP_UP_ACTIVE_EVENT_TITLE, WEEKLY_EVENTS_BEGIN_POPUP_BODY, TRY_LATER, "TryLater");
    }

    /// <summary>Another week has begun.</summary>
    /// <param name="wasThere">The player was on the map, or in a level.</param>
    void OnEventRefreshed(bool wasThere)
    {
        Hud.eventsPlayfieldButton.OrNull()?.SetEvent(activeEvent!);
        if (prompt.Exists() && Hud.IsViewDisplayed(prompt))
        {
            // It is about the week that is over.
            Hud.DismissMessageBox(prompt);
            if (!AttemptToShowEventExpiredPrompt()) ShowNewEventPrompt();
            return;
        }
        // Whoever does something else is asked with the next start.
        if (!KTRGameManagerBase.instance.isInitialized || Hud.WillAnyViewBeShowing() || Logic.IsGameInProgress()) return;

        if (!AttemptToShowEventExpiredPrompt() && wasThere) Hud.ShowPlayMenu();
    }

    void Ask(KTRWeeklyEventInstance about, string name, LocKey.KTR title, LocKey.KTR text, LocKey.KTR no, string noName) =>
        prompt = Hud.ShowEventsPrompt(about.MakePrompt(name, title, text, new(PLAY_NOW, "PlayNow", PlayNow), new(no, noName, Hud.ShowPlayMenuOnEmptyTable)));

    // A game on the table is not lost to a question that came by itself, nor does a break begin without one: the map leads on.
    void PlayNow()
    {
        if (Journey.Current == journey) return;

        var canBeginAtOnce = !Logic.IsGameInProgress() && !journey.IsNextLevelBlocked && !ShouldWeeklyEventsBeDelayed();
        if (!canBeginAtOnce || !RemoteValues.GetRemoteConfigValueBool("weekly_events_play_from_popup", true)) ShowWeeklyEvent();
        else journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false);
    }
}
