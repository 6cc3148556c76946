/*
 * Decides which question about a journey's week may be put, and puts it. Each attempt checks its
 * condition, marks the event as asked, then shows the window through Ask and returns true; false
 * means that nothing was shown. The answers lead either to the next level or to the map, and both
 * ways first record the prompt as the entry point.
 */
using Gildrun.Services;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// What the player is asked when a week begins, is nearly over, or has ended. Each question comes once.
public abstract partial class JourneyEventsManager<TManager>
{
    string FirstPrompt => popupPrefix + "FirstPrompt";
    string EndingSoon => popupPrefix + "EndingSoon";
    string HasEnded => popupPrefix + "HasEnded";

    protected abstract JourneyPromptTexts promptTexts { get; }

    /// <summary>With less time than this left, the player hears of it.</summary>
    protected abstract int endingSoonPopupHoursLeft { get; }

    /// <summary>
    /// The second question is tried only if the first was not shown, so one start brings at most
    /// one of them.
    /// </summary>
    public override bool AttemptToShowStartupPrompt() => AttemptToShowNewEventPrompt() || AttemptToShowEventEndingSoonPrompt();

    /// <summary>Leads from a week that has ended to the present one.</summary>
    public bool AttemptToShowEventExpiredPrompt()
    {
        if (!CanShowEventExpiredPrompt()) return false;

        var ended = expiredEvent!;
        // Marked before the window opens: from then on CanShowEventExpiredPrompt refuses this
        // event, however the player answers.
        ended.MarkEventEndedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        Ask(ended, HasEnded, promptTexts.Ended, promptTexts.EndedText, GoOnAfterEnd(HasEnded), new(promptTexts.NotNow, "NotNow", Hud.ShowPlayMenuOnEmptyTable));
        return true;
    }

    /// <summary>The next week has begun meanwhile.</summary>
    protected virtual PromptButton GoOnAfterEnd(string prompt) => new(PLAY_NOW, "PlayNow", () => PlayNow(prompt));

    /// <summary>
    /// The order of the conditions matters: activeEvent is read only once IsEventInProgress has
    /// said yes.
    /// </summary>
    protected override bool CanShowNewEventPrompt() =>
        base.CanShowNewEventPrompt() && IsEventInProgress() && !activeEvent!.HasEventBeenAttempted() && !activeEvent.HasSeenEventStartedPopup();

    /// <summary>
    /// The limit itself is excluded and parts of an hour count: with a limit of 24, 23.5 hours left
    /// lets the question through, exactly 24 does not.
    /// </summary>
    protected override bool CanShowEventEndingSoonPrompt() =>
        base.CanShowEventEndingSoonPrompt() && IsEventInProgress() && !activeEvent!.hasSeenEventEndingSoonPopup
        && activeEvent.GetTimeRemainingInEvent().TotalHours < endingSoonPopupHoursLeft;

    /// <summary>
    /// A week that was never attempted, or was completed, brings no question; ShowEndOfEvent leads
    /// on from a completed one.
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
        Hud.ShowPlayMenuOnEmptyTable();
    }

    bool AttemptToShowNewEventPrompt()
    {
        if (!CanShowNewEventPrompt()) return false;

        activeEvent!.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        // The only question that passes a handler for silencing, so its two buttons also carry
        // names for that case.
        Ask(activeEvent, FirstPrompt, promptTexts.Begin, promptTexts.BeginText,
            new(PLAY_NOW, "PlayNow", NewEventPromptPlayNowPressed) { SilencedName = "PlayNowDoNotShow" },
            new(TRY_LATER, "TryLater", NewEventPromptTryLaterPressed) { SilencedName = "TryLaterDoNotShow" }, HandleEventPromptsCheckBoxToggle);
        return true;
    }

    /// <summary>
    /// Unlike the other two questions, this one is not noted as an invitation in
    /// eventPopupSuppression.
    /// </summary>
    bool AttemptToShowEventEndingSoonPrompt()
    {
        if (!CanShowEventEndingSoonPrompt()) return false;

        activeEvent!.MarkEventEndingSoonPopupSeen();
        Ask(activeEvent, EndingSoon, promptTexts.EndingSoon, promptTexts.EndingSoonText,
            new(PLAY_NOW, "PlayNow", () => ShowMap(EndingSoon)),
            new(promptTexts.NotNow, "NotNow", Hud.ShowPlayMenuOnEmptyTable));
        return true;
    }

    static void Ask(KTRHolidayEventInstance about, string name, LocKey.KTR title, LocKey.KTR text, PromptButton yes, PromptButton no, Action<bool>? silenced = null) =>
        Hud.ShowEventsPrompt(about.MakePrompt(name, title, text, yes, no) with { Silenced = silenced });

    // A game on the table is not lost to a question that came by itself: the map leads on.
    protected void PlayNow(string prompt)
    {
        if (Logic.IsGameInProgress())
        {
            ShowMap(prompt);
            return;
        }
        // The entry point is set before the level begins, so that it is already known when play
        // starts. ShowMap keeps the same order.
        SetEntryPoint(prompt);
        journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false);
    }

    void ShowMap(string prompt)
    {
        SetEntryPoint(prompt);
        journey.GoToSagaMap();
    }

    static void SetEntryPoint(string prompt) => Logic.SetLastKnownEntryPoint("TryNow_" + prompt);
}
