/*
 * Runs a short event in every interval of five minutes, with three badges taking turns. At startup
 * it tells of an event that has ended or else invites the player to the present one. Accepting the
 * invitation, opening the event's view and selecting it in the hub all lead to PlayLevel, which
 * wins a level on the spot, moves the badge on and shows a notice. The base class keeps the active
 * and the expired event that these methods read.
 */
using Gildrun.Events;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Trial;

/// <summary>An event that comes every few minutes, to try with "--show event" what all events have in common.</summary>
sealed class TrialEventManager
    : KTREventManagerBase<TrialEventManager, TrialEventInstance, TrialEventDefinition, TrialEventArchive>, IPlayedEvent
{
    const float NoticeDuration = 4;

    public override string EVENTS_TYPE_PREFIX => "TrialEvents";
    protected override string MULTI_RESTORE_KEY => "trial";
    protected override DateTime dateFeatureIntroduced { get; } = new(2026, 1, 1);
    protected override TimeSpan eventInterval { get; } = TimeSpan.FromMinutes(5);
    /// <summary>
    /// A minute shorter than the interval, which leaves a pause between two events.
    /// </summary>
    protected override TimeSpan eventDuration { get; } = TimeSpan.FromMinutes(4);

    /// <summary>
    /// Whole division drops the part of the interval that has passed, and adding one gives the next
    /// boundary: 12:03 leads to 12:05. A time right on a boundary moves on as well, 12:05 to 12:10,
    /// so the result is later than the date given.
    /// </summary>
    public override DateTime GetNextRefreshDate(DateTime date) => new((date.Ticks / eventInterval.Ticks + 1) * eventInterval.Ticks);

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        CheckEventsStatus();
    }

    /// <summary>
    /// Trial events have no view of their own; ShowEventView plays a level instead.
    /// </summary>
    public override bool IsEventViewDisplayed() => false;
    /// <summary>
    /// At most one prompt is shown: the invitation gets its chance only when there is no end to
    /// tell of.
    /// </summary>
    public override bool AttemptToShowStartupPrompt() => TellOfEnd() || AskForNewEvent();

    protected override void OnCreated()
    {
        base.OnCreated();
        // DefinitionFor picks by place in this list and not by definitionId. It counts the whole
        // intervals up to the start and takes the remainder by three: 0 is frost, 1 lantern, 2
        // bird, then frost again. Adding or moving an entry therefore changes which badge belongs
        // to a given start.
        eventDefinitionCollection = new()
        {
            eventDefinitions =
            [
                new("frost") { definitionId = 1, eventName = LocKey.KTR.HOLIDAY_EVENTS_NAME_WEEK_1 },
                new("lantern") { definitionId = 2, eventName = LocKey.KTR.HOLIDAY_EVENTS_NAME_WEEK_2 },
                new("bird") { definitionId = 3, eventName = LocKey.KTR.HOLIDAY_EVENTS_NAME_WEEK_3 },
            ],
        };
    }

    // They take turns.
    protected override TrialEventDefinition DefinitionFor(DateTime start) =>
        eventDefinitionCollection!.eventDefinitions[(int)(start.Ticks / eventInterval.Ticks % eventDefinitionCollection.eventDefinitions.Count)];

    protected override TrialEventInstance CreateEventInstance(TrialEventDefinition definition) => new(definition);
    protected override TrialEventInstance CreateEventInstance(Func<int, TrialEventDefinition?> findDefinition) => new(findDefinition);
    protected override TrialEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void NewEventPromptPlayNowPressed()
    {
        base.NewEventPromptPlayNowPressed();
        PlayLevel(activeEvent);
    }

    /// <summary>
    /// Nothing is taken over from the other event; the active one stays as it is.
    /// </summary>
    protected override void MergeActiveEvent(TrialEventInstance active, TrialEventInstance other) { }

    protected override void CompleteRestoredEvent(TrialEventInstance restored)
    {
        // Progress and badge step are kept apart, and PlayLevel, which otherwise moves both, isn't
        // called here. Both have to be set to the last level, or the event would be complete with
        // an unfinished badge.
        restored.SetEventProgress(restored.GetNumberOfLevelsInEvent());
        restored.rewardsStatus.badgeStep = restored.GetNumberOfLevelsInEvent();
    }

    protected override void ShowEventView(string entryPoint) => PlayLevel(activeEvent);
    protected override void HandleEventSelectedTyped(TrialEventInstance instance) => PlayLevel(instance);

    // There is nothing to play: whoever comes here has won a level.
    static void PlayLevel(TrialEventInstance? instance)
    {
        if (instance is null) return;

        // Marked even if no level can be won any more. AskForNewEvent leaves out events that were
        // attempted, and TellOfEnd speaks only of those.
        instance.MarkEventAttempted();
        // When progress can't rise there is no badge step, no notice and no second completion.
        if (!instance.IncrementEventProgress()) return;

        // Progress is read after it has risen, so the badge and the notice show the same number.
        instance.rewardsStatus.Reach(instance.GetEventProgress());
        KTREventsHubManager.instance.LogRewardEarnedAnalytics();
        UIManager.instance.toastManager.EnqueueToast(KTRToastManager.ToastType.EventPlayfieldButton,
            new($"{KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_BADGES_EARNED)}: {instance.GetEventProgress()}", NoticeDuration)
            {
                growsFrom = UIManager.instance.GetPlaceOfEventNotices,
                tappedCB = static () => KTREventsHubManager.instance.ShowEventsRewardCollection(),
            });
        // Comes last, so the final badge step is already in place when the event is completed.
        if (instance.IsEventCompleted()) HandleEventCompleted();
    }

    bool AskForNewEvent()
    {
        // Asks once for each event, and not when the player has already found the way to it
        // without being asked.
        if (!CanShowNewEventPrompt() || activeEvent is not { } active || active.HasSeenEventStartedPopup() || active.HasEventBeenAttempted()) return false;

        // Marked before the prompt is shown, so the event counts as announced whatever the player
        // answers.
        active.MarkEventStartedPopupSeen();
        var name = active.eventDefinition!.GetEventName().Get();
        UIManager.instance.ShowEventsPrompt(new("TrialEventStarted",
            KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_BEGIN_PROMPT_HEADER, name), KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_BEGIN_POMPT_BODY, name),
            Yes: new(LocKey.KTR.PLAY_NOW, "PlayNow", NewEventPromptPlayNowPressed), No: new(LocKey.KTR.TRY_LATER, "TryLater", NewEventPromptTryLaterPressed))
        {
            Picture = active.GetEventPromptIcon(), Year = active.GetEventStartTime().Year, Ends = active.GetEventEndTime(),
            Silenced = HandleEventPromptsCheckBoxToggle,
        });
        return true;
    }

    bool TellOfEnd()
    {
        // An event that the player never tried ends without a word.
        if (!CanShowEventExpiredPrompt() || expiredEvent is not { } over || over.HasSeenEventEndedPopup() || !over.HasEventBeenAttempted()) return false;

        // As with the invitation, the mark comes first, so the end is told only once.
        over.MarkEventEndedPopupSeen();
        var name = over.eventDefinition!.GetEventName().Get();
        UIManager.instance.ShowEventsPrompt(new("TrialEventEnded",
            KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_ENDED_PROMPT_HEADER, name), KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_ENDED_PROMPT_BODY, name),
            Yes: new(LocKey.KTR.GENERAL_TRY_NOW, "Hub", static () => KTREventsHubManager.instance.ShowEventsHub()), No: new(LocKey.KTR.CLOSE, "Close"))
        {
            Picture = over.GetEventPromptIcon(), Year = over.GetEventStartTime().Year,
        });
        return true;
    }
}
