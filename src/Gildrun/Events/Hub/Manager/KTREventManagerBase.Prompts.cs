namespace Gildrun.Events;

// Whether the event may ask, and what the answers mean for the next time.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
{
    const double ShortestPartToPlay = 1 / 3d;

    public KTREventPopupSuppression eventPopupSuppression { get; private set; } = new();

    public virtual bool IsEventSuppressed() =>
        KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.ShouldSuppressAllEventPopups() || eventPopupSuppression.IsEventSuppressed();

    /// <summary>At the start of the game; true when it has asked.</summary>
    public virtual bool AttemptToShowStartupPrompt() => false;

    public void ResetEventPopupSuppression() => eventPopupSuppression = new();

    /// <summary>A player who has played for a month is asked less, and may show in other ways that an event is liked.</summary>
    protected static bool ShouldTrackEngagement() => KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.AreReducedPopupEnabled();

    protected virtual bool CanShowNewEventPrompt() => !IsEventSuppressed() && IsTimeToInvite();
    protected virtual bool CanShowEventEndingSoonPrompt() => IsEventEndingSoonPromptEnabled() && !IsEventSuppressed();
    protected virtual bool CanShowEventExpiredPrompt() => !IsEventSuppressed();
    protected static bool IsEventEndingSoonPromptEnabled() => !ShouldTrackEngagement();

    /// <summary>Nobody is invited twice in a week, nor to something that is nearly over.</summary>
    protected bool IsTimeToInvite() => !eventPopupSuppression.WasInvitedLately
        && activeEvent is { } active && active.GetTimeRemainingInEvent() > active.GetEventDuration() * ShortestPartToPlay;

    protected virtual void NewEventPromptPlayNowPressed() => eventPopupSuppression.ResetEventIgnoredCounter();

    protected virtual void NewEventPromptTryLaterPressed()
    {
        if (activeEvent is { } active) CountAsIgnored(active);
    }

    /// <summary>The box of a question, by which the player wants no more of them.</summary>
    protected virtual void HandleEventPromptsCheckBoxToggle(bool isToggled) => eventPopupSuppression.SetDoNotShowEventPromptsChecked(isToggled);

    // Each occurrence once.
    void CountAsIgnored(TEventInstance instance)
    {
        if (instance.HasUserShownSignOfDisengagement()) return;

        instance.MarkHasShownSignOfDisengagement();
        eventPopupSuppression.IncrementEventIgnoredCounter();
    }
}
