/*
 * Decides which question about the week may be asked, and where its answers lead. An AttemptToShow
 * method checks its CanShow condition, marks the question as seen, then hands it to Ask, which
 * fills in the event's name, picture and dates. A yes goes to PlayNow or ShowMap; a no shows the
 * play menu if no game is on the table. The return value tells whether a question was shown.
 */
using Gildrun.Services;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// What the player is asked when a week begins, is nearly over, or has ended. Each question comes once.
public sealed partial class KTRHolidayEventsManager
{
    const string FirstPrompt = PopupPrefix + "FirstPrompt", EndingSoon = PopupPrefix + "EndingSoon", HasEnded = PopupPrefix + "HasEnded";

    const int endingSoonPopupHoursLeft = 24;

    /// <summary>
    /// The second is tried only if the first was not shown, so a start brings one question at most.
    /// </summary>
    public override bool AttemptToShowStartupPrompt() => AttemptToShowNewEventPrompt() || AttemptToShowEventEndingSoonPrompt();

    /// <summary>Leads from a week that has ended to the present one.</summary>
    public bool AttemptToShowEventExpiredPrompt()
    {
        if (!CanShowEventExpiredPrompt()) return false;

        var ended = expiredEvent!;
        // Marked before it is shown, so it does not come again even if the player never answers.
        ended.MarkEventEndedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        Ask(ended, HasEnded, HOLIDAY_EVENTS_ENDED_PROMPT_HEADER, HOLIDAY_EVENTS_ENDED_PROMPT_BODY,
            new(PLAY_NOW, "PlayNow", () => PlayNow(HasEnded)), new(HOLIDAY_EVENTS_NOT_NOW_BUTTON, "NotNow", ShowPlayMenuOnEmptyTable));
        return true;
    }

    /// <summary>
    /// The check for a running event stands before the uses of activeEvent, which are not guarded
    /// against null. The same order holds for the ending-soon check.
    /// </summary>
    protected override bool CanShowNewEventPrompt() =>
        base.CanShowNewEventPrompt() && IsEventInProgress() && !activeEvent!.HasEventBeenAttempted() && !activeEvent.HasSeenEventStartedPopup();

    /// <summary>
    /// Needs an event that was attempted, where the new-event question needs one that was not, so
    /// the two exclude each other. With the usual limit of 24 hours, 23.5 hours left pass and
    /// exactly 24 do not.
    /// </summary>
    protected override bool CanShowEventEndingSoonPrompt() =>
        base.CanShowEventEndingSoonPrompt() && IsEventInProgress() && activeEvent!.HasEventBeenAttempted() && !activeEvent.hasSeenEventEndingSoonPopup
        && activeEvent.GetTimeRemainingInEvent().TotalHours < ReadHours("ending_soon_popup_timer", endingSoonPopupHoursLeft);

    /// <summary>
    /// A week that was never tried, or was completed, ends without a question.
    /// </summary>
    protected override bool CanShowEventExpiredPrompt() =>
        base.CanShowEventExpiredPrompt() && expiredEvent is { } ended && ended.HasEventBeenAttempted() && !ended.IsEventCompleted() && !ended.HasSeenEventEndedPopup();

    protected override void NewEventPromptPlayNowPressed()
    {
        base.NewEventPromptPlayNowPressed();
        PlayNow(FirstPrompt);
    }

    protected override void NewEventPromptTryLaterPressed()
    {
        base.NewEventPromptTryLaterPressed();
        ShowPlayMenuOnEmptyTable();
    }

    bool AttemptToShowNewEventPrompt()
    {
        if (!CanShowNewEventPrompt()) return false;

        activeEvent!.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        // Both answers go through the overrides, so that the base class hears of them before the
        // game moves on. This is the one question here that passes a handler for silencing.
        Ask(activeEvent, FirstPrompt, HOLIDAY_EVENTS_BEGIN_PROMPT_HEADER, HOLIDAY_EVENTS_BEGIN_POMPT_BODY,
            new(PLAY_NOW, "PlayNow", NewEventPromptPlayNowPressed) { SilencedName = "PlayNowDoNotShow" },
            new(TRY_LATER, "TryLater", NewEventPromptTryLaterPressed) { SilencedName = "TryLaterDoNotShow" }, HandleEventPromptsCheckBoxToggle);
        return true;
    }

    bool AttemptToShowEventEndingSoonPrompt()
    {
        if (!CanShowEventEndingSoonPrompt()) return false;

        activeEvent!.MarkEventEndingSoonPopupSeen();
        // Yes leads to the map here, even when the table is empty.
        Ask(activeEvent, EndingSoon, HOLIDAY_EVENTS_ENDING_SOON_PROMPT_HEADER, HOLIDAY_EVENTS_ENDING_SOON_PROMPT_BODY,
            new(PLAY_NOW, "PlayNow", () => ShowMap(EndingSoon)),
            new(HOLIDAY_EVENTS_NOT_NOW_BUTTON, "NotNow", ShowPlayMenuOnEmptyTable));
        return true;
    }

    /// <summary>Both texts may name the event.</summary>
    static void Ask(KTRHolidayEventInstance about, string name, LocKey.KTR title, LocKey.KTR text, PromptButton yes, PromptButton no, Action<bool>? silenced = null)
    {
        // The definition must be there, as its name goes into both title and text.
        var eventName = about.eventDefinition!.GetEventName().Get();
        Hud.ShowEventsPrompt(new(name, KTRLocalization.Get(title, eventName), KTRLocalization.Get(text, eventName), yes, no)
        {
            Picture = about.GetEventPromptIcon(),
            Year = about.GetEventStartTime().Year,
            Ends = about.IsEventExpired() ? null : about.GetEventEndTime(),
            Silenced = silenced,
        });
    }

    // A game on the table is not lost to a question that came by itself: the map leads on.
    void PlayNow(string prompt)
    {
        if (Logic.IsGameInProgress())
        {
            ShowMap(prompt);
            return;
        }
        // The entry point is set before the level starts, so that it is known when the deal is
        // made.
        SetEntryPoint(prompt);
        journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false);
    }

    void ShowMap(string prompt)
    {
        SetEntryPoint(prompt);
        journey.ShowSagaMap(unlockNextLevel: false);
    }

    static void SetEntryPoint(string prompt) => Logic.SetLastKnownEntryPoint("TryNow_" + prompt);

    static void ShowPlayMenuOnEmptyTable()
    {
        // A game in progress stays in view, and the player goes on with it.
        if (!Logic.IsGameInProgress()) Hud.ShowPlayMenu();
    }
}
